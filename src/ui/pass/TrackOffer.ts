import { LocalConfig } from '@/config/archive/LocalConfig';
import { App } from '@/core/App';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { PayUtil } from '@/core/pay/PayUtil';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import type { UIButton, UIComponent, UIList, UILoader, UIObject, UIText, ViewClass } from '@/engine/ui';
import { SystemAlert } from '../dialogs/SystemAlert';
import { BoundList } from '../widgets/BoundList';
import { CommonNewItemList } from '../widgets/CommonNewItemList';
import { playUISound } from '../widgets/uiSound';
import { PopUpWin } from '../windows/PopUpWin';
import { giftItems } from './passRewards';

/** The children of `tc` in `passOffers` of the content. */
type OfferView = UIComponent & {
  m_banner: UILoader;
  m_privileges: UIList;
  m_atOnce: UIList;
  m_totals: UIList;
  m_btn_buy: UIButton;
  m_btn_close: UIObject;
  m_mask: UIObject;
};

/** The look of a pass: its offer, a line of the privileges, and the addresses of its pictures. */
export interface OfferLook {
  offer: ViewClass<OfferView>;
  privilege: ViewClass<UIComponent & { m_text: UIText }>;
  picture(file: string): string;
  /** What fills its lists of items, where that isn't the usual. */
  cells?: typeof CommonNewItemList;
}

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
const BUY_KEY = 'passBuy';

/** Sells a paid track for money. */
export abstract class TrackOffer<P> extends PopUpWin<OfferView, P> {
  private payId = 0;
  private readonly privileges: BoundList<string, UIComponent & { m_text: UIText }>;

  constructor(private readonly look: OfferLook) {
    super(look.offer, App.FUI_LAYER_SORT_6);
    const { m_privileges, m_atOnce, m_totals, m_btn_close, m_mask } = this._viewComp;
    this.privileges = new BoundList(m_privileges, look.privilege, this, {
      draw: (line: string, row) => (row.m_text.text = line),
    });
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
    this.payId = payId;
    m_banner.url = this.look.picture(banner);
    const { cells = CommonNewItemList } = this.look;
    cells.of(m_atOnce).setArray(giftItems(gift));
    cells.of(m_totals).setArray(totals);
    this.privileges.show(privileges.split('|').filter(Boolean));
    this.showButton(isBought);
    playUISound('POPUP_WIN_EFFECT');
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp.m_btn_buy, this.buy);
  }

  protected abstract offerOf(params: P): Offer;

  protected confirmPurchase(): void {
    this.showButton(true);
    GameService.myDetail.reqShenceInfo();
  }

  private buy(): void {
    if (this.payId) PayUtil.callPay(this.payId);
    else SystemAlert.showTip('payid error');
  }

  protected showButton(isBought: boolean): void {
    const { m_btn_buy: button } = this._viewComp;
    button.title = isBought ? gettext('已购买') : priceTitle(this.payId);
    button.enabled = !isBought;
    if (isBought) this.eL.removeEffect(BUY_KEY);
    else this.eL.loopEffect(button, BUY_EFFECT, -10, -2, BUY_KEY, 1500, 2);
  }
}

const USUAL_PRICE = 68;

/** The title of a button that buys a track. */
export function priceTitle(payId: number): string {
  const { money = USUAL_PRICE, money1 = '' } = LocalConfig.mPay.getPayid(payId) ?? {};
  // biome-ignore lint/suspicious/noTemplateCurlyInString: a dollar sign before the placeholder
  return WebParamInfo.VER_HaiWai ? gettext('${0}購買', String(money1).split("'")[0]) : gettext('{0}元购买', money);
}
