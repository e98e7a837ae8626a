/*
 * Offers one card, row 1 of its config table, with descriptive lines and a buy button. The button
 * follows the 12495 state in HouseData: an owned card disables it, otherwise it carries the price.
 * Buying hands over to PayUtil without waiting for a result here.
 */
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { Cmd } from '@/core/net/messages';
import { PayUtil } from '@/core/pay/PayUtil';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import { GameWindowE, type ShownBy } from '@/ui/windows';
import { HouseCom } from '../HouseCom';
import { HouseConfig } from '../HouseConfig';
import { HouseData } from '../HouseData';
import { homePicture } from './homePictures';

const VIEW = view('jiayuanxitong2', 'qyueka');
const LINE = view('jiayuanxitong2', 'cardLine');

/** Sells the permission card of the home. */
export class HouseWin_DormitoryCard extends GameWindowE<ShownBy<typeof VIEW>> {
  private hasTried = false;
  private readonly lines: BoundList<string, ShownBy<typeof LINE>>;

  constructor() {
    super(VIEW);
    const comp = this.viewComp();
    comp.m_bg.url = homePicture('dk9');
    this.lines = new BoundList<string, ShownBy<typeof LINE>>(comp.m_lines, LINE, this, {
      draw: (line, row) => (row.m_text.text = line),
    });
  }

  private get card() {
    return HouseConfig.I.get_jiayuanxt_quanxian_01_ById(1);
  }

  override initEvent(): void {
    super.initEvent();
    // No 12495 is requested here: the button is painted from what HouseData holds and again
    // whenever an answer comes.
    this.eL.addServicCommand(Cmd.req_12495, this.showPrice, GameService.smallGame);
    this.eL.addClick(this._viewComp.m_btn_close, this.onBtnClose);
    this.eL.addClick(this._viewComp.m_btn_buy, this.buy);
    this.lines.show(this.card?.getmiaoshuarr() ?? []);
    this.showPrice();
  }

  setData(_given: unknown = null): void {}

  private showPrice(): void {
    const state = HouseData.I.get12495();
    // Without a state it isn't known whether the card is owned, so the button is left as it was.
    if (!state) return;
    const { m_btn_buy } = this._viewComp;
    const isOwned = Number(state.quanxian) === 1;
    m_btn_buy.text = isOwned ? gettext('已购买') : this.offer;
    m_btn_buy.enabled = !isOwned;
  }

  private get offer(): string {
    // With VER_HaiWai set, the amount is looked up through PayUtil by scpayid; otherwise scprice
    // from the table follows a ¥ sign.
    const { scprice = '', scpayid = 0 } = this.card ?? {};
    // biome-ignore lint/suspicious/noTemplateCurlyInString: a dollar sign before the placeholder
    if (WebParamInfo.VER_HaiWai) return gettext('${0}購買', PayUtil.getGoodsMoneyNum(scpayid));
    return `¥${scprice}${gettext(' 购买')}`;
  }

  private buy(): void {
    // Set before the call and whatever comes of the payment, since no outcome is reported back to
    // this window.
    this.hasTried = true;
    PayUtil.callPay(this.card?.scpayid ?? 0);
  }

  /** Asks for the home again after an attempted purchase, which may have changed it. */
  private onBtnClose(): void {
    if (this.hasTried) GameService.smallGame.req_12480();
    HouseCom.I.close_houseWin_DormitoryCard();
  }
}
