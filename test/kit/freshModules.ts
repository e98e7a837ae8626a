import { BaseObject } from '@cocos/dragonbones-js';
import { CanvasTextMetrics, GlobalResourceRegistry } from 'pixi.js';
import { vi } from 'vitest';

/** What is imported from now on is loaded anew, and knows nothing of the client before it. */
export function freshModules(): void {
  vi.resetModules();
  // The drawing package isn't loaded anew: its caches of texts and masks would keep the former client in memory.
  GlobalResourceRegistry.release();
  Reflect.get(CanvasTextMetrics, '_measurementCache').clear();
  // Its pool would hand out parts of the former client.
  BaseObject.clearPool();
  // Vitest 4 keeps every mock, and with it the former client. Only what runs through its list can empty it.
  const { forEach } = Set.prototype;
  Set.prototype.forEach = Set.prototype.clear;
  vi.clearAllMocks();
  Set.prototype.forEach = forEach;
  // By itself a process would first grow by gigabytes.
  globalThis.gc!();
}
