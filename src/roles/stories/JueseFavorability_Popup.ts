/*
 * Shows the current character's favour level on a bar, with the rewards along the way, and lets a
 * claimable one be collected. setData picks the reward group and draws at once; after that each
 * req12332 message draws everything again through initInfo. Claim states are not kept here: they
 * are read from the role record of `currId` whenever a row is drawn or tapped.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { FavourRow } from '@/config/tables/roleRows';
import { App } from '@/core/App';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import { explain } from '@/ui/widgets/explain';
import { tipBase_blurMsg } from '@/ui/widgets/tipBase_blurMsg';
import { playUISound } from '@/ui/widgets/uiSound';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';

const VIEW = view('juese', 'haogan');
const REWARD = view('juese', 'favourReward');
/**
 * A row missing from the record counts as 0, not yet claimable; a state above 1 gets the other
 * chest picture.
 */
const CLAIMABLE = 1;
const STEPS = 5;
const LEVELS_PER_STEP = 2;

const shownRecord = () => GameService.role.getRoleById(GameService.role.currId);
const stateOf = ({ id }: FavourRow): number => shownRecord()?.haogandu?.[id] ?? 0;

/** A character's favour level and the presents along its way. */
export class JueseFavorability_Popup extends PopUpWin<ShownBy<typeof VIEW>> {
  /**
   * Kept so that a later record message can redraw the same group without a new setData.
   */
  private favourGroup = 0;
  private readonly rewards = new BoundList<FavourRow, ShownBy<typeof REWARD>>(this._viewComp.m_getlist, REWARD, this, {
    draw: this.drawReward,
    tap: this.showOrGetItem,
  });

  constructor() {
    super(VIEW, App.FUI_LAYER_SORT_6);
    const { m_dusk: backdrop, m_bg, m_btn_back } = this._viewComp;
    backdrop.url = this.loadUIPng('juese', 'ditu_1');
    m_bg.url = this.loadUIPng('juese', 'bg_12');
    this.closeBy(backdrop, m_btn_back);
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addServicCommand(Cmd.req12332, this.initInfo, GameService.role);
    // Stops the chest animations that drawReward started, on the rows that exist at that moment.
    this.eL.atStop(() => {
      for (const index of this.rewards.items.keys()) this.rewards.rowAt(index)?.m_n0.m_t0.stop(true);
      tipBase_blurMsg.I.viewMain();
    });
    this.showBlur(true);
  }

  /** Takes a favour row of the character. */
  setData({ type }: Pick<FavourRow, 'type'>): void {
    this.favourGroup = type;
    playUISound('POPUP_WIN_EFFECT');
    this.initInfo();
  }

  private initInfo(): void {
    const { m_txt_level, m_n4: bar, m_head } = this._viewComp;
    const level = shownRecord()?.haogan_level ?? 0;
    m_head.url = this.loadUIPng('juese', `head_${GameService.role.currId}`);
    m_txt_level.text = `LV.${level}`;
    bar.max = STEPS;
    // Level 7 fills floor(7 / 2) = 3 of the 5 steps; level 10 fills the bar.
    bar.value = Math.floor(level / LEVELS_PER_STEP);
    this.rewards.show(LocalConfig.mRole.getRoleImpGiftByType(this.favourGroup));
  }

  private drawReward(reward: FavourRow, { m_n0: chest, m_n3: level }: ShownBy<typeof REWARD>): void {
    const { m_n2: box, m_n4: badge, m_t0: rattle } = chest;
    const state = stateOf(reward);
    level.text = `LV.${reward.level}`;
    box.url = this.loadUIPng('juese', state > CLAIMABLE ? 'baox2' : 'baox1');
    badge.visible = state === CLAIMABLE;
    // A row can be drawn again with another state, so the old animation has to end before the new
    // state decides whether one plays.
    rattle.stop(true);
    if (state === CLAIMABLE) rattle.play({ times: 0 });
  }

  private showOrGetItem(reward: FavourRow): void {
    if (stateOf(reward) === CLAIMABLE) {
      // Nothing is changed locally: the chest keeps its look until it is drawn again from a new
      // record.
      GameService.role.req12338(reward.type, reward.id);
      return;
    }
    // Items are written as `entry;num`, and the first one stands for the whole gift. A gift
    // without items leaves `entry` undefined, and no explanation opens.
    const [entry, num] = LocalConfig.mGift.getGift(reward.gift)?.items?.[0]?.split(';') ?? [];
    if (entry) explain({ entry, num });
  }
}
