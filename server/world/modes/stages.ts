/*
 * Plays a stage of either event as a run of several layers. The constructor fixes the row, the
 * number of layers and the chosen curses, which stay the same for the whole run. For each layer,
 * plan picks the map, team picks the fighters, and floorBuilt places two packs and a guardian
 * before it lays the curses on both sides. The guardian's death marks the layer as beaten and
 * sends the new state to the client. A won run is scored by its curses in ended, and that score
 * also scales the reward.
 */
import { POTIONS } from '#content/tables/kit/drops';
import { SMALL_KINDS, smallMonsterOf } from '#content/tables/kit/monsters';
import { STAGE_CURSES, STAGE_EVENTS, type StageEventName } from '#content/tables/kit/stageEvents';
import { recordFloor } from '#server/modes/ranks/ranks';
import {
  chosenCurses,
  doubledRuns,
  guardianOf,
  scoreOf,
  settingsOf,
  stageProgress,
  stageRow,
} from '#server/modes/stages/progress';
import { floorTeam } from '#server/modes/stages/teams';
import { lineUpRecord } from '#server/roles/lineUp';
import { GameIds } from '@/core/const/GameIds';
import { Cmd } from '@/core/net/messages';
import { randomInt } from '@/engine/random';
import type { Settlement } from '@/modes/copyRecords';
import { layersOf, Place, placeOf } from '@/modes/stages/data/layers';
import { Side } from '@/modes/stages/data/rows';
import { announce } from '../../deeds';
import { row } from '../../kit';
import type { Player } from '../../Player';
import { addLoot, supply } from '../loot/adventureBag';
import { dropSpoils } from '../loot/spoils';
import type { Mode } from '../Mode';
import type { Run } from '../Run';
import type { Monster, MonsterPlan } from '../units/Monster';
import type { Unit } from '../units/Unit';
import { CHAPTER_COUNT } from './dungeon';

/** The mode codes of the events. */
export const STAGE_CODES: Readonly<Record<StageEventName, number>> = { fogIsland: 8, ruinedDomain: 9 };
/** How a layer stands. */
const Layer = { held: 0, cleared: 1, allCleared: 2, lost: 3 } as const;

const REVIVES = 1;
const POTION_STOCK = 3;
const PACKS = [0.3, 0.58];
const GUARDIAN_PLACE = 0.86;
/** The level of a difficulty's first stage, what each further one adds, and the highest; beyond it power grows. */
const LEVELS: Readonly<Record<number, number>> = { 1: 12, 2: 18, 3: 24, 4: 30, 5: 36 };
const TOP_LEVEL = 50;
const POWER_A_LEVEL = 0.06;

/** A stage: its layers are fought one after another, each by a team of its own, under the curses that the player chose. */
export class StageFight implements Mode {
  readonly code: number;
  readonly floors: number;
  readonly revives = REVIVES;
  readonly sparesLoot = true;
  readonly curses: readonly number[];
  private readonly row;

  constructor(
    private readonly player: Player,
    readonly event: StageEventName,
    readonly stage: number,
    readonly multiplier: number,
  ) {
    this.row = stageRow(event, stage);
    this.code = STAGE_CODES[event];
    this.floors = layersOf(this.row.nandu);
    this.curses = chosenCurses(player, event);
  }

  /**
   * The index counts from 0, but placeOf counts layers from 1. A layer for which placeOf answers
   * nothing uses the map of the top place, and places count from 1 in the list of maps.
   */
  plan(index: number) {
    const place = placeOf(index + 1, this.row.nandu) || Place.top;
    return { map: STAGE_EVENTS[this.event].maps[place - 1]! };
  }

  team(index: number) {
    return floorTeam(this.player, this.event, index + 1);
  }

  started(): void {
    supply(this.player, POTIONS.life, POTION_STOCK);
    supply(this.player, POTIONS.energy, POTION_STOCK);
  }

  floorBuilt(run: Run, floor: Run['floor']): void {
    const { nandu, guanqia } = this.row;
    // On difficulty 5, a guanqia of 16 would want level 36 + 16 = 52. The level stops at 50, and
    // the 2 levels beyond it raise power to 1 + 0.06 * 2 = 1.12.
    const wanted = LEVELS[nandu]! + guanqia;
    const level = Math.min(wanted, TOP_LEVEL);
    const common = { level, power: 1 + POWER_A_LEVEL * (wanted - level) };
    // The floor's index is part of the sum, so the small monsters' chapter moves on by one with
    // each layer and wraps around after the last chapter.
    const chapter = 1 + ((this.stage + floor.index) % CHAPTER_COUNT);
    const small = (): MonsterPlan => ({ ...common, row: smallMonsterOf(chapter, randomInt(1, SMALL_KINDS)) });
    for (const share of PACKS) floor.addPack(floor.alongWay(share), [small(), small(), small()]);
    const guardian = { ...common, row: guardianOf(this.event, this.stage, floor.index + 1) };
    floor.addPack(floor.alongWay(GUARDIAN_PLACE), [guardian]);
    this.burden(run.party.fighters, Side.own);
    // This has to follow the last addPack, or monsters added later, the guardian among them, would
    // carry no curses.
    this.burden(floor.monsters, Side.enemy);
    // A curse may change maxhp, so monsters are filled up again after the curses are on. The party
    // isn't refilled here.
    for (const monster of floor.monsters) monster.hp = monster.maxhp;
    // The skill bar shows the party of the floor.
    this.player.push(Cmd.req1940, lineUpRecord(this.player, 0, run.lineUp));
  }

  killed(run: Run, monster: Monster): void {
    dropSpoils(run, monster);
    if (monster.rank !== 'boss') return;
    // Remove the other monsters: the banner that leads on covers the map, so the party can't fight them.
    for (const other of run.floor.monsters) run.floor.remove(other);
    this.sendState(run);
  }

  fightWon(): void {
    announce(this.player, 'played', { mode: this.event, what: 'fight' });
  }

  /** Message 13209. */
  stateOf({ floor, settlement }: Run) {
    const beaten = floor.isLast ? Layer.allCleared : Layer.cleared;
    // A lost settlement outranks everything else, even a beaten guardian. Without one, the layer
    // is held until its guardian falls, and then the last layer reports allCleared instead of
    // cleared.
    const type = settlement && !settlement.get ? Layer.lost : floor.isBossBeaten ? beaten : Layer.held;
    return { type, level: floor.index + 1, nandu: this.row.nandu };
  }

  ended(_run: Run, settlement: Settlement): void {
    const { player, event, stage, curses } = this;
    if (!settlement.get) return;
    const score = scoreOf(curses);
    const { scores } = stageProgress(player)[event];
    // Only the best score of a stage is kept, and a stage without one counts as 0. The settlement
    // below shows the score of this run, even when it is lower.
    scores[stage] = Math.max(score, scores[stage] ?? 0);
    settlement.jifen = score;
    recordFloor(player, event, stage);
    this.reward(score, settlement);
    announce(player, 'played', { mode: event, what: 'clear' });
  }

  /** The ordinary line-up is shown again. */
  closed(): void {
    this.player.push(Cmd.req1940, lineUpRecord(this.player));
  }

  private sendState(run: Run): void {
    if (this.event === 'fogIsland') run.send(Cmd.req13209, this.stateOf(run));
    else run.send(Cmd.req13409, this.stateOf(run));
  }

  private burden(units: readonly Unit[], side: number): void {
    for (const id of this.curses) {
      // Curse ids count from 1 and serve as positions in STAGE_CURSES, so the order of that table
      // matters. A curse for both sides is applied in each of floorBuilt's two calls.
      const { buff, changes, side: whose } = STAGE_CURSES[id - 1]!;
      if (whose === side || whose === Side.both) for (const unit of units) unit.addBuff(buff, Infinity, changes);
    }
  }

  /** The base reward: more with a higher score, times the multiplier, and some runs of the week bring double fragments. */
  private reward(score: number, settlement: Settlement): void {
    const { player, event, multiplier } = this;
    const { bili, shuangbei } = settingsOf(event);
    const [a = 1, b = 0] = bili.split(';').map(Number);
    // The bonus is cut to whole hundredths. With a bili of "10;500", a score of 25 gives 2.5 *
    // 0.05 = 0.125, cut to 0.12, so income is 1.12.
    const income = 1 + Math.floor((score / a) * (b / 10_000) * 100) / 100;
    const doubled = doubledRuns(player, event);
    const isDouble = doubled.count < Number(shuangbei);
    // One doubled run is used up for each rewarded victory, not for each item. The count is raised
    // before the items are read, whether or not the event's token is among them.
    if (isDouble) doubled.count++;
    for (const item of row('mGift.parseData', this.row.gift2).item.split('|')) {
      const [entry = 0, num = 0] = item.split(';').map(Number);
      const double = isDouble && entry === STAGE_EVENTS[event].token ? 2 : 1;
      // All factors are multiplied before the single rounding down: 3 tokens, multiplier 2, income
      // 1.12 and a doubled run make 13.44, so 13 are given.
      const count = Math.floor(num * multiplier * income * double);
      // Coins are added to the settlement's gold, while everything else goes to the adventure bag.
      if (entry === GameIds.ITEM_COIN_FN) settlement.gold = Number(settlement.gold) + count;
      else addLoot(player, entry, count);
    }
  }
}
