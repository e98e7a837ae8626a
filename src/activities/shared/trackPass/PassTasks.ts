/*
 * Lists the tasks that raise a pass, with the player's progress on each and the time that the pass
 * has left. `list` sets the pass and opens the window; `initEvent` then subscribes to the pass's
 * command and asks for its state. Each answer runs `refresh`, which updates the level, restarts
 * the countdown and redraws the rows from the same record.
 */
import { toInt } from '@/config/archive/cells';
import { App } from '@/core/App';
import { moduleLoader, openTarget } from '@/core/openModule';
import { gettext } from '@/core/text/GetTextUtil';
import { LeaveTimeTextSecond } from '@/core/time/LeaveTimeTextSecond';
import type { UIComponent, UIList, UILoader, UIObject, UIText, ViewClass } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import { playUISound } from '@/ui/widgets/uiSound';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import type { TrackPass } from '../backendMessages';
import { RewardCells } from '../RewardCells';
import { type PassProfile, type PassTaskRow, type ProgressView, showProgress, timeLeft } from './passProfile';

export type TasksView = UIComponent &
  ProgressView & {
    m_panel: UILoader;
    m_title: UIText;
    m_time: UIText;
    m_tasks: UIList;
    m_btn_help: UIObject;
    m_btn_close: UIObject;
    m_mask: UIObject;
  };

export type TaskView = UIComponent & {
  m_ground: UILoader;
  m_text: UIText;
  m_status: UIText;
  m_reward: UIList;
  m_btn_go: UIObject;
  m_done: UIObject;
};

/** A name of its own, because the countdown of the page behind goes on when this window closes. */
const COUNTDOWN = 'TIME_PASS_TASKS';
const OWN_WINDOW = 'residentActive';

/**
 * The record keeps progress by type and then by `rwid`. The type is compared as a number because
 * object keys are strings while a cell may be either. Without a match the key becomes NaN, which
 * finds nothing, so the result is undefined instead of an error.
 */
const progressOf = ({ task }: TrackPass, { type, rwid }: PassTaskRow): number | undefined => {
  const kind = Object.keys(task ?? {}).find((key) => toInt(key) === toInt(type));
  return task?.[Number(kind)]?.[toInt(rwid)];
};

/** What raises a pass, and how far the player has come. */
export class PassTasks extends PopUpWin<TasksView> {
  private pass!: PassProfile;
  private countdown: LeaveTimeTextSecond | undefined;
  private readonly tasks: BoundList<PassTaskRow, TaskView>;

  constructor(looks: { tasks: ViewClass<TasksView>; task: ViewClass<TaskView> }) {
    super(looks.tasks, App.FUI_LAYER_ALERT);
    const { m_tasks, m_btn_close, m_mask } = this._viewComp;
    this.tasks = new BoundList(m_tasks, looks.task, this, { draw: this.drawTask, taps: { m_btn_go: this.go } });
    this.closeBy(m_btn_close, m_mask);
  }

  /**
   * The pass has to be stored before `open`, because `initEvent` and the drawing of the rows take
   * it from the field.
   */
  list(pass: PassProfile): void {
    this.pass = pass;
    this._viewComp.m_panel.url = pass.pictures.tasks;
    this._viewComp.m_title.text = pass.tasksTitle;
    this._viewComp.m_btn_help.visible = pass.rules > 0;
    this.open();
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, pass } = this;
    eL.addClick(this._viewComp.m_btn_help, () => moduleLoader().showExplaint1(this.pass.rules));
    eL.addServicCommand(pass.command, this.refresh as () => void, pass.service());
    // The countdown is looked up when the window stops, since it doesn't exist until the first
    // answer has come.
    eL.atStop(() => this.countdown?.stop());
    pass.ask();
  }

  private refresh(): void {
    const { pass, _viewComp: view } = this;
    const record = pass.record();
    if (!record) return;
    showProgress(view, pass, record);
    view.m_time.text = timeLeft(pass);
    // One countdown serves every opening of the window. It starts out with 0, and the end and the
    // text before it are set on each refresh, as the pass may be another one by then.
    this.countdown ??= new LeaveTimeTextSecond(view.m_time, COUNTDOWN, 0);
    this.countdown.closeStamp = pass.end();
    this.countdown.set_font(pass.countdown);
    this.countdown.start();
    this.tasks.show(pass.tasks);
  }

  private drawTask(task: PassTaskRow, row: TaskView): void {
    const { pass } = this;
    const progress = progressOf(pass.record()!, task);
    // Progress of 0 is drawn like any other; only a task that the record doesn't have is reported
    // and left undrawn.
    if (progress === undefined) {
      console.error('前后端通用战令任务数据不正常！', task.type, task.rwid);
      return;
    }
    const isDone = toInt(progress) >= toInt(task.need);
    row.m_ground.url = pass.pictures.task;
    row.m_text.text = task.text;
    // A finished task shows its goal twice, so 7 of 5 reads 5/5 rather than 7/5.
    row.m_status.text = isDone
      ? gettext('[color=#00FF00]{0}({1}/{2})[/color]', [gettext('已完成'), task.need, task.need])
      : gettext('[color=#FF0000]{0}({1}/{2})[/color]', [gettext('未完成'), progress, task.need]);
    row.m_done.visible = isDone;
    row.m_btn_go.visible = !isDone && !!task.clickTarget;
    // Rewards are entries of item and count: token 100 with a reward of 20 becomes "100;20".
    RewardCells.of(row.m_reward).setArray([`${pass.token};${task.reward}`]);
  }

  private go({ clickTarget, clickParam }: PassTaskRow): void {
    playUISound('CLICK_GOODS_EFFECT');
    // The pass itself lies in that window.
    if (clickTarget === OWN_WINDOW) this.close();
    openTarget(clickTarget, clickParam || 0);
  }
}
