/*
 * Lets the player pick an amount of ingots and shows what it yields before sending the exchange.
 * `setData` chooses the target by type and takes the held total; buttons and typing then change
 * the amount, all through `setUseNum`, which keeps the field, the gain and the stored amount in
 * step. `confirm` sends the type and that amount and closes.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { App } from '@/core/App';
import { GConst } from '@/core/const/GConst';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { Ev } from '@/engine/events';
import type { TouchInfo } from '@/engine/stage';
import { type UIObject, view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';

const VIEW = view('common', 'tc_7');
const CRYSTALS = 1;
/** Milliseconds after which a held minus or plus button jumps to its end of the range. */
const LONG_PRESS = 2000;

/**
 * `rate` does the sum and `rateText` tells it to the player; the two are written separately and
 * must be changed together.
 */
const targetOf = (type: number) =>
  type === CRYSTALS
    ? { item: 210004, rate: 10, rateText: gettext('{0}源初石={1}魔晶', [1, 10]), label: gettext('将获得魔晶') }
    : {
        item: GConst.ITEM_COIN_LM,
        rate: 100,
        rateText: gettext('{0}源初石={1}凡尼币', [1, 100]),
        label: gettext('将获得凡尼币'),
      };

/** Turns ingots into crystals or coins. The server decides whether the amount can be paid. */
export class GoldExchangeTip extends PopUpWin<ShownBy<typeof VIEW>> {
  private _type = 0;
  private _useNum = 1;
  private _totalNum = 0;

  constructor() {
    super(VIEW, App.FUI_LAYER_ALERT);
    const { m_bg, m_btn_close, m_btn_cancel } = this._viewComp;
    m_bg.url = this.loadUIPng('common', 'ty_bj');
    this.closeBy(m_btn_close, m_btn_cancel);
  }

  /** Type 1 is for crystals, any other for coins. */
  setData(type: number): void {
    const { m_myicon, m_geticon, m_rate, m_held, m_target } = this._viewComp;
    const { item, rateText, label } = targetOf(type);
    const iconOf = (id: number) => this.addUrl(LocalConfig.getItemLInfo(id)?.getIconUrl_110() ?? '');
    this._type = type;
    // Taken once here; the plus button's limit does not follow later changes of the balance.
    this._totalNum = Number(GameService.myDetail.myDetail.ingot);
    m_myicon.url = iconOf(GConst.ITEM_STONE_YCS);
    m_geticon.url = iconOf(item);
    m_rate.text = rateText;
    m_target.text = label;
    m_held.text = String(this._totalNum);
    // Same amount, new rate: 25 gives 250 crystals but 2500 coins.
    this.setUseNum(this._useNum);
  }

  override initEvent(): void {
    super.initEvent();
    const { m_btn_minus, m_btn_plus, m_btn_ok, m_amount } = this._viewComp;
    this.listenToStepper(
      m_btn_minus,
      () => Math.max(1, this._useNum - 1),
      () => 1,
    );
    this.listenToStepper(
      m_btn_plus,
      () => Math.min(this._totalNum, this._useNum + 1),
      () => this._totalNum,
    );
    this.eL.addEvent(m_amount, Ev.CHANGE, this.readAmount);
    this.eL.addEvent(m_amount, Ev.FOCUS_OUT, this.readAmount);
    this.eL.addClick(m_btn_ok, this.confirm);
    this.setUseNum(1);
  }

  /**
   * `step` and `end` are functions so that they read the amount and the held total at the moment
   * of the press, not when the listeners are set.
   */
  private listenToStepper(button: UIObject, step: () => number, end: () => number): void {
    this.eL.addClick(button, (touch: TouchInfo) => {
      touch.stopPropagation();
      this.setUseNum(step());
    });
    this.eL.addHold(button, LONG_PRESS, () => this.setUseNum(end()));
  }

  private readAmount(): void {
    const typed = Number.parseInt(this._viewComp.m_amount.text, 10);
    // `12a` gives 12 and `0` stays 0, while `-3` and an emptied field, which parses to NaN, both
    // give 1.
    this.setUseNum(typed >= 0 ? typed : 1);
  }

  private setUseNum(amount: number): void {
    this._useNum = amount;
    this._viewComp.m_amount.text = String(amount);
    this._viewComp.m_gain.text = String(amount * targetOf(this._type).rate);
  }

  private confirm(): void {
    GameService.bag.exchangeGold(this._type, this._useNum);
    this.close();
  }
}
