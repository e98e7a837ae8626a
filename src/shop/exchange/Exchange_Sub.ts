/*
 * Lists the exchanges of one type and lets the player ask for one in a dialog. setData only stores
 * the configured rows; drawing waits for the answer to the request of initEvent, because the rows
 * show how often each exchange was made. Each later answer updates those counts, filters and draws
 * the rows again, and brings an open dialog up to date. The counts are kept across a change of
 * type, since they are stored by exchange id.
 */
import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { ExchangeRow } from '@/config/tables/forgeRows';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { ColorConst } from '@/core/text/ColorConst';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import { fillCell } from '@/ui/widgets/fillCell';
import { reachBottom } from '@/ui/widgets/reachBottom';
import type { ShownBy } from '@/ui/windows/createView';
import { LazyPage } from '@/ui/windows/LazyPage';
import { sumByItem } from '../itemCounts';
import { VoicedHost } from '../VoicedHost';
import { isExchangeShown } from './exchangeRules';
import { MaterialList, showWorkshopTip } from './MaterialList';

const PAGE = view('duihuan', 'page');
const ROW = view('duihuan', 'row');
const HOST = { lines: 'duihuan', x: 350, speeds: { click_2: 0.5, click_3: 0.5 } };

type Row = ShownBy<typeof ROW>;

function targetOf({ target }: ExchangeRow): { entry: number; num: number } {
  // The first part is the item and the second the amount; a missing part becomes 0.
  const [entry = 0, num = 0] = toParts(target).map(Number);
  return { entry, num };
}

/**
 * Holding exactly the needed number is enough. An exchange that needs nothing passes, because
 * every is true for an empty list.
 */
const hasMaterials = ({ need_item }: ExchangeRow): boolean =>
  sumByItem(toParts(need_item, '|')).every(({ entry, num }) => GameService.bag.getItemcountByid(entry) >= num);

/** The exchanges of one type, beside the keeper of the workshop. */
export class Exchange_Sub extends LazyPage<ShownBy<typeof PAGE>, { left: number }> {
  private exchanges: readonly ExchangeRow[] = [];
  /** How often each exchange was made, by its id. */
  private _duihuanInfo: Record<string, number> = {};
  private rows!: BoundList<ExchangeRow, Row>;
  /** What the dialog has asked about. */
  private asked: ExchangeRow | null = null;
  private host: VoicedHost | null = null;

  constructor() {
    super(PAGE);
  }

  /**
   * Does not draw. The rows of the former type stay in the list until combineResult shows the new
   * ones, and only the scroll position is reset here.
   */
  override setData({ left: type }: { left: number }): void {
    this.exchanges = LocalConfig.mStove.getDuihuanByType(type);
    if (this.view.m_list.numItems > 0) this.view.m_list.scrollToView(0);
  }

  override initEvent(): void {
    super.initEvent();
    // The host is created in initComp, so the view must have been built by this point.
    this.eL.include(this.host!);
    // The listener is added before the request goes out. Three zeros ask for the counts without
    // making an exchange.
    this.eL.addServicCommand(Cmd.reqHeroCombine, this.combineResult, GameService.bag);
    GameService.bag.reqHeroCombine(0, 0, 0);
  }

  override destroy(): void {
    this.host?.release();
    // The dialog asks about a row of this page, so it must not outlive the page.
    moduleLoader().hideHeCheng();
    super.destroy();
  }

  protected initComp({ m_list, m_host }: ShownBy<typeof PAGE>): void {
    this.rows = new BoundList<ExchangeRow, Row>(m_list, ROW, this, {
      draw: this.drawRow,
      taps: { m_btn_exchange: this.exchange, m_target: (exchange) => showWorkshopTip(targetOf(exchange)) },
    });
    reachBottom(m_list);
    m_host.m_bubble.m_bg.url = this.skin('duihuan', 'duihua.png');
    this.host = new VoicedHost(m_host, HOST);
    this.host.greet();
  }

  private combineResult({ duihuan, duihuan_single, baseid }: AnswerOf<1729>): void {
    // A full table replaces the known counts. It is copied because the next line writes single
    // counts into it, which would otherwise change the answer object.
    if (duihuan) this._duihuanInfo = { ...duihuan };
    // A single count touches one id only. It is applied after the table and therefore wins if an
    // answer carries both. The undefined checks let a count of 0 through.
    if (duihuan_single !== undefined && baseid !== undefined) this._duihuanInfo[baseid] = duihuan_single;
    // The display conditions are tested again for each answer, so a row can appear or vanish when
    // the level or the time has changed.
    this.rows.show(this.exchanges.filter(isExchangeShown));
    this.renewDialog();
  }

  /** An exchange that was answered late leaves fewer materials. */
  private renewDialog(): void {
    const { asked } = this;
    // Nothing happens unless a row was asked about and its dialog is still shown.
    const dialog = asked && moduleLoader().shownHeCheng();
    if (!dialog) return;
    // The dialog gets a new question with the current count. Once the limit is used up it is
    // closed instead.
    if (this.timesLeft(asked) > 0) dialog.renewExchange(this.questionOf(asked));
    else moduleLoader().hideHeCheng();
  }

  private timesMade({ id }: ExchangeRow): number {
    return Number(this._duihuanInfo[id] ?? 0);
  }

  private timesLeft(exchange: ExchangeRow): number {
    // An empty or zero limit means no limit here. With a limit of 5, 3 made leave 2; the lower
    // bound of 0 covers a count above the limit.
    const most = Number(exchange.xianzhi) || Number.POSITIVE_INFINITY;
    return Math.max(0, most - this.timesMade(exchange));
  }

  private drawRow(exchange: ExchangeRow | undefined, row: Row, index: number): void {
    row.m_bg.url = this.skin('duihuan', 'tiao.png');
    if (!exchange) {
      projUtils.showTip(gettext('兑换界面异常 ') + index);
      return;
    }
    const { entry, num } = targetOf(exchange);
    const item = LocalConfig.getItemLInfo(entry);
    fillCell(row.m_target, item, { text: num });
    row.m_name.text = item ? ColorConst.addUbbQuanlityColor(item.name, item.quality) : '';
    row.m_left.text = exchange.xianzhi ? gettext('剩余数量：{0}', this.timesLeft(exchange)) : '';
    // The button only looks disabled; exchange checks the materials again and explains the
    // refusal.
    row.m_btn_exchange.grayed = !hasMaterials(exchange);
    MaterialList.of(row.m_materials).show(exchange.need_item);
  }

  private exchange(exchange: ExchangeRow): void {
    // Written as a negation so that a missing or non-numeric id is refused too.
    if (!(exchange.id > 0)) return;
    if (!hasMaterials(exchange)) {
      projUtils.showTip(gettext('兑换材料不足！'));
      return;
    }
    // Remembered so that renewDialog can rebuild this question when an answer arrives.
    this.asked = exchange;
    moduleLoader().showHeCheng(null, 0, this.questionOf(exchange));
  }

  private questionOf(exchange: ExchangeRow) {
    const { id, need_item: need_item1, xianzhi } = exchange;
    const { entry: target, num } = targetOf(exchange);
    // The shape matches Exchange in deals.ts, where ydh is subtracted from xianzhi. It is a
    // snapshot, so a changed count needs a new question.
    return { data: { id, enough: true, need_item1, target, num, xianzhi, ydh: this.timesMade(exchange) }, num: 1 };
  }
}
