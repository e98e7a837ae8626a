import type { Cell } from '@/config/archive/cells';
import type { StoryTaskRow } from '@/config/tables/MapStoryConfig';

/** The main task and the branch tasks of one layer. */
export class StoryTasks {
  private _id_task_branch_cur: Cell[] = [];

  constructor(
    private _id_task_main: Cell,
    private _id_task_branch_waiting: readonly Cell[],
    private readonly rowOf: (id: Cell) => StoryTaskRow | undefined,
    private readonly isDone: (story: Cell) => boolean,
  ) {}

  /** The main task, which is empty after the last of its chain, and the branch tasks in progress. */
  get current(): Cell[] {
    return [this._id_task_main, ...this._id_task_branch_cur];
  }

  advance(): void {
    const { rowOf, isDone } = this;
    // A finished task also skips those before it, even if the player has left them open.
    const visited = new Set<StoryTaskRow>();
    for (let row = rowOf(this._id_task_main); row && !visited.has(row); row = rowOf(row.next)) {
      visited.add(row);
      if (isDone(row.arg)) this._id_task_main = row.next;
    }
    const isOpen = (id: Cell) => {
      const row = rowOf(id);
      return !!row && !isDone(row.arg);
    };
    const waiting = this._id_task_branch_waiting.filter(isOpen);
    const started = waiting.filter((id) => isDone(rowOf(id)!.start)).reverse();
    this._id_task_branch_cur = [...this._id_task_branch_cur.filter(isOpen), ...started];
    this._id_task_branch_waiting = waiting.filter((id) => !started.includes(id));
  }
}
