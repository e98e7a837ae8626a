import type { S_GiftBagLaunch } from '@/config/tables/S_GiftBagLaunch';
import { Cmd } from '@/core/net/messages';
import { PayUtil } from '@/core/pay/PayUtil';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { view } from '@/engine/ui';
import { CommonNewItemList } from '@/ui/widgets/CommonNewItemList';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import { CountDownItem } from './CountDownItem';
import { isFree, PACK_SKINS, packItems, packLimit, priceLabel } from './packRules';

const VIEW = view('libaotoufang', 'xq_ty');

/** The contents, limit and price of one pack. */
export class GiftbagDetailTc extends PopUpWin<ShownBy<typeof VIEW>> {
  private readonly countdown = new CountDownItem(this._viewComp.m_time);
  private readonly rewards = new CommonNewItemList(this._viewComp.m_rewards);
  private packId = '';
  /** Null for a pack without a pay row. */
  private offer: { id: string; buyNum: number } | null = null;

  constructor() {
    super(VIEW);
    const { m_bg, m_stamp, m_btn_close, m_mask } = this._viewComp;
    m_bg.url = this.loadUI(PACK_SKINS, 'ty_bg.png');
    m_stamp.m_band.url = this.loadUI(PACK_SKINS, 'mb_sw.png');
    this.closeBy(m_btn_close, m_mask);
  }

  setData(pack: S_GiftBagLaunch): void {
    const { m_name, m_picture, m_label, m_btn_buy, m_stamp, m_limit } = this._viewComp;
    const { id, buyNum } = pack;
    this.packId = id;
    const price = priceLabel(id);
    const limit = packLimit(pack);
    this.offer = price === null ? null : { id, buyNum };
    m_name.text = pack.name;
    m_picture.url = pack.icon && this.loadUIPng(PACK_SKINS, pack.icon);
    m_label.url = pack.label && this.loadUIPng(PACK_SKINS, pack.label);
    m_stamp.visible = this.offer?.buyNum === 0;
    m_btn_buy.text = m_stamp.visible ? gettext('已购买') : (price ?? '');
    m_btn_buy.grayed = m_stamp.visible;
    m_limit.text = limit?.line ?? '';
    this.rewards.setArray(packItems(id));
    this.countdown.restCountDown(limit?.kind);
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp.m_btn_buy, this.buy);
    this.eL.addServicCommand(Cmd.req12410, this.get12410, GameService.xshd);
  }

  override stopEvent(): void {
    super.stopEvent();
    this.countdown.stopCountDown();
  }

  /** While the player looks on, a limit may start over, or the pack be bought, which takes some off the tabs. */
  private get12410(): void {
    const pack = GameService.xshd.getGiftAllInfo()[this.packId];
    if (pack) this.setData(pack);
    else this.close();
  }

  private buy(): void {
    if (!this.offer) return;
    const { id, buyNum } = this.offer;
    if (buyNum <= 0) {
      projUtils.showTip(gettext('当前购买次数不足'));
      return;
    }
    if (isFree(id)) GameService.xshd.req12411(id);
    else PayUtil.callPay(id);
    this.close();
  }
}
