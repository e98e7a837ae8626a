/*
 * Lists the tasks of a mode's pass beneath a card with the player's level, and turns taps on a row
 * into a claim, a jump to where the task is done, or the offer of the golden track. Two replies
 * feed it: the pass state fills the card and shows the rows again, while the task list is sorted
 * and replaces them. Each row is drawn from the task, its table row and the golden flag of the
 * state, so what it offers depends on both replies.
 */
import { moduleLoader, openTarget } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { ItemCells } from '@/core/widgets/ItemCells';
import { giftItems } from '@/ui/pass/passRewards';
import { BoundList } from '@/ui/widgets/BoundList';
import { CommonNewItemList } from '@/ui/widgets/CommonNewItemList';
import type { ShownBy } from '@/ui/windows/createView';
import { LazyPage } from '@/ui/windows/LazyPage';
import { emptyLevel, showLevel } from './levelCard';
import { closePass, looksOf, type ModePass, type PassLooks, registryOf } from './ModePass';
import type { PassTask, PassTasks } from './passMessages';

type TaskView = ShownBy<PassLooks['task']>;

const DONE = 1;
const CLAIMED = 2;
/** A task that leads to the boss event of the crimson abyss closes the pass, in whatever mode. */
const CLOSING = 'xhmt';

/** What raises a mode's pass. */
export class TaskPage extends LazyPage<ShownBy<PassLooks['tasks']>> {
  private rows!: BoundList<PassTask, TaskView>;

  constructor(private readonly pass: ModePass) {
    super(looksOf(pass.pack).tasks);
  }

  protected initComp(view: ShownBy<PassLooks['tasks']>): void {
    const { pass } = this;
    view.m_top.m_bg.url = this.skin(pass.folder, 'dengji_x.png');
    view.m_bg.url = this.skin(pass.folder, 'a.png');
    this.rows = new BoundList(view.m_tasks, looksOf(pass.pack).task, this, {
      draw: this.drawTask,
      taps: {
        m_btn_go: this.goTo,
        m_btn_claim: ({ id }) => pass.messages.claimTask(Number(id)),
        m_btn_unlock: () => registryOf(pass).showZhanlingBuyWin(),
      },
    });
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, view, pass } = this;
    const { messages, rules } = pass;
    eL.addClick(view.m_top.m_btn_help, () => moduleLoader().showExplaint1(rules.tasks));
    // Both listeners are in place before anything is asked, so no answer can arrive unheard.
    eL.addServicCommand(messages.state, this.refresh, GameService.party);
    eL.addServicCommand(messages.tasks, this.showTasks as () => void, GameService.party);
    const ask = () => {
      messages.ask();
      messages.askTasks();
    };
    ask();
  }

  override setData(): void {
    emptyLevel(this.view.m_top);
  }

  override destroy(): void {
    moduleLoader().hideExplaint1();
    super.destroy();
  }

  private get isGolden(): boolean {
    return this.pass.state()?.isGolden ?? false;
  }

  /**
   * Without a state the track counts as not golden, so golden tasks are locked. A task missing
   * from the table is not locked.
   */
  private isLocked({ id }: PassTask): boolean {
    return !this.isGolden && Number(this.pass.tables().get_task_by_id(id)?.gj_open) === 1;
  }

  private refresh(): void {
    const state = this.pass.state();
    if (!state) return;
    const { level, exp } = state;
    // The array counts from 0, so with levels numbered from 1 index 7 holds level 8: the row whose
    // experience leads out of level 7. Past the top level there is no row, and the card uses its
    // usual maximum.
    showLevel(this.view.m_top, level, exp, this.pass.tables().get_hd_dengji_arr()[level]);
    this.rows.show();
  }

  /** What can be claimed comes first, what is claimed last. */
  private showTasks({ list }: PassTasks): void {
    if (!list) return;
    // A finished task that is locked ranks with the unfinished ones. States 0, 2, 1 with nothing
    // locked come out as 1, 0, 2; equal ranks keep their order because the sort is stable.
    const rank = (task: PassTask) => {
      const state = Number(task.state);
      return state === CLAIMED ? 2 : state === DONE && !this.isLocked(task) ? 0 : 1;
    };
    this.rows.show(Object.values(list).sort((a, b) => rank(a) - rank(b)));
  }

  private drawTask(task: PassTask, row: TaskView): void {
    const { pass } = this;
    const wanted = pass.tables().get_task_by_id(task.id);
    const state = Number(task.state);
    const isLocked = this.isLocked(task);
    row.m_btn_go.visible = !!wanted && state === 0;
    row.m_btn_unlock.visible = !!wanted && state === DONE && isLocked;
    row.m_btn_claim.visible = !!wanted && state === DONE && !isLocked;
    row.m_btn_claim.leadsOn = true;
    row.m_tick.visible = row.m_done.visible = !!wanted && state === CLAIMED;
    ItemCells.addredPoint(row, !!wanted && state === DONE);
    row.m_text.text = wanted?.text ?? '';
    row.m_bg.url = this.skin(pass.folder, Number(wanted?.gj_open) === 1 ? 'lanmu_x1.png' : 'lanmu_x.png');
    CommonNewItemList.of(row.m_rewards).setArray(giftItems(wanted?.reward));
    // From DONE on the full need is shown whatever the counter says: with a need of 3, a done task
    // reads 3/3, an open one with jindu 1 reads 1/3.
    const count = state >= DONE ? wanted?.need : task.jindu;
    row.m_progress.text = wanted ? gettext('已完成[color=#b75a49]({0}/{1}次)[/color]', [count, wanted.need]) : '';
  }

  private goTo({ id }: PassTask): void {
    const { clickTarget = '', clickParam = '' } = this.pass.tables().get_task_by_id(id) ?? {};
    // This test comes first, so a target that equals the pass's own closing one returns to the
    // mode instead of opening it anew.
    if (clickTarget === CLOSING || clickTarget === this.pass.closing) closePass(this.pass);
    else if (clickTarget) openTarget(clickTarget, clickParam === '' ? undefined : clickParam);
  }
}
