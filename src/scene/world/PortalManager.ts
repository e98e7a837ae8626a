import type { Rectangle } from 'pixi.js';

/** TODO(scene): the bodies follow. */
export class PortalManager {
  static portalDoor_End(): boolean {
    return false;
  }

  static portalDoor_Begin(): boolean {
    return false;
  }

  reset(): void {}

  initChangeScene(): void {}

  onRectChange(_view: Rectangle): void {}

  judgePortal(_force = false): boolean {
    return true;
  }

  delayRemoveAutoOpen(): void {}
}
