/** TODO(city): the panel of the main task. */
export class ZhuxianPanel {
  static TASK_STATE = false;
}
