/*
 * Runs seven days of tasks, milestones for their points and one box for the whole set. Progress
 * and claims of the tasks sit in the shared record get12402, which the small functions above the
 * class read afresh on each call; the milestones arrive with the answer to req12413, which also
 * sets points. A claim only sends a request: its answer leads to redraw, takeBox or
 * takeMilestones, which bring the new state on screen. Choosing a day changes selectDay and
 * redraws everything but the milestones.
 */
import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { MilestoneRow, TrialTaskRow } from '@/config/tables/newActiveConfig';
import { GConst } from '@/core/const/GConst';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { openTarget } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { ItemCells } from '@/core/widgets/ItemCells';
import { view } from '@/engine/ui';
import { giftItems } from '@/ui/pass/passRewards';
import { BoundList } from '@/ui/widgets/BoundList';
import { CommonNewItemList } from '@/ui/widgets/CommonNewItemList';
import { fillCell } from '@/ui/widgets/fillCell';
import { LazyPage, type ShownBy } from '@/ui/windows';
import { daysLeft, firstItem, registrationDay, showFirstTip, TRIAL_PRIZE } from './rewards';

const PAGE = view('xinshouhuodong', 'huodong5');
const DAY = view('xinshouhuodong', 'trialDay');
const TASK = view('xinshouhuodong', 'trialTask');
const MILESTONE = view('xinshouhuodong', 'milestone');

const LAST_DAY = 7;
const BOX_GLOW = 7209;
const DUE_GLOW = 1001;
const Box = { DUE: 1, TAKEN: 2 } as const;
const ABYSS = 'wuguangshenyuan';
/** Stands in for the gift of a milestone that has none. */
const NO_GIFT = 180000;

interface Milestone extends MilestoneRow {
  isTaken: boolean;
}

const tasks = (): AnswerOf<12402> | null => GameService.xshd.get12402;
/**
 * NaN when need has no second part; isComplete is then false, as any comparison with NaN is.
 */
const target = ({ need }: TrialTaskRow): number => Number(toParts(need)[1]);
/**
 * Capped at the target, so 12 done of 10 shows as 10/10; without a record it is 0. The cap still
 * lets isComplete reach the target.
 */
const progress = (row: TrialTaskRow): number => Math.min(Number(tasks()?.[row.id]?.jindu) || 0, target(row));
const isComplete = (row: TrialTaskRow): boolean => progress(row) >= target(row);
const isClaimed = ({ id }: TrialTaskRow): boolean => Number(tasks()?.[id]?.state) === 1;
/** What can be claimed comes first, and what was claimed last. */
const rank = (row: TrialTaskRow): number => (isComplete(row) ? (isClaimed(row) ? 2 : 0) : 1);

/** Tasks for seven days, milestones for their points, and a box for who has done them all. */
export class OpenServerSign_Sub5 extends LazyPage<ShownBy<typeof PAGE>> {
  /**
   * Starts on the current day, or on the seventh for anyone registered longer: day 9 gives 7.
   * Later changes go through chooseDay.
   */
  private selectDay = Math.min(registrationDay(), LAST_DAY);
  private days!: BoundList<number, ShownBy<typeof DAY>>;
  private taskRows!: BoundList<TrialTaskRow, ShownBy<typeof TASK>>;
  private milestones!: BoundList<Milestone, ShownBy<typeof MILESTONE>>;
  private points = 0;

  constructor() {
    super(PAGE);
  }

  /** Midnight may pass while the page is open. */
  private get loginDay(): number {
    return registrationDay();
  }

  protected initComp(panel: ShownBy<typeof PAGE>): void {
    panel.m_bg.url = this.skin('xinshouhuodong', 'bg_1n.png');
    panel.m_n9.text = gettext('任务进度');
    panel.m_n8.text = '0';
    // The bar counts in tenths of a point.
    panel.m_n10.m_title.visible = false;
    // The highest milestone sets the end of the bar: 60 points give a max of 600. With no positive
    // number it falls back to 35, giving 350.
    panel.m_n10.max = 10 * (Math.max(0, ...Object.values(LocalConfig.mXSHD.getxshd_4()).map(numberOf)) || 35);
    this.days = new BoundList<number, ShownBy<typeof DAY>>(panel.m_n12, DAY, this, {
      draw: this.drawDay,
      tap: this.chooseDay,
    });
    this.taskRows = new BoundList<TrialTaskRow, ShownBy<typeof TASK>>(panel.m_n13, TASK, this, {
      draw: this.drawTask,
      taps: { m_n10: ({ id }) => GameService.xshd.req12402(id), m_n8: this.goTo },
    });
    this.milestones = new BoundList<Milestone, ShownBy<typeof MILESTONE>>(panel.m_n11, MILESTONE, this, {
      draw: this.drawMilestone,
      tap: this.takeMilestone,
    });
  }

  override initEvent(): void {
    super.initEvent();
    const { xshd } = GameService;
    this.eL.addClick(this.view.m_n14, this.buleBoxInfo);
    this.eL.addServicCommand(Cmd.req12402, this.redraw, xshd);
    this.eL.addServicCommand(Cmd.req12404, this.takeBox, xshd);
    this.eL.addServicCommand(Cmd.req12413, this.takeMilestones, xshd);
    this.eL.loopEffect(this.view.m_n14, BOX_GLOW, -79, -60, '7209', 1500, 20_000);
    this.redraw();
    this.days.list.scrollToView(this.selectDay - 1);
    xshd.req12413(0);
  }

  override setData(): void {
    this.redraw();
  }

  private redraw(): void {
    this.view.m_n6.text = daysLeft(GConst.ACTIVITYTIME5);
    this.days.show(Array.from({ length: LAST_DAY }, (_, i) => i + 1));
    this.days.list.selectedIndex = this.selectDay - 1;
    // Copied because sort works in place and could reorder the table's own rows.
    const rows = [...(LocalConfig.mXSHD.getxshd2ByType(this.selectDay) ?? [])];
    this.taskRows.show(tasks() ? rows.sort((a, b) => rank(a) - rank(b)) : rows);
    this.buleBox();
  }

  private drawDay(day: number, cell: ShownBy<typeof DAY>): void {
    const rows = LocalConfig.mXSHD.getxshd2ByType(day) ?? [];
    // A target of 0 would count as complete at once, so such rows raise no red point.
    const isDue = day <= this.loginDay && rows.some((row) => target(row) && isComplete(row) && !isClaimed(row));
    cell.m_title.text = String(day);
    cell.m_n6.visible = day > this.loginDay;
    ItemCells.addredPoint(cell, isDue);
  }

  private chooseDay(day: number): void {
    if (day <= this.loginDay) this.selectDay = day;
    else use('SystemAlert').showTip(gettext('尚未达到解锁天数'));
    // Also runs after a refusal, to put selectedIndex back on the day whose tasks are shown.
    this.redraw();
  }

  private drawTask(row: TrialTaskRow, cell: ShownBy<typeof TASK>): void {
    const isDue = isComplete(row) && !isClaimed(row);
    cell.m_no.text = String(row.rwid);
    cell.m_title.text = row.txt;
    cell.m_progress.text = gettext('{0}/{1}', [progress(row), target(row)]);
    cell.m_bar.max = target(row);
    cell.m_bar.value = progress(row);
    CommonNewItemList.of(cell.m_items).setArray(giftItems(row.gift));
    cell.m_n10.visible = isDue;
    cell.m_n10.leadsOn = true;
    cell.m_n9.visible = isComplete(row) && !isDue;
    cell.m_n8.visible = !isComplete(row);
    ItemCells.addredPoint(cell.m_n10, isDue);
  }

  private goTo({ clickTarget, clickParam }: TrialTaskRow): void {
    if (!clickTarget) {
      use('SystemAlert').showTip(gettext('任务未完成'));
      return;
    }
    // Doors matter only for ABYSS. The first one with show 0 and an unLock below 1 blocks the way
    // and shows its condition; for other targets the list is empty and nothing blocks.
    const doors = clickTarget === ABYSS ? (LocalConfig.mCopy.getMijingDicByCanshu(1) ?? []) : [];
    const shut = doors.find(
      (door) => door.clickTarget === ABYSS && Number(door.show) === 0 && Number(use('MijingEvent').unLock(door.id)) < 1,
    );
    if (shut) use('SystemAlert').showTip(shut.condition_txt);
    else openTarget(clickTarget, clickParam);
  }

  /** Tasks of days that are still to come don't count yet. */
  private buleBox(): void {
    const rows = LocalConfig.mXSHD.getxshd_2();
    // The total spans all days: with five tasks a day, at most 15 of 35 can count on day 3.
    const done = rows.filter((row) => Number(row.type) <= this.loginDay && isComplete(row)).length;
    this.view.m_n15.max = rows.length;
    this.view.m_n15.value = done;
    // NaN before the record arrives, which matches no state: the count is shown and there is no
    // red point.
    const state = Number(tasks()?.wlmf);
    this.view.m_n4.text =
      state === Box.TAKEN
        ? gettext('[color=#C8FF3D]已领取[/color]')
        : gettext('任务完成：[color=#C8FF3D]{0}[/color]/{1}', [done, rows.length]);
    this.view.m_n14.subject = state;
    ItemCells.addredPoint(this.view.m_n14, state === Box.DUE);
  }

  private takeBox({ wlmf }: Partial<AnswerOf<12404>> = {}): void {
    const record = tasks();
    // Writes into the shared record, since buleBox and buleBoxInfo take the state from there and
    // not from this answer.
    if (record && wlmf !== undefined) record.wlmf = wlmf;
    this.buleBox();
  }

  /**
   * Both conditions must hold: the tasks of all days are complete and the server marks the box as
   * due. Otherwise the tap only shows the prize.
   */
  private buleBoxInfo(): void {
    const isDone = LocalConfig.mXSHD.getxshd_2().every(isComplete);
    if (isDone && Number(tasks()?.wlmf) === Box.DUE) GameService.xshd.req12404();
    else showFirstTip(TRIAL_PRIZE);
  }

  private takeMilestones({ list = {}, num }: AnswerOf<12413>): void {
    // Set before the list is shown, because isDue compares against it while the cells are drawn.
    this.points = Number(num) || 0;
    this.view.m_n10.value = 10 * this.points;
    this.view.m_n8.text = String(this.points);
    // Ids without a row in the table are dropped.
    const milestones = Object.entries(list).flatMap(([id, state]) => {
      const row = LocalConfig.mXSHD.getxshd4ById(id);
      return row ? [{ ...row, isTaken: Number(state) === 1 }] : [];
    });
    this.milestones.show(milestones);
  }

  private isDue({ number, isTaken }: Milestone): boolean {
    return !isTaken && Number(number) <= this.points;
  }

  private drawMilestone(one: Milestone, cell: ShownBy<typeof MILESTONE>, index: number): void {
    const [entry, num] = firstItem(one.gift);
    fillCell(cell.m_cell, entry || NO_GIFT, { text: num, isClaimed: one.isTaken });
    cell.m_number.text = String(one.number);
    ItemCells.addredPoint(cell, this.isDue(one));
    // The two effects of a cell share one spot, and the get_ prefix keeps their keys apart even if
    // the row's own effect has the same number.
    const glow = (key: string, effect: number, isOn: boolean) => {
      this.eL.removeEffect(key);
      if (isOn) this.eL.loopEffect(cell, effect, -10, -22, key, 1000, 15_000);
    };
    glow(`${one.effect}_${index}`, Number(one.effect), Number(one.effect) > 0);
    glow(`get_${DUE_GLOW}_${index}`, DUE_GLOW, this.isDue(one));
  }

  private takeMilestone(one: Milestone): void {
    if (this.isDue(one)) GameService.xshd.req12413(one.id);
    else showFirstTip(one.gift);
  }
}

/**
 * Turns a missing or unreadable number into 0; a single NaN would spoil Math.max and send the bar
 * to its fallback.
 */
const numberOf = (row: MilestoneRow | undefined): number => Number(row?.number) || 0;
