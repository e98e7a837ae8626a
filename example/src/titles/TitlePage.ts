/*
 * Shows the service's titles of one kind, each with a buy button while it isn't owned. A purchase
 * changes nothing here directly: the server's new list reaches the service, whose announcement
 * redraws the rows.
 */
import { Cmd } from '@/core/net/messages';
import { view } from '@/engine/ui/view';
import { BoundList } from '@/ui/widgets/BoundList';
import { LazyPage, type ShownBy } from '@/ui/windows';
import { _TitleService } from './_TitleService';
import type { Title } from './titleMessages';

const PAGE = view('titles', 'page');
const ROW = view('titles', 'row');

/** The titles of one kind. */
export class TitlePage extends LazyPage<ShownBy<typeof PAGE>, number> {
  private kind = 0;
  private rows!: BoundList<Title, ShownBy<typeof ROW>>;

  constructor() {
    super(PAGE);
  }

  protected initComp(panel: ShownBy<typeof PAGE>): void {
    this.rows = new BoundList(panel.m_list, ROW, this, {
      draw: (title, row) => {
        row.m_name.text = title.name;
        row.m_btn_buy.visible = !title.owned;
      },
      taps: { m_btn_buy: (title) => _TitleService.I.reqBuy(title.id) },
    });
  }

  /**
   * Listens before it asks, so that the answer finds the listener in place.
   */
  override initEvent(): void {
    super.initEvent();
    this.eL.addServicCommand(Cmd.reqTitles, this.redraw, _TitleService.I);
    _TitleService.I.reqTitles();
  }

  /**
   * Needs the rows that `initComp` makes, since it redraws at once.
   */
  override setData(kind: number): void {
    this.kind = kind;
    this.redraw();
  }

  private redraw(): void {
    this.rows.show(_TitleService.I.titles.filter((title) => title.kind === this.kind));
  }
}
