import type { AnswerOf } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';

/** TODO(modes): the pass of the fog island; it has no task table yet. */
export class MiWuZhanlingData {
  static readonly I = new MiWuZhanlingData();

  get_13120_data(): AnswerOf<13120> | null {
    return GameService.party.data13120;
  }

  /** `gj_open` is 1 for a task of the premium pass. */
  get_task_by_id(_id: number): { gj_open: number } | undefined {
    return undefined;
  }
}
