/*
 * Shows the task list of a festival box, with progress, claim buttons and a countdown to midnight.
 * One panel serves two boxes: a Box value supplies the UI package, the requests and the table in
 * which they differ, and the two exported classes just pick one. On opening, the panel follows the
 * box's command, and each answer is sorted by inOrder and handed to the bound list. Taps send a
 * claim or open a target and leave the rows alone, which change when the list is next drawn.
 */
import { BgActivityData } from '@/activities/shared/BgActivityData';
import { RewardCells } from '@/activities/shared/RewardCells';
import type { BoxTasks } from '@/activities/shared/residentMessages';
import { type Cell, toInt, toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { BoxTaskRow } from '@/config/tables/huodongRows';
import { openTarget } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { StringUtil } from '@/core/text/StringUtil';
import { projUtils } from '@/core/util/projUtils';
import { ItemCells } from '@/core/widgets/ItemCells';
import type { ViewClass } from '@/engine/ui';
import { view } from '@/engine/ui/view';
import type { cacheCDN } from '@/res/loaders/cacheCDN';
import { giftItems } from '@/ui/pass/passRewards';
import { BoundList } from '@/ui/widgets/BoundList';
import { reachFrame } from '@/ui/widgets/reachBottom';
import type { ShownBy } from '@/ui/windows/createView';
import { BoxPanel } from '../BoxPanel';

/**
 * What differs between the boxes. The command must be the one that answers ask, because the panel
 * draws from it.
 */
interface Box {
  pack: 'huanghunbaoxiang' | 'yuandanhuodong';
  command: 12544 | 13038;
  ask(): void;
  claim(id: number): void;
  rowOf(id: Cell): BoxTaskRow | undefined;
}

const CLASSIC: Box = {
  pack: 'huanghunbaoxiang',
  command: 12544,
  ask: () => GameService.xshd.req12544(),
  claim: (id) => GameService.xshd.req12545(id),
  rowOf: (id) => LocalConfig.huodongInfo.getRedBoxTaskById(id),
};

const NEW_YEAR: Box = {
  pack: 'yuandanhuodong',
  command: 13038,
  ask: () => GameService.xshd.req13038(),
  claim: (id) => GameService.xshd.req13039(id),
  rowOf: (id) => BgActivityData.I.get_ht_ydhd_rw_ById(id),
};

/**
 * The classic package supplies the types for both boxes. The constructor and initComp cast the
 * other package's views to them, so a child renamed in one package isn't caught by the compiler.
 */
const LOOK = view('huanghunbaoxiang', 'lanmu3');
type Look = ShownBy<typeof LOOK>;
const ROW = view('huanghunbaoxiang', 'step');
type Row = ShownBy<typeof ROW>;

type Task = BoxTasks['list'][string];

const [UNDER_WAY, DUE, CLAIMED] = [0, 1, 2];
const DAILY = 1;
const SECOND = 1000;

/** What can be claimed comes first and what is claimed last; any other state isn't shown. */
export function inOrder(tasks: readonly Task[], rowOf: Box['rowOf']): Task[] {
  // A task without a row, or with an unreadable type, counts as kind 0 and so stands before the
  // daily ones of its state.
  const type = ({ id }: Task) => toInt(rowOf(id)?.type) || 0;
  return [DUE, UNDER_WAY, CLAIMED].flatMap((state) =>
    tasks
      .filter(({ status }) => Number(status) === state)
      .sort((a, b) => type(a) - type(b) || Number(a.id) - Number(b.id)),
  );
}

/** The tasks of a festival box. */
class TaskPanel extends BoxPanel<Look> {
  private tasks!: BoundList<Task, Row>;
  /** When daily tasks start over. */
  private midnight = 0;

  constructor(
    art: cacheCDN,
    private readonly box: Box,
  ) {
    // Reads the parameter, since this.box can't be used before super has returned.
    super(view(box.pack, 'lanmu3') as ViewClass<Look>, art);
  }

  protected initComp(page: Look): void {
    page.m_bg.url = this.art.markUrl('cj_7.png');
    reachFrame(page.m_tasks);
    this.tasks = new BoundList(page.m_tasks, view(this.box.pack, 'step') as ViewClass<Row>, this, {
      draw: this.drawTask,
      taps: {
        m_btn_go: this.go,
        m_btn_claim: ({ id }) => this.box.claim(id),
        m_done: () => projUtils.showTip(gettext('已领取')),
      },
    });
  }

  override initEvent(): void {
    super.initEvent();
    const { box, view: page } = this;
    page.m_reset.text = '';
    // Hour 24 rolls over to the start of the next day in local time: opened at 22:15, the
    // countdown begins at 6,300 seconds.
    this.midnight = new Date(GameService.getServerTime()).setHours(24, 0, 0, 0);
    this.eL.every(SECOND, this.countDown);
    this.follow(GameService.xshd, box.command, this.redraw, box.ask);
  }

  private redraw(reply: BoxTasks | undefined): void {
    // Without an answer the rows stay as they are; an answer without a list empties them.
    if (!reply) return;
    this.tasks.show(inOrder(Object.values(reply.list ?? {}), this.box.rowOf));
  }

  private countDown(): void {
    // Rounded down, so the last fraction of a second counts as 0 and ends the countdown. It starts
    // again when initEvent next runs.
    const left = Math.floor((this.midnight - GameService.getServerTime()) / SECOND);
    if (left > 0) {
      this.view.m_reset.text = gettext('任务重置时间：{0}', StringUtil.SecondToTime(left));
      return;
    }
    console.log('已经过了午夜！');
    this.view.m_reset.text = '';
    this.eL.cancel(this.countDown);
  }

  private drawTask({ id, status, jindu }: Task, row: Row): void {
    const task = this.box.rowOf(id);
    row.m_ground.url = this.art.markUrl('ch_6.png');
    // Rows are reused, so the children are shown again here before the lines below hide single
    // buttons. A task missing from the table leaves just the ground.
    for (const child of row.children) if (child !== row.m_ground) child.visible = !!task;
    if (!task) return;
    const target = Number(toParts(task.value)[1]) || 0;
    // Capped at the target: 45 kills of 30 show as 30/30.
    const progress = Math.min(Number(jindu) || 0, target);
    const label = gettext(Number(task.type) === DAILY ? '每日' : '唯一');
    row.m_name.text = gettext('{0}（{1}）', [task.name, label]);
    row.m_progress.max = target;
    row.m_progress.value = progress;
    row.m_progress.m_title.text = '';
    row.m_count.text = `${progress}/${target}`;
    // Hidden as well when the task names no target, since go would then do nothing.
    row.m_btn_go.visible = Number(status) === UNDER_WAY && !!task.chicktarget;
    row.m_btn_claim.visible = Number(status) === DUE;
    row.m_btn_claim.leadsOn = true;
    ItemCells.addredPoint(row.m_btn_claim, Number(status) === DUE);
    row.m_done.visible = Number(status) === CLAIMED;
    RewardCells.of(row.m_rewards).setArray(giftItems(task.gifts));
  }

  private go({ id }: Task): void {
    const [key = '', parameter = ''] = toParts(this.box.rowOf(id)?.chicktarget);
    if (key) openTarget(key, parameter);
  }
}

export class HuoDongBoxTask_Sub extends TaskPanel {
  constructor(art: cacheCDN) {
    super(art, CLASSIC);
  }
}

export class HuoDongBox_TaskSub extends TaskPanel {
  constructor(art: cacheCDN) {
    super(art, NEW_YEAR);
  }
}
