import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { SeriesRow } from '@/config/tables/payRows';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { OtherUtil } from '@/core/OtherUtil';
import { PayUtil } from '@/core/pay/PayUtil';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { TimeUI } from '@/core/time/TimeUI';
import { projUtils } from '@/core/util/projUtils';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import { explain } from '@/ui/widgets/explain';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import { sumByItem } from '../itemCounts';
import { runOfferClock } from './offerClock';
import { PACK_SKINS, packItems, priceLabel } from './packRules';

const VIEW = view('libaotoufang', 'tehui');
const LINE = view('libaotoufang', 'linkedPack');
const CELL = view('common', 'itemNew');
/** The cells show the goods of a week, whatever the offer's number of days. */
const DAYS_SHOWN = 7;
const UNKNOWN_LIST_PRICE = 999;

type Goods = { entry: number; num: number };

const limitTitles = (): string[] => [
  gettext('永久限购'),
  gettext('本月限购'),
  gettext('本周限购'),
  gettext('今日限购'),
];

/** One purchase that grants several packs day after day. */
export class ContinuousBuyTc extends PopUpWin<ShownBy<typeof VIEW>> {
  private readonly names = new BoundList<string, ShownBy<typeof LINE>>(this._viewComp.m_names, LINE, this, {
    draw: (text, line) => (line.m_txt.text = text),
  });
  private readonly goods = new BoundList<Goods, ShownBy<typeof CELL>>(this._viewComp.m_goods, CELL, this, {
    draw: this.drawGoods,
    tap: (goods) => explain(goods),
  });
  private offer: SeriesRow | undefined;
  /** Purchases left; null until the pack list has come. */
  private left: number | null = null;

  constructor() {
    super(VIEW);
    const { m_bg, m_art, m_btn_close } = this._viewComp;
    m_bg.url = this.loadUI(PACK_SKINS, 'ty_bv.png');
    m_art.url = this.loadUI(PACK_SKINS, 'ty_bn.png');
    this.closeBy(m_btn_close);
  }

  setData(): void {
    const { mPay } = LocalConfig;
    const { m_title, m_desc, m_listPrice, m_count, m_time } = this._viewComp;
    const offer = mPay.getLianGouLibaoData();
    const linked = toParts(offer?.guanlianlibao).filter((id) => Number(id) > 0);
    this.offer = offer;
    this.left = null;
    m_title.text = offer?.name ?? '';
    m_desc.text = offer?.text ?? '';
    const nameOf = (id: string) => mPay.getLbtfById(id)?.name ?? '';
    this.names.show(linked.map((id) => gettext('{0} 连赠{1}日', [nameOf(id), offer?.number ?? 0])));
    this.goods.show(sumByItem(linked.flatMap(packItems)));
    m_listPrice.text = gettext('原价: {0}', [offer?.price || UNKNOWN_LIST_PRICE]);
    this.drawButton();
    m_count.text = '';
    if (!offer) return;
    m_time.visible = true;
    const end = mPay.getLianGouLibaoEndTime(offer.payid);
    runOfferClock(TimeUI.TIME_liangoulibao_2, m_time, end, () => (m_time.visible = false));
  }

  override initEvent(): void {
    super.initEvent();
    const { xshd } = GameService;
    this.eL.addClick(this._viewComp.m_btn_buy, this.buy);
    this.eL.addServicCommand(Cmd.req12410, this.get12410, xshd);
    xshd.req12410();
    if (this.offer) xshd.req12412(this.offer.payid);
  }

  override stopEvent(): void {
    super.stopEvent();
    TimeUI.I().removeUpdate(TimeUI.TIME_liangoulibao_2);
  }

  private drawGoods({ entry, num }: Goods, cell: ShownBy<typeof CELL>): void {
    const item = LocalConfig.getItemLInfo(entry);
    if (item) OtherUtil.SetCommonItemCom(cell, item, DAYS_SHOWN * num);
  }

  private get12410({ list }: AnswerOf<12410>): void {
    const { m_count } = this._viewComp;
    const left = Number(list?.[this.offer?.payid ?? 0]) || 0;
    const [kind = -1, max = 1] = toParts(this.offer?.quotatype).map(Number);
    const title = limitTitles()[kind];
    this.left = left;
    m_count.text = title ? `${title}: (${Math.max(0, max - left)}/${max})` : '';
    this.drawButton();
  }

  private drawButton(): void {
    const { m_btn_buy: button } = this._viewComp;
    button.grayed = this.left === 0;
    button.text = button.grayed ? gettext('已购买') : (priceLabel(this.offer?.payid ?? 0) ?? '');
  }

  private buy(): void {
    if (this.left === null) return;
    const payId = Number(this.offer?.payid);
    if (this.left <= 0) projUtils.showTip(gettext('已售罄'));
    else if (payId > 0) PayUtil.callPay(payId);
    else projUtils.showTip(gettext('购买错误'));
  }
}
