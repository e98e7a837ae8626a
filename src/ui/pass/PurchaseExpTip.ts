/*
 * Lets a player choose how many points of pass experience to buy, see the cost and the rewards
 * they unlock, and confirm. setData has to run first, because it stores the offer and the most
 * that can still be bought before it picks a starting amount. The slider and the plus and minus
 * buttons all go through choose, which cuts the wish to what is possible, redraws the window and
 * keeps the result in the amount field. Confirming hands that field to the offer and closes the
 * pop-up.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { App } from '@/core/App';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { Ev } from '@/engine/events';
import type { UIButton, UIComponent, UIList, UILoader, UIObject, UISlider, ViewClass } from '@/engine/ui';
import { PopUpWin } from '../windows/PopUpWin';
import { expToTop, levelWith, type PassProgress } from './passRewards';

/** The children of `tc_1_com` in `passOffers` of the content. */
type ExpView = UIComponent & {
  m_new_ty: UILoader;
  m_levels: UIObject;
  m_rewards: UIList;
  m_amount: UIObject;
  m_slider: UISlider;
  m_btn_minus: UIObject;
  m_btn_plus: UIObject;
  m_currency: UILoader;
  m_cost: UIObject;
  m_btn_ok: UIButton;
  m_btn_close: UIObject;
  m_mask: UIObject;
};

/**
 * expToTop and levelWith take expOf off this object and call it on its own, so an implementation
 * of expOf must not rely on "this".
 */
export interface ExpOffer extends PassProgress {
  /** The currency, and what one point costs of it. */
  costId: number;
  price: number;
  /** What the levels above the current one give up to that level, on the tracks that the player has. */
  rewardsUpTo(level: number): readonly string[];
  buy(amount: number): void;
}

const FIRST_AMOUNT = 100;
/** What the text counts as a level, whatever the levels ask for. */
const EXP_PER_LEVEL = 100;

/** Sells experience of a pass for a currency, and shows what it unlocks. */
export class PurchaseExpTip extends PopUpWin<ExpView> {
  private offer!: ExpOffer;
  private missing = 0;
  /**
   * The result of the last choose, a whole number that the affordable points and the missing
   * experience both cap.
   */
  private amount = 0;
  private rewards: readonly string[] = [];

  constructor(look: ViewClass<ExpView>, ground: string) {
    super(look, App.FUI_LAYER_SORT_6);
    const { m_new_ty, m_rewards, m_btn_close, m_mask } = this._viewComp;
    m_new_ty.url = ground;
    m_rewards.setRenderer(this.drawReward, this);
    this.closeBy(m_btn_close, m_mask);
  }

  override initEvent(): void {
    super.initEvent();
    const { eL } = this;
    const { m_slider: slider, m_btn_plus, m_btn_minus, m_btn_ok } = this._viewComp;
    eL.addEvent(slider, Ev.CHANGE, () => this.choose(slider.value));
    eL.addClick(m_btn_plus, () => this.choose(this.amount + 1));
    eL.addClick(m_btn_minus, () => this.choose(Math.max(1, this.amount - 1)));
    eL.addClick(m_btn_ok, this.confirm);
  }

  setData(offer: ExpOffer): void {
    const { m_slider, m_currency } = this._viewComp;
    this.offer = offer;
    this.missing = expToTop(offer);
    // At the top of the pass nothing is missing, so the maximum stays at 1 to keep the slider from
    // having an empty range.
    m_slider.max = Math.max(1, this.missing);
    m_currency.url = this.loadSmallIcon(LocalConfig.getItemLInfo(offer.costId)?.displayid ?? offer.costId);
    this.choose(FIRST_AMOUNT);
  }

  private choose(wanted: number): void {
    const { costId, price, level, exp } = this.offer;
    const { m_slider, m_levels, m_amount, m_btn_ok, m_cost, m_rewards } = this._viewComp;
    const held = Math.floor(GameService.bag.getItemcountByid(costId));
    // Written as a negation so that a price of NaN counts as lacking too, just like zero or a
    // negative one.
    const lacks = !(price > 0) || held < price;
    // The smallest limit wins and is rounded down: wanting 100 with 310 missing, 50 held and a
    // price of 2 gives min(100, 310, 25) = 25.
    const amount = price > 0 ? Math.floor(Math.min(wanted, this.missing, held / price)) : 0;
    // Who can't pay for any is told the price of one.
    const offered = lacks ? 1 : amount;
    // For example, level 3 with 40 points and 100 bought shows 3 + floor(140 / 100) = level 4.
    const reached = level + Math.floor((exp + amount) / EXP_PER_LEVEL);
    this.amount = amount;
    m_slider.value = amount;
    m_slider.touchable = !lacks;
    m_levels.text = gettext('(购买后从[color=#00b86d]{0}级[/color]升至[color=#00b86d]{1}级[/color]，可解锁以下奖励)', [
      level,
      reached,
    ]);
    m_amount.text = gettext('[color=#00b86d]购买经验*{0}[/color]', offered);
    m_btn_ok.enabled = amount > 0;
    m_btn_ok.title = gettext(lacks ? '货币不足' : '确定');
    m_cost.text = gettext('x{0}', price * offered);
    // The list is replaced before numItems is set because drawReward reads it by index. The level
    // in the text decides only whether the list is empty; its contents follow the costs in the
    // table through levelWith.
    this.rewards = reached === level ? [] : this.offer.rewardsUpTo(levelWith(this.offer, amount));
    m_rewards.numItems = this.rewards.length;
  }

  private drawReward(index: number, cell: UIComponent): void {
    // "20;6" becomes item 20 and count 6; an entry without a count gets 0.
    const [item = 0, count = 0] = this.rewards[index]!.split(';').map(Number);
    projUtils.kvl_commonItem(cell, item, count);
  }

  private confirm(): void {
    this.offer.buy(this.amount);
    this.close();
  }
}
