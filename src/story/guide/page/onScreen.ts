/*
 * Measures display objects in stage coordinates, tests whether one lies inside another, and taps
 * them by code. `tapOn` uses `boxOf` to place its tap at the middle of the target.
 */
import type { Container } from 'pixi.js';
import { clock } from '@/engine/clock';
import { Ev } from '@/engine/events';
import type { TouchInfo } from '@/engine/stage';
import type { UIObject } from '@/engine/ui';
import type { Box } from './highlightRules';

/** An object's rectangle in stage coordinates. */
export function boxOf(object: UIObject): Box {
  const from = object.localToRoot(0, 0);
  const to = object.localToRoot(object.width, object.height);
  // Two opposite corners may arrive swapped when the object is mirrored: x from 300 to 200 gives x
  // 200 and width 100.
  return {
    x: Math.min(from.x, to.x),
    y: Math.min(from.y, to.y),
    width: Math.abs(to.x - from.x),
    height: Math.abs(to.y - from.y),
  };
}

export function isWithin(object: Container | null, ancestor: Container): boolean {
  // An object counts as within itself, and null is within nothing.
  for (let node = object; node; node = node.parent) if (node === ancestor) return true;
  return false;
}

/** Taps an object on the player's behalf; the tap bubbles like a real one. */
export function tapOn(target: UIObject): void {
  if (target.disposed) return;
  const { x, y, width, height } = boxOf(target);
  let stopped = false;
  const tap: TouchInfo = {
    type: Ev.TAP,
    touchId: 0,
    stageX: x + width / 2,
    stageY: y + height / 2,
    target,
    currentTarget: target,
    time: clock.now,
    // Takes effect after the current node: its remaining listeners still run, but no parent hears
    // the tap.
    stopPropagation: () => (stopped = true),
  };
  for (let node: Container | null = target; node && !stopped; node = node.parent) {
    tap.currentTarget = node;
    node.emit(Ev.TAP as string, tap);
  }
}
