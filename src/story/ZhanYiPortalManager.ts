import type { Rectangle } from 'pixi.js';

/** TODO(story): the portals and events of the campaign maps. */
export class ZhanYiPortalManager {
  initChangeScene(): void {}

  reset(): void {}

  delayRemoveAutoOpen(): void {}

  onRectChange(_view: Rectangle): void {}
}
