/** TODO(modes): the pass of the boss-summon events; it has no task table yet. */
export class XingHongZhanlingData {
  static readonly I = new XingHongZhanlingData();

  /** `gj_open` is 1 for a task of the premium pass. */
  get_task_by_id(_id: number): { gj_open: number } | undefined {
    return undefined;
  }
}
