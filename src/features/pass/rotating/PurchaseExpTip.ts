/*
 * Lets the player choose how many points of pass experience to buy and previews the level and
 * rewards they lead to. `setData` must run before the controls are used: it stores the record and
 * level table that `choose` works with. Slider and buttons all go through `choose`, which limits
 * the wish, redraws the dialog and keeps the amount that `confirm` sends.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { RotatingPassLevelRow } from '@/config/tables/ZhanlingConfig';
import { App } from '@/core/App';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { Ev } from '@/engine/events';
import type { UIComponent } from '@/engine/ui';
import { expToTop, giftItems, levelsAbove, levelWith, type PassProgress, sumRewards } from '@/ui/pass/passRewards';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import { EXP_OFFER, passPicture } from '../views';
import { TRACKS } from './tracks';

export interface PurchaseRecord {
  /** The currency, and what one point costs of it. */
  costId: number;
  price: number;
  curLevel: number;
  curExp: number;
  qishu: number;
  /** The golden track is owned; counts only without `vipData`. */
  isVip: boolean;
  /** The golden and the deluxe track are owned. */
  vipData: { isVip2: boolean; isVip3: boolean } | null;
}

/**
 * Only a wish: `choose` cuts it down to what is missing and what can be paid.
 */
const FIRST_AMOUNT = 100;
/** What the level text takes a level for. */
const EXP_PER_LEVEL = 100;
const LOG = '= > [PurchaseExpTip]';

/** Sells experience of the rotating pass for a currency, and shows what it unlocks. */
export class PurchaseExpTip extends PopUpWin<ShownBy<typeof EXP_OFFER>> {
  private record!: PurchaseRecord;
  private levels: Readonly<Record<string, RotatingPassLevelRow>> = {};
  private progress!: PassProgress;
  /**
   * Points left to the top level, the upper limit of a purchase.
   */
  private missing = 0;
  private amount = 0;
  private rewards: readonly string[] = [];

  constructor() {
    super(EXP_OFFER, App.FUI_LAYER_SORT_6);
    const { m_new_ty, m_rewards, m_btn_close, m_mask } = this._viewComp;
    m_new_ty.url = passPicture('new_ty.png');
    m_rewards.setRenderer(this.drawReward, this);
    this.closeBy(m_btn_close, m_mask);
  }

  override initEvent(): void {
    super.initEvent();
    const { eL } = this;
    const { m_slider: slider, m_btn_plus, m_btn_minus, m_btn_ok } = this._viewComp;
    eL.addEvent(slider, Ev.CHANGE, () => this.choose(slider.value));
    // No upper check is needed here, since `choose` limits the amount.
    eL.addClick(m_btn_plus, () => this.choose(this.amount + 1));
    eL.addClick(m_btn_minus, () => this.choose(Math.max(1, this.amount - 1)));
    eL.addClick(m_btn_ok, this.confirm);
  }

  setData(record: PurchaseRecord): void {
    const { curLevel: level, curExp: exp, qishu, costId } = record;
    const { m_slider, m_currency } = this._viewComp;
    const levels = LocalConfig.mZhanling.get_rc_zhanling_dengji(qishu);
    const topLevel = Number(LocalConfig.mZhanling.get_rc_zhanling_Byid(qishu)?.level ?? 0);
    // A gap in the level table is only logged. The lookups below allow for it, so the dialog still
    // opens.
    for (const one of levelsAbove(level, topLevel)) if (!levels[one]) console.error(`${LOG} 战令等级缺失 , 在 `, one);
    this.record = record;
    this.levels = levels;
    this.progress = { level, exp, topLevel, expOf: (one) => levels[one] && Number(levels[one].jingyan) };
    this.missing = expToTop(this.progress);
    // The slider keeps a range of at least 1, also when no points are missing.
    m_slider.max = Math.max(1, this.missing);
    m_currency.url = this.loadSmallIcon(LocalConfig.getItemLInfo(costId)?.displayid ?? costId);
    this.choose(FIRST_AMOUNT);
  }

  private choose(wanted: number): void {
    const { costId, price, curLevel, curExp } = this.record;
    const { m_slider, m_levels, m_amount, m_btn_ok, m_cost, m_rewards } = this._viewComp;
    const held = Math.floor(GameService.bag.getItemcountByid(costId));
    const lacks = held < price;
    // The smallest of wish, missing points and affordable points, rounded down: 101 held at a
    // price of 2 allows 50.5, hence 50. A price of 0 sets no limit and must not be divided by, as
    // 0 / 0 would make the amount NaN.
    const amount = Math.floor(Math.min(wanted, this.missing, price > 0 ? held / price : wanted));
    // Level 3 with 70 points plus 50 bought gives 3 + floor(120 / 100) = 4.
    const level = curLevel + Math.floor((curExp + amount) / EXP_PER_LEVEL);
    this.amount = amount;
    m_slider.value = amount;
    m_slider.touchable = !lacks;
    m_levels.text = gettext('(购买后从[color=#00b86d]{0}级[/color]升至[color=#00b86d]{1}级[/color]，可解锁以下奖励)', [
      curLevel,
      level,
    ]);
    m_amount.text = gettext('[color=#00b86d]购买经验*{0}[/color]', lacks ? 1 : amount);
    // Amount 0 comes from too little currency or from a pass that is already full; nothing can be
    // sent then.
    m_btn_ok.enabled = amount > 0;
    m_btn_ok.title = gettext(lacks ? '货币不足' : '确定');
    m_cost.text = gettext('x{0}', price * amount);
    // The list stays empty while the text shows no new level. Otherwise the level is worked out
    // from the points each level really needs, not from the flat 100.
    this.rewards = level === curLevel ? [] : this.rewardsUpTo(levelWith(this.progress, amount));
    m_rewards.numItems = this.rewards.length;
  }

  private rewardsUpTo(level: number): string[] {
    const { curLevel, isVip, vipData } = this.record;
    // In the order of `TRACKS`: free for everybody, then golden, then deluxe. With `vipData` its
    // flags replace `isVip`; without it deluxe counts as not owned.
    const owned = [true, vipData ? vipData.isVip2 : isVip, vipData?.isVip3];
    const gifts = levelsAbove(curLevel, level).flatMap((one) =>
      TRACKS.filter((_, track) => owned[track]).map(({ gift }) => this.levels[one]?.[gift]),
    );
    return sumRewards(gifts.flatMap(giftItems));
  }

  private drawReward(index: number, cell: UIComponent): void {
    // A reward is text such as '180000;3', which gives item 180000 and count 3.
    const [item = 0, count = 0] = this.rewards[index]!.split(';').map(Number);
    projUtils.kvl_commonItem(cell, item, count);
  }

  private confirm(): void {
    // Sends the amount as last limited by `choose` and closes without waiting for the answer.
    GameService.activity.req_12862(this.amount);
    this.close();
  }
}
