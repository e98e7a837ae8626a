/*
 * Offers the paid tier of a reward track in a dialog with its gift and price. `setType` selects
 * the tier, and `buy` starts the payment for that same tier.
 */
import { GConst } from '@/core/const/GConst';
import { PayUtil } from '@/core/pay/PayUtil';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { TipBase } from '@/ui/windows/TipBase';
import { showGift } from '../giftCells';

const VIEW = view('xuanshangling', 'tc');

/**
 * Each tier's title, gift and payment id sit together, so the gift shown and the product charged
 * cannot drift apart.
 */
const TIERS = {
  1: { title: () => gettext('高阶奖赏状'), gift: 12020000, payId: GConst.XUANSHANG_LLZT },
  2: { title: () => gettext('高阶悬赏令'), gift: 12010000, payId: GConst.XUANSHANG_ZZDT },
};
export type TierType = keyof typeof TIERS;

/** Sells the paid tier of a track. */
export class DLCOpenTip extends TipBase<ShownBy<typeof VIEW>> {
  private type: TierType = 1;

  constructor() {
    super(VIEW);
    this.tip_bg.addChild(this._viewComp);
    this._viewComp.m_bg.url = this.loadUI('xuanshangling', 'tc_bg.png');
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp.m_btn_buy, this.buy);
    this.eL.addClick(this._viewComp.m_btn_close, this.close);
  }

  setType(type: TierType): void {
    const { m_title, m_list, m_btn_buy } = this._viewComp;
    const { title, gift, payId } = TIERS[type];
    this.type = type;
    m_title.text = title();
    m_btn_buy.text = PayUtil.getGoodsMoney(payId);
    showGift(m_list, gift);
  }

  close(): void {
    // Hides without disposing, so the owner can show the dialog again after another `initEvent`.
    this.stopEvent();
    this.hide();
  }

  private buy(): void {
    PayUtil.callPay(TIERS[this.type].payId);
    // Closes without waiting for the payment's outcome.
    this.close();
  }
}
