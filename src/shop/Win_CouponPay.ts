/*
 * Offers two ways to pay for one gift pack and hands the choice to the matching channel. `setData`
 * stores the product id and fills in both prices; the click handlers read that id later and close
 * the window. Coupons go through request 1040 of the trade service, money through `PayUtil`.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { App } from '@/core/App';
import { PayUtil } from '@/core/pay/PayUtil';
import { provide } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import { COUPON, couponsHeld } from './coupons';

const VIEW = view('common', 'ty_tips');

/** Asks whether coupons or money shall pay for a gift pack. */
export class Win_CouponPay extends PopUpWin<ShownBy<typeof VIEW>> {
  private payId: number | string = 0;

  constructor() {
    super(VIEW, App.FUI_LAYER_ALERT);
    const { m_bg, m_inset, m_icon, m_btn_icon, m_btn_close } = this._viewComp!;
    m_bg.url = this.loadUI('libaotoufang', 'nty_1.png');
    m_inset.url = this.loadUI('libaotoufang', 't01.png');
    // One picture serves both places; an item without a table row falls back to display id 0.
    m_icon.url = m_btn_icon.url = cacheCDN.icon_Group_40_mark(LocalConfig.getItemLInfo(COUPON)?.displayid ?? 0);
    this.closeBy(m_btn_close);
  }

  setData(payId: number | string): void {
    // An id of 0 or one that is not a number leaves the window as it was, with the id stored
    // before.
    if (!Number(payId)) return;
    this.payId = payId;
    const { m_txt, m_btn_quan, m_btn_pay, m_num } = this._viewComp!;
    // The coupon price is the `money` of the payment row, or 0 when there is no such row.
    const coupons = LocalConfig.mPay.getPayid(payId)?.money ?? 0;
    const money = PayUtil.getGoodsMoney(payId);
    m_txt.text = GetTextUtil.gettext(
      '购买该礼包需要消耗[color=#d80909]猫猫握手券*{0}[/color]或[color=#d80909]{1}[/color]\n您确定购买该礼包?',
      [coupons, money],
    );
    m_btn_quan.text = String(coupons);
    m_btn_pay.text = money;
    m_num.text = String(couponsHeld());
  }

  override initEvent(): void {
    super.initEvent();
    this.resetWin();
    this.eL!.addClick(this._viewComp!.m_btn_quan, this.payWithCoupons);
    this.eL!.addClick(this._viewComp!.m_btn_pay, this.payWithMoney);
  }

  private payWithCoupons(): void {
    GameService.trade.req1040(this.payId);
    // Closes right after sending, without waiting for the answer.
    this.close();
  }

  private payWithMoney(): void {
    PayUtil.callPays(this.payId);
    this.close();
  }
}

declare module '@/core/registry' {
  interface Registry {
    Win_CouponPay: typeof Win_CouponPay;
  }
}
provide({ Win_CouponPay });
