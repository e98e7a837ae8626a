/*
 * Chooses the town's looping effects by the current timed event and hands them to the effect
 * manager. Small builders each return a table of loops by key; `ofCurrentEvent` merges those that
 * fit the event, and `showAutoEffect` lays them over the constant set and plays the result. Played
 * keys and sheet ids are remembered separately, so that loops can be stopped first and their
 * sheets released later.
 */
import type { Container } from 'pixi.js';
import { use } from '@/core/registry';
import { AtlasRES } from '@/res/loaders/AtlasRES';
import { type HubView, type TownView, townOf } from '../hubView';

/**
 * A row without a scale plays at 1, the default that `showAutoEffect` fills in.
 */
type Loop = readonly [holder: Container, id: number, x: number, y: number, cycle: number, scale?: number];
/** By key; a later entry of a key takes the place of an earlier one. */
type Loops = Readonly<Record<string, Loop>>;

const always = (town: TownView): Loops => ({
  duihuan: [town.m_btn_duihuan.m_com_tx, 6002, 0, 0, 1000],
  mijing: [town.m_btn_mijing.m_com_tx, 6003, 0, 0, 2000],
  mysc1: [town.m_btn_mysc.m_com_tx1, 6004, -7, -18, 1300],
  skill4: [town.m_btn_skill.m_com_tx4, 6010, 0, 0, 1000],
  equip: [town.m_btn_equip.m_com_tx, 6005, 3, 5, 6000],
  shop: [town.m_btn_shop.m_com_tx, 6007, 0, 0, 3000],
  yun: [town.m_com_tx, 6008, -250, 80, 3000, 2],
});

const waterfalls = ({ m_btn_skill: island }: TownView, id: number): Loops => ({
  skill1: [island.m_com_tx1, id, 0, 0, 1000],
  skill2: [island.m_com_tx2, id, 0, 0, 1000],
  skill3: [island.m_com_tx3, id, 0, 0, 1000],
});

const common = (town: TownView): Loops => ({
  ...waterfalls(town, 6009),
  dxc: [town.m_btn_dxc.m_com_tx, 6001, 0, 0, 1000],
  rank: [town.m_btn_rank.m_com_tx, 6006, 0, 0, 3000],
});

/**
 * Spread after `common`, so its `dxc` and `rank` replace the ones there: 6001 gives way to 6013
 * and 6006 to 6014, while `dxc1` adds a second loop on the same holder.
 */
const summoning = (town: TownView): Loops => ({
  dxc: [town.m_btn_dxc.m_com_tx, 6013, -60, -20, 1000],
  dxc1: [town.m_btn_dxc.m_com_tx, 6011, -68, -280, 1000],
  rank: [town.m_btn_rank.m_com_tx, 6014, 0, 0, 3000],
});

const diceBoard = (town: TownView): Loops => ({
  dxc: [town.m_btn_dxc.m_com_tx, 6016, -26, -8, 1000],
  rank: [town.m_btn_rank.m_com_tx, 6006, 0, 0, 3000],
});

const fogIsland = ({ m_n139: door, m_btn_skill: island }: TownView, backdrop: Container): Loops => ({
  miwu: [door.m_com_tx, 8027, -50, -102, 1000],
  kmd1: [island, 8022, -70, 25, 1000],
  kmd2: [island, 8022, -350, 80, 3000, 1.5],
  kmd3: [island, 8022, 530, 30, 1400],
  kmd4: [island, 8022, 650, 5, 2400, 1.7],
  kmd5: [island, 8022, 900, 200, 3200, 1.67],
  kmd6: [island, 8022, 850, 150, 1800],
  kmd7: [island, 8022, 420, -5, 1000, 1.3],
  yanwu1: [backdrop, 8026, 0, 130, 800],
  yanwu2: [backdrop, 8026, 700, 200, 600],
  yanwu3: [backdrop, 8026, -150, 325, 500, 0.9],
  yanwu4: [backdrop, 8026, 850, 300, 950, 1.3],
  yanhua1: [door, 8023, -650, 50, 1400],
  yanhua2: [door, 8024, -600, -165, 2310, 0.9],
  yanhua3: [island, 8025, -200, -100, 2900, 1.3],
  yanhua4: [island, 8024, 5, 15, 1850, 0.7],
  yanhua5: [island, 8023, 420, -35, 1000],
  yanhua6: [island, 8024, 800, 20, 1600, 1.2],
  yanhua7: [island, 8025, 950, 90, 2400, 0.7],
  yanhua8: [island, 8023, 1000, 360, 3100, 0.8],
  yanhua9: [door, 8024, 240, 190, 2000],
});

function ofCurrentEvent(view: HubView): Loops {
  const town = townOf(view);
  const rules = use('huodongRule');
  const event = rules.I.getCurrentId();
  const isOpen = rules.I.getState_door(event) === rules.STATE_HD_OPEN;
  // This event swaps the waterfalls to 6015 even while its door is closed and leaves out `common`,
  // so without the dice board there is no `dxc` or `rank` loop. Spreading false adds nothing.
  if (event === rules.HUANGHUN_ID) return { ...waterfalls(town, 6015), ...(isOpen && diceBoard(town)) };
  if (!isOpen) return common(town);
  // An open event that is neither of the two named ones gets the summoning set.
  return { ...common(town), ...(event === rules.MIWU_ID ? fogIsland(town, view.m_com_yun) : summoning(town)) };
}

/** The looping effects of the town, which follow the current timed event. */
export class TownEffects {
  /** The effects are running. */
  fit_view = false;
  map_loopEff: string[] = [];
  private readonly map_loopEff_res = new Set<number>();

  constructor(private readonly view: HubView) {}

  showAutoEffect(): void {
    // Stopping first lets this be called again after an event change without leaving loops whose
    // keys are absent from the new set.
    this.cleanAutoEffect();
    const loops = Object.entries({ ...always(townOf(this.view)), ...ofCurrentEvent(this.view) });
    for (const [key, [holder, id, x, y, cycle, scale = 1]] of loops) {
      use('EffectManager').playLoopEffect(holder, id, x, y, key, cycle, scale);
      this.map_loopEff.push(key);
      this.map_loopEff_res.add(id);
    }
    this.fit_view = true;
  }

  /** Stops the effects; their sheets stay loaded. */
  cleanAutoEffect(): void {
    for (const key of this.map_loopEff) use('EffectManager').removeLoopEffect(key);
    this.map_loopEff = [];
    this.fit_view = false;
  }

  /**
   * Releases the sheet of each id played since the last call, including those of earlier events,
   * because `cleanAutoEffect` keeps the id set. Call that one first, as nothing here stops a
   * running loop.
   */
  cleanAutoEffect_res(): void {
    for (const id of this.map_loopEff_res) AtlasRES.I.cleanResByName(id);
    this.map_loopEff_res.clear();
  }
}
