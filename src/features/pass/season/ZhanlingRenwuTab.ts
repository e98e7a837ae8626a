/*
 * Lists the season's tasks by type and shows five activity boxes over a points bar. The tasks are
 * filtered once, when the page is built, and their progress arrives later and is matched by task
 * id. Three answers feed the page independently: season info for the level and time, progress for
 * the rows, and activity for the bar and boxes. Each is kept or drawn as it comes, so their order
 * does not matter.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { list } from '@/config/archive/store';
import type { PassTaskRow } from '@/config/tables/rows';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { OtherUtil } from '@/core/OtherUtil';
import { moduleLoader, openTarget } from '@/core/openModule';
import type { SeasonPassInfo, TaskProgress } from '@/core/player/playerInfo';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { ItemCells } from '@/core/widgets/ItemCells';
import { giftItems } from '@/ui/pass/passRewards';
import { BoundList } from '@/ui/widgets/BoundList';
import { CommonNewItemList } from '@/ui/widgets/CommonNewItemList';
import { explain } from '@/ui/widgets/explain';
import { reachBottom } from '@/ui/widgets/reachBottom';
import { playUISound } from '@/ui/widgets/uiSound';
import type { ShownBy } from '@/ui/windows/createView';
import { LazyPage } from '@/ui/windows/LazyPage';
import { BoxState, threeDigits } from '../seasonStates';
import { BOX, passPicture, TASK, TASKS } from '../views';
import { changeBackground, isFullSeason, seasonLook, showLevel, showTimeLeft } from '../window/passParts';

type View = ShownBy<typeof TASKS>;

const RULES = 7;
const DAILY = 1;
const WEEKLY = 2;
const BOXES = [1, 2, 3, 4, 5];
/**
 * Five boxes at 20 points each fill the bar's 100.
 */
const POINTS_PER_BOX = 20;
const MOST_POINTS = 100;
const REWARDS_SHOWN = 2;

/** The season's daily and weekly tasks, and the boxes for a day's activity. */
export class ZhanlingRenwuTab extends LazyPage<View> {
  /** The tasks that existed for the player when the page was built. */
  private tasks: readonly PassTaskRow[] = [];
  private shownType = DAILY;
  private progress: TaskProgress | undefined;
  /**
   * Starts empty so that the boxes can be drawn before the first answer.
   */
  private activity: AnswerOf<11821> = { scexp_day: 0, data: {} };
  private rows!: BoundList<PassTaskRow, ShownBy<typeof TASK>>;
  private boxes!: BoundList<number, ShownBy<typeof BOX>>;

  constructor() {
    super(TASKS);
  }

  protected initComp(view: View): void {
    const days = OtherUtil.calcOpenserverTime();
    const { level } = GameService.myDetail.myDetail;
    // A task needs both enough days since the server opened and a high enough player level.
    // filter() returns a new array, so the sort does not reorder the list it was taken from.
    this.tasks = list(LocalConfig.zhanling_renwu)
      .filter(({ need_1, need_2 }) => need_1 <= days && need_2 <= level)
      .sort((a, b) => a.id_1 - b.id_1);
    view.m_tasks.setVirtual();
    reachBottom(view.m_tasks);
    this.rows = new BoundList(view.m_tasks, TASK, this, { draw: this.drawTask, taps: { m_btn_go: this.goTo } });
    this.boxes = new BoundList(view.m_boxes, BOX, this, {
      draw: this.drawBox,
      tap: this.tapBox,
      // Joins number and state, so box 3 goes from "3 1" to "3 2" once it is claimed.
      subject: (number) => `${number} ${this.activity.data?.[number]}`,
    });
    this.boxes.show(BOXES);
    view.m_points.m_title.visible = false;
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, view } = this;
    const { myDetail } = GameService;
    // Selects the daily tab at once; on the first visit the rows wait for the progress.
    this.showTasks(DAILY);
    eL.addClick(view.m_top.m_btn_help, () => moduleLoader().showExplaint1(RULES));
    eL.addClick(view.getChild('tab0')!, () => this.showTasks(DAILY));
    eL.addClick(view.getChild('tab1')!, () => this.showTasks(WEEKLY));
    eL.addServicCommand(Cmd.reqShenceInfo, this.get2005, myDetail);
    eL.addServicCommand(Cmd.reqShenceRenWu, this.get2007, myDetail);
    eL.addServicCommand(Cmd.reqZLHuoyueInfo, this.get11821, myDetail);
    myDetail.reqShenceInfo();
    myDetail.reqShenceRenWu();
    myDetail.reqZLHuoyueInfo(0);
    changeBackground(seasonLook()?.bj_pic);
  }

  private get2005(info: SeasonPassInfo | undefined): void {
    if (!isFullSeason(info)) return;
    showLevel(this.view.m_top, info.level, info.curExp, info.levelExp);
    this.eL.countDown(Number(info.endTime) || 0, this.showTimeLeft);
  }

  private showTimeLeft(left: number): void {
    // A countdown that has run out clears the text instead of showing zero.
    if (left > 0) showTimeLeft(this.view.m_top, left);
    else this.view.m_top.m_time.text = '';
  }

  private get2007(progress: TaskProgress): void {
    this.progress = progress;
    // Redraws the type that is open, so an answer does not throw the player back to the daily
    // tasks.
    this.showTasks(this.shownType);
  }

  private stateOf({ id, num }: PassTaskRow) {
    // Task 12 reads `scrw_012`, where "5|3" gives the value "5" and 3 done. Without an entry the
    // task's own `num` stands in for the value and nothing is done.
    const [value = String(num), done = 0] = this.progress?.[`scrw_${threeDigits(id)}`]?.toString().split('|') ?? [];
    // Progress beyond the goal is capped for display: 7 of 5 reads as 5, and the task is finished.
    return { value, done: Math.min(Number(done), num), isFinished: Number(done) >= num };
  }

  private showTasks(type: number): void {
    this.shownType = type;
    this.view.m_list.selectedIndex = type - DAILY;
    // The tab is already switched by now; get2007() calls again when there is progress to rank by.
    if (!this.progress) return;
    // Unfinished tasks rank 0 and finished ones 1, so finished ones sink to the end. The sort is
    // stable and keeps the order by `id_1` from initComp() within each group.
    const rank = (task: PassTaskRow) => Number(this.stateOf(task).isFinished);
    this.rows.show(this.tasks.filter(({ type_1 }) => Number(type_1) === type).sort((a, b) => rank(a) - rank(b)));
  }

  private drawTask(task: PassTaskRow, row: ShownBy<typeof TASK>): void {
    const { value, done, isFinished } = this.stateOf(task);
    row.m_bg.url = passPicture('lanmu_x.png');
    CommonNewItemList.of(row.m_rewards).setArray(giftItems(task.gift).slice(0, REWARDS_SHOWN));
    // A function as replacement keeps any "$" in the value literal, which a plain string would
    // not. Only the first X is replaced.
    row.m_text.text = task.text.replace('X', () => value);
    row.m_progress.text = gettext('已完成{0}', `(${done}/${task.num})`);
    row.m_progress.color = isFinished ? '#33ff00' : '#ff0000';
    row.m_done.visible = isFinished;
    row.m_btn_go.visible = !isFinished;
  }

  private goTo({ clickTarget, clickParam }: PassTaskRow): void {
    // Testing the text instead of the value lets a parameter of 0 through; null, undefined and an
    // empty string become undefined.
    if (clickTarget) openTarget(clickTarget, String(clickParam ?? '') ? clickParam : undefined);
  }

  private get11821(activity: AnswerOf<11821>): void {
    const { m_points: bar, m_txt_points } = this.view;
    // Must be stored before the boxes are redrawn, since drawBox() reads the states from it.
    this.activity = activity;
    bar.max = MOST_POINTS;
    // A negative count is drawn as an empty bar.
    bar.value = Math.max(0, Number(activity.scexp_day));
    m_txt_points.text = `${activity.scexp_day}/${MOST_POINTS}`;
    this.boxes.show();
  }

  private drawBox(number: number, box: ShownBy<typeof BOX>): void {
    // A box without a state gives NaN, which equals no state, so it is drawn closed and without a
    // red dot.
    const state = Number(this.activity.data?.[number]);
    box.m_caption.text = LocalConfig.zhanling_huoyue[number]?.name ?? '';
    // The marker lights up once activity passes the end of the box before. With 45 points boxes 1
    // to 3 are lit (over 0, 20 and 40) and box 4 (over 60) is not; exactly 40 leaves box 3 dark.
    box.m_marker.visible = POINTS_PER_BOX * (number - 1) < this.activity.scexp_day;
    box.m_state.selectedPage = state === BoxState.CLAIMED ? 'open' : 'closed';
    ItemCells.addredPoint(box, state === BoxState.CLAIMABLE, 64, 0);
  }

  private tapBox(number: number): void {
    playUISound('CLICK_GOODS_EFFECT');
    const row = LocalConfig.zhanling_huoyue[number];
    // Only a claimable box sends a claim; a tap on any other explains its contents.
    if (Number(this.activity.data?.[number]) === BoxState.CLAIMABLE) {
      GameService.myDetail.reqZLHuoyueInfo(number);
    } else if (row) {
      // The server time is brought from milliseconds to seconds to compare with the card's end
      // time. Without a card the comparison is with NaN and false, so the plain reward is
      // explained.
      const hasCard = Number(GameService.myDetail.yueKaInfo?.putong) > Math.floor(GameService.getServerTime() / 1000);
      const [plain, withCard] = projUtils.JudgeTas() ? [row.goods3_id, row.goods4_id] : [row.goods_id, row.goods2_id];
      explain({ entry: hasCard ? withCard : plain, num: 1 });
    }
  }
}
