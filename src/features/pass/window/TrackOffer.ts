/*
 * Frames the sale of a paid track: banner, immediate gift, total rewards, privileges and a buy
 * button. A subclass turns its parameters into an Offer, and offer() opens the window and fills it
 * from that. The button starts the payment but does not mark the track as bought; that happens
 * when a subclass confirms the purchase.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { App } from '@/core/App';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { PayUtil } from '@/core/pay/PayUtil';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { giftItems } from '@/ui/pass/passRewards';
import { BoundList } from '@/ui/widgets/BoundList';
import { CommonNewItemList } from '@/ui/widgets/CommonNewItemList';
import { playUISound } from '@/ui/widgets/uiSound';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import { PRIVILEGE, passPicture, TRACK_OFFER } from '../views';

export interface Offer {
  isBought: boolean;
  banner: string;
  payId: number;
  /** The gift that comes at once. */
  gift: number;
  /** The track's rewards over all levels. */
  totals: readonly string[];
  /** Lines joined by "|". */
  privileges: string;
}

const BUY_EFFECT = 7227;
/**
 * Names the button's running effect, so that showButton() can remove it again.
 */
const BUY_KEY = 'passBuy';

/** Sells a paid track for money. */
export abstract class TrackOffer<P> extends PopUpWin<ShownBy<typeof TRACK_OFFER>, P> {
  private payId = 0;
  /**
   * Field initialisers run after super() returns, so the view can already be used here.
   */
  private readonly privileges = new BoundList(this._viewComp.m_privileges, PRIVILEGE, this, {
    draw: (line: string, row) => (row.m_text.text = line),
  });

  constructor() {
    super(TRACK_OFFER, App.FUI_LAYER_SORT_6);
    const { m_atOnce, m_totals, m_btn_close, m_mask } = this._viewComp;
    m_atOnce.setVirtual();
    m_totals.setVirtual();
    this.closeBy(m_btn_close, m_mask);
  }

  offer(params: P): void {
    this.open();
    this.initModule(params);
  }

  override initModule(params: P): void {
    super.initModule(params);
    const { isBought, banner, payId, gift, totals, privileges } = this.offerOf(params);
    const { m_banner, m_atOnce, m_totals } = this._viewComp;
    // Must be set before showButton(), as price() looks up the amount by this id.
    this.payId = payId;
    m_banner.url = passPicture(banner);
    CommonNewItemList.of(m_atOnce).setArray(giftItems(gift));
    CommonNewItemList.of(m_totals).setArray(totals);
    // Splitting an empty text gives one empty string, which would show as a blank line; the filter
    // drops it.
    this.privileges.show(privileges.split('|').filter(Boolean));
    this.showButton(isBought);
    playUISound('POPUP_WIN_EFFECT');
  }

  override initEvent(): void {
    super.initEvent();
    // The id is read at the tap, so the listener pays for whichever offer was filled in last.
    this.eL.addClick(this._viewComp.m_btn_buy, () => PayUtil.callPay(this.payId));
  }

  protected abstract offerOf(params: P): Offer;

  protected confirmPurchase(): void {
    // The button changes at once, without waiting for the season info requested next, which brings
    // the stored record up to date.
    this.showButton(true);
    GameService.myDetail.reqShenceInfo();
  }

  private showButton(isBought: boolean): void {
    const { m_btn_buy: button } = this._viewComp;
    button.title = isBought ? gettext('已购买') : this.price();
    // A bought track cannot be paid for twice from here; the button is disabled and loses its
    // effect.
    button.enabled = !isBought;
    if (isBought) this.eL.removeEffect(BUY_KEY);
    else this.eL.loopEffect(button, BUY_EFFECT, -10, -2, BUY_KEY, 1500, 2);
  }

  private price(): string {
    // A missing pay row gives empty amounts instead of an error. Of `money1` only the part before
    // the first apostrophe is shown, so "4.99'x" reads as 4.99.
    const { money = '', money1 = '' } = LocalConfig.mPay.getPayid(this.payId) ?? {};
    // biome-ignore lint/suspicious/noTemplateCurlyInString: a dollar sign before the placeholder
    return WebParamInfo.VER_HaiWai ? gettext('${0}購買', String(money1).split("'")[0]) : gettext('{0}元购买', money);
  }
}
