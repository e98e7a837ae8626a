import { BaseObject } from '@cocos/dragonbones-js';
import { CanvasTextMetrics, GlobalResourceRegistry } from 'pixi.js';
import { vi } from 'vitest';

/** What is imported from now on is loaded anew, and knows nothing of the client before it. */
export function freshModules(): void {
  vi.resetModules();
  // The drawing package stays, and would keep that client in memory by its texts and masks.
  GlobalResourceRegistry.release();
  Reflect.get(CanvasTextMetrics, '_measurementCache').clear();
  // The runtime of the skeletons would hand out parts of that client.
  BaseObject.clearPool();
}
