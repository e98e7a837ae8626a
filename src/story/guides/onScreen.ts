/*
 * Measures interface objects in stage coordinates, taps them for the player, and darkens the
 * screen around one. The boxes from boxOf are snapshots, so measure again once an object moves or
 * the stage is resized.
 */
import type { Container, PointData } from 'pixi.js';
import { clock } from '@/engine/clock';
import { Ev } from '@/engine/events';
import { stage, type TouchInfo } from '@/engine/stage';
import type { UIObject } from '@/engine/ui';

export type Size = { width: number; height: number };
export type Box = PointData & Size;

type Dimmer = Record<'m_above' | 'm_below' | 'm_before' | 'm_after' | 'm_rim', UIObject>;

const HOLE_MARGIN = 6;

export const centreOf = ({ x, y, width, height }: Box): PointData => ({ x: x + width / 2, y: y + height / 2 });

export const contains = ({ x, y, width, height }: Box, point: PointData): boolean =>
  point.x >= x && point.x <= x + width && point.y >= y && point.y <= y + height;

export const stageBox = (): Box => ({ x: 0, y: 0, width: stage.stageWidth, height: stage.stageHeight });

/** An object's rectangle in stage coordinates. */
export function boxOf(object: UIObject): Box {
  // A mirrored object maps its far corner to the near side, as with from.x = 50 and to.x = 20; the
  // minimum and the absolute difference still give x = 20 and width 30.
  const from = object.localToRoot(0, 0);
  const to = object.localToRoot(object.width, object.height);
  return {
    x: Math.min(from.x, to.x),
    y: Math.min(from.y, to.y),
    width: Math.abs(to.x - from.x),
    height: Math.abs(to.y - from.y),
  };
}

export function isWithin(object: Container | null, ancestor: unknown): boolean {
  for (let node = object; node; node = node.parent) if (node === ancestor) return true;
  return false;
}

/** Taps an object on the player's behalf; the tap bubbles like a real one. */
export function tapAt(target: Container, { x, y }: PointData): void {
  let stopped = false;
  const tap: TouchInfo = {
    type: Ev.TAP,
    touchId: 0,
    stageX: x,
    stageY: y,
    target,
    currentTarget: target,
    time: clock.now,
    stopPropagation: () => (stopped = true),
  };
  // The parent is read after the listeners have run, so the tap ends at a node that one of them
  // has removed from its parent.
  for (let node: Container | null = target; node && !stopped; node = node.parent) {
    tap.currentTarget = node;
    node.emit(Ev.TAP as string, tap);
  }
}

export function tapOn(target: UIObject): void {
  if (!target.disposed) tapAt(target, centreOf(boxOf(target)));
}

/** Darkens the screen around the hole; all of it without one. */
export function dimAround({ m_above, m_below, m_before, m_after, m_rim }: Dimmer, hole: Box | null): void {
  const { stageWidth, stageHeight } = stage;
  const margin = hole ? HOLE_MARGIN : 0;
  const { x, y, width, height } = hole ?? { x: 0, y: 0, width: 0, height: 0 };
  // Without a hole all four edges are 0, so m_below alone covers the stage. A hole at 100, 50
  // sized 200 by 80 gives left 94, top 44, right 306 and bottom 136.
  const [left, top] = [Math.round(x - margin), Math.round(y - margin)];
  const [right, bottom] = [Math.round(x + width + margin), Math.round(y + height + margin)];
  span(m_above, 0, 0, stageWidth, top);
  span(m_below, 0, bottom, stageWidth, stageHeight);
  span(m_before, 0, top, left, bottom);
  span(m_after, right, top, stageWidth, bottom);
  span(m_rim, left, top, right, bottom);
}

function span(part: UIObject, left: number, top: number, right: number, bottom: number): void {
  // When the hole reaches an edge of the stage, the panel there would get no size or a negative
  // one, so it is hidden instead.
  part.visible = right > left && bottom > top;
  part.setXY(left, top);
  if (part.visible) part.setUISize(right - left, bottom - top);
}
