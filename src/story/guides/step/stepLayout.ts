import type { PointData } from 'pixi.js';
import type { Box, Size } from '../onScreen';

/** What a step's coordinates stay with on a screen that is larger than the design frame. */
export const ScaleMode = { middle: 0, topLeft: 1, bottomRight: 2, town: 3 } as const;
/** Where an arrow points. */
const ArrowKind = { down: 1, left: 2, up: 3, right: 4 } as const;

const DESIGN = { width: 1280, height: 720 };
/** By scale mode: the shares of the extra width and height that lie before a point. */
const SHARES: Readonly<Record<number, PointData | undefined>> = {
  [ScaleMode.topLeft]: { x: 0, y: 0 },
  [ScaleMode.bottomRight]: { x: 1, y: 1 },
  [ScaleMode.town]: { x: 0.59, y: 1 },
};
const MIDDLE = { x: 0.5, y: 0.5 };

export function onStage({ x, y }: PointData, scaleMode: number, screen: Size): PointData {
  const share = SHARES[scaleMode] ?? MIDDLE;
  return { x: x + share.x * (screen.width - DESIGN.width), y: y + share.y * (screen.height - DESIGN.height) };
}

type Hole = Record<'holeX' | 'holeY' | 'holeWid' | 'holeHeight' | 'scaleMode', number>;

/** Null when the step has no hole. */
export function holeOf(
  { holeX: x, holeY: y, holeWid: width, holeHeight: height, scaleMode }: Hole,
  screen: Size,
): Box | null {
  return width > 0 && height > 0 ? { ...onStage({ x, y }, scaleMode, screen), width, height } : null;
}

/** Degrees; null for a kind that shows no arrow. */
export const arrowAngle = (kind: number): number | null =>
  Object.values<number>(ArrowKind).includes(kind) ? 90 * (kind - ArrowKind.down) : null;
