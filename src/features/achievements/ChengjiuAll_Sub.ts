/*
 * Fills the summary page of the achievements: points earned out of the total, overall and for each
 * category, and the achievements finished last. initComp binds the two lists, initEvent asks the
 * treasure service for the records and for the latest ids, and each answer redraws its own half of
 * the page. The lists have to be bound before an answer comes, because both handlers draw into
 * them.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { type UIProgress, view } from '@/engine/ui';
import { BoundList, drawClaimRow } from '@/ui/widgets';
import { LazyPage, type ShownBy } from '@/ui/windows';
import { categoryNames, describe, ROW, type Row } from './achievementRow';
import { type Points, pointsOf } from './achievementRules';

const PAGE = view('chengjiu', '1_chengjiu');
const BAR = view('chengjiu', 'categoryBar');
const ALL = 0;

function showPoints(bar: UIProgress, { earned, total }: Points): void {
  bar.max = total;
  bar.value = earned;
}

/** The points of all categories, and what was achieved last. */
export class ChengjiuAll_Sub extends LazyPage<ShownBy<typeof PAGE>> {
  private bars!: BoundList<Points, ShownBy<typeof BAR>>;
  private recent!: BoundList<number, Row>;

  constructor() {
    super(PAGE);
  }

  override initEvent(): void {
    super.initEvent();
    const { treasure } = GameService;
    // Both handlers are registered before the requests below go out, so that neither answer can
    // slip past.
    this.eL.addServicCommand(Cmd.lastFinish, this.getLastInfo, treasure);
    this.eL.addServicCommand(Cmd.reqAchieve, this.getInfos, treasure);
    treasure.reqAchieve(ALL);
    treasure.lastFinish();
  }

  protected initComp(panel: ShownBy<typeof PAGE>): void {
    panel.m_bg.url = this.skin('chengjiu', 'bg.png');
    panel.m_list.setVirtual();
    panel.m_barList.cacheAsBitmap = true;
    this.bars = new BoundList(panel.m_barList, BAR, this, { draw: this.renderListItemBar });
    this.recent = new BoundList(panel.m_list, ROW, this, { draw: this.renderListItem });
  }

  private getInfos(category: number): void {
    // The tabs of single categories ask with the same command; their answers don't redraw the sums
    // here.
    if (category !== ALL) return;
    const { mTask } = LocalConfig;
    // Categories count from 1 and the array from 0: index 0 holds category 1. One without rows
    // stays as an empty list, so the later ones keep their places.
    const categories = Array.from({ length: mTask.getcjTypeLength() }, (_, i) => mTask.getcjData(i + 1) ?? []);
    const sum = pointsOf(categories.flat(), GameService.treasure);
    this.view.m_Bartotal.text = `${sum.earned}/${sum.total}`;
    showPoints(this.view.m_bar_total, sum);
    this.bars.show(categories.map((rows) => pointsOf(rows, GameService.treasure)));
  }

  private getLastInfo(ids: readonly number[]): void {
    this.view.m_none.visible = ids.length === 0;
    this.recent.show(ids);
  }

  private renderListItemBar(points: Points, row: ShownBy<typeof BAR>, index: number): void {
    row.m_picture.url = this.skin('chengjiu', 'chengjiu.png');
    // The index pairs with the order built in getInfos; a category beyond the known names gets an
    // empty caption.
    row.m_caption.text = categoryNames()[index] ?? '';
    showPoints(row.m_bar, points);
  }

  private renderListItem(id: number, row: Row): void {
    const achievement = LocalConfig.mTask.getAchieves()[id];
    describe(row, achievement, (file) => this.skin('chengjiu', file));
    drawClaimRow(row, 'claimed');
    // An id that the tables don't know leaves a blank row, which must not carry the mark of a
    // claimed one.
    row.m_hasget.visible = achievement !== undefined;
  }
}
