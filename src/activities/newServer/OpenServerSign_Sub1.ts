/*
 * Fills a page with gifts for the days since registration and claims them. All rows of the table
 * but the final one go to a list; the final one is drawn by hand in m_last. Both rely on isDue,
 * which weighs a row's day against registrationDay and the record get12401. A tap on a due row
 * only sends req12401; the answer triggers redraw, which brings the new state on screen.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { GoalRow } from '@/config/tables/newActiveConfig';
import { PlatFromConst } from '@/core/launch/PlatFromConst';
import { Cmd } from '@/core/net/messages';
import { NEWCOMER_DAYS } from '@/core/player/newcomer';
import { GameService } from '@/core/services/GameService';
import { ItemCells } from '@/core/widgets/ItemCells';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import { fillCell } from '@/ui/widgets/fillCell';
import { LazyPage, type ShownBy } from '@/ui/windows';
import { daysLeft, firstItem, registrationDay, showFirstTip } from './rewards';

const PAGE = view('xinshouhuodong', 'huodong1');
const DAY = view('xinshouhuodong', 'day');

const LAST = 7;
const GLOW = 7084;
/** The channel that has pictures of its own. */
const OTHER_PICTURES = 'code_korvanil_yh';

/** A gift for each of the first seven days; the last one has a place of its own. */
export class OpenServerSign_Sub1 extends LazyPage<ShownBy<typeof PAGE>> {
  private days!: BoundList<GoalRow, ShownBy<typeof DAY>>;

  constructor() {
    super(PAGE);
  }

  /**
   * Undefined when the table has no rows, so whoever uses it has to check.
   */
  private get last(): GoalRow | undefined {
    return LocalConfig.mXSHD.getxshd_1().at(-1);
  }

  protected initComp(panel: ShownBy<typeof PAGE>): void {
    const skin = (name: string) => this.skin('xinshouhuodong', `${name}.png`);
    const isOther = PlatFromConst.CURRENT_PLATFORM === OTHER_PICTURES;
    panel.m_bg.url = skin(isOther ? 'bbgm1' : 'bgm1');
    panel.m_big2.url = skin('big2');
    panel.m_big3.url = skin('big3');
    panel.m_picture.url = skin(isOther ? 'bbig1' : String(this.last?.png ?? ''));
    this.days = new BoundList<GoalRow, ShownBy<typeof DAY>>(panel.m_list, DAY, this, {
      draw: this.drawDay,
      tap: this.takeDay,
      subject: (row) => `${row.id} ${this.isDue(row)}`,
    });
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addServicCommand(Cmd.req12401, this.redraw, GameService.xshd);
    this.eL.addClick(this.view.m_last, () => this.last && this.takeDay(this.last));
    this.redraw();
  }

  override setData(): void {
    this.redraw();
  }

  private redraw(): void {
    const { view, last } = this;
    view.m_time.text = daysLeft(NEWCOMER_DAYS);
    this.days.show(LocalConfig.mXSHD.getxshd_1().slice(0, -1));
    if (!last) return;
    const isDue = this.isDue(last);
    // Measured against LAST, while isDue goes by the row's own need; the two agree only while the
    // last row's need is 7. From that day on m_big2 means claimed, and before it neither picture
    // shows.
    const isReached = registrationDay() >= LAST;
    view.m_lastText.text = last.txt;
    view.m_big2.visible = isReached && !isDue;
    view.m_big3.visible = isDue;
    view.m_last.subject = isDue;
    ItemCells.addredPoint(view.m_last, isDue);
    this.glow(isDue, view.m_big3, '7084_7', [-31, 24], 24_000);
  }

  /** A day that was reached counts as unclaimed until the server says otherwise. */
  private isDue({ need }: GoalRow): boolean {
    // On day 3 with the record {2: 1}, need 2 is claimed, need 3 is due and need 4 is too early. A
    // missing record or entry reads as 0.
    return Number(need) <= registrationDay() && Number(GameService.xshd.get12401?.[Number(need)] ?? 0) !== 1;
  }

  private drawDay(row: GoalRow, cell: ShownBy<typeof DAY>, index: number): void {
    const [entry, num] = firstItem(row.gift);
    const isDue = this.isDue(row);
    const isTomorrow = Number(row.need) === registrationDay() + 1;
    cell.m_title.text = row.txt;
    fillCell(cell.m_cell, entry, { text: `x${num}` });
    cell.m_xiao2.url = this.skin('xinshouhuodong', 'xiao2.png');
    cell.m_xiao3.url = this.skin('xinshouhuodong', 'xiao3.png');
    cell.m_xiao2.visible = Number(row.need) <= registrationDay() && !isDue;
    cell.m_xiao3.visible = isDue;
    cell.m_n13.visible = cell.m_n15.visible = isTomorrow;
    ItemCells.addredPoint(cell, isDue);
    this.glow(isDue, cell.m_xiao3, `7084_${index}`, [-28, 18], 20_000);
  }

  /**
   * Removing by key first keeps repeated redraws from stacking loops, and is also what turns the
   * effect off. Keys must differ by place: a table of seven rows gives list indexes 0 to 5, which
   * don't meet the '7084_7' of the last gift.
   */
  private glow(
    isOn: boolean,
    on: ShownBy<typeof DAY>['m_xiao3'],
    key: string,
    [x, y]: readonly [number, number],
    scale: number,
  ): void {
    this.eL.removeEffect(key);
    if (isOn) this.eL.loopEffect(on, GLOW, x, y, key, 1000, scale);
  }

  private takeDay(row: GoalRow): void {
    if (this.isDue(row)) GameService.xshd.req12401(row.id);
    else showFirstTip(row.gift);
  }
}
