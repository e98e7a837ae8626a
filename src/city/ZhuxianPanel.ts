/** What NPCs ask about the main task. The hub's strip, `RenWuZhuXian`, has no task state and leaves it unset. */
export class ZhuxianPanel {
  static TASK_STATE = false;
}
