/** TODO(story): the trigger objects of the newcomer maps. */
export class StoryItemStore {
  static readonly I = new StoryItemStore();

  resetView(): void {}

  checkFight(): void {}

  checkNear(_x: number, _y: number): void {}
}
