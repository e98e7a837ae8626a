import type { AnswerOf } from '@/core/net/messages';
import { keepReplies } from '@/core/services/shared';

/** TODO(modes): the pass of the fog island; it has no task table yet. */
export class MiWuZhanlingData {
  static readonly I = new MiWuZhanlingData();
  private state: AnswerOf<13120> | null = null;

  set_13120_data(state: AnswerOf<13120>): void {
    this.state = state;
  }

  get_13120_data(): AnswerOf<13120> | null {
    return this.state;
  }

  /** `gj_open` is 1 for a task of the premium pass. */
  get_task_by_id(_id: number): { gj_open: number } | undefined {
    return undefined;
  }
}

keepReplies({ 13120: (state) => MiWuZhanlingData.I.set_13120_data(state) });
