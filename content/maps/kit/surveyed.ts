import type { Glade, Plan } from './plan';
import type { Point } from './shapes';

/** Plans of the maps whose stories name their places; those stand in the tables of the stories, in cells. */

const CELL = 8;

function survey(
  [columns, rows]: Point,
  road: readonly Point[],
  paths: readonly (readonly Point[])[],
  glades: readonly (readonly [...Point, rx: number, ry: number])[],
  { river, kept = [] }: { river?: number; kept?: readonly Point[] },
): Plan {
  const inPixels = ([x, y]: Point): Point => [(x + 0.5) * CELL, (y + 0.5) * CELL];
  return {
    width: columns * CELL,
    height: rows * CELL,
    seed: 1,
    road: road.map(inPixels),
    paths: paths.map((path) => path.map(inPixels)),
    glades: glades.map(([x, y, rx, ry]): Glade => ({ x: x * CELL, y: y * CELL, rx: rx * CELL, ry: ry * CELL })),
    kept: kept.map(inPixels),
    ...(river && { river: river * CELL }),
  };
}

/** From a camp over a stream to the way out. */
// biome-ignore format: a line for each way
export const VALLEY = survey(
  [536, 192],
  [[55, 99], [90, 78], [122, 78], [148, 94], [192, 122], [222, 136], [272, 141], [328, 120], [398, 104], [444, 79], [482, 60]],
  [
    [[58, 96], [82, 136], [134, 158]],
    [[404, 106], [418, 146], [456, 160]],
    [[178, 100], [208, 62], [236, 50], [294, 52], [344, 64], [384, 96]],
  ],
  [[75, 98, 30, 27], [168, 95, 48, 35], [275, 140, 47, 28], [293, 52, 43, 26], [406, 94, 66, 46], [476, 62, 22, 17],
    [136, 156, 38, 17], [456, 158, 32, 16], [170, 141, 28, 18]],
  { river: 370, kept: [[144, 66], [414, 72], [104, 80], [124, 80], [184, 124], [276, 140], [314, 40], [328, 120], [410, 50], [420, 112]] },
);

/** Round a plain with two ways through it, and on to the seat of whoever rules there. */
// biome-ignore format: a line for each way
export const SEAT = survey(
  [504, 192],
  [[54, 125], [92, 142], [122, 140], [138, 120], [168, 110], [198, 104], [218, 92], [236, 80], [264, 88], [290, 86], [336, 82],
    [362, 94], [398, 112]],
  [[[54, 125], [92, 86], [128, 72], [172, 58], [208, 60], [236, 80]]],
  [[74, 122, 28, 28], [212, 100, 88, 56], [340, 82, 32, 25], [396, 100, 52, 40], [99, 106, 24, 20]],
  {
    kept: [
      [92, 114], [60, 116], [66, 132], [190, 54], [96, 88], [156, 56], [260, 84], [124, 72], [154, 110], [207, 135], [228, 58], [280, 90],
      [326, 80], [342, 72], [340, 96], [312, 88], [410, 108],
    ],
  },
);
