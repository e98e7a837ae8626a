const BAR_GAP = 16;
const run = (first: number, heights: readonly number[]) => heights.map((height, i) => [first + i, height] as const);

/** How tall the skeletons stand, by style. */
// biome-ignore format: tables
const HEIGHTS: readonly (readonly [style: number, height: number])[] = [
  ...run(21000, Array(9).fill(72)),
  ...run(40000, Array(9).fill(160)),
  ...run(50101, [108, 84, 98, 92, 104, 144, 88, 104, 106, 94, 172, 106, 118, 108, 118]),
  ...run(50116, [116, 96, 108, 138, 186, 154, 154, 194, 142, 158, 208, 198, 216, 198, 244]),
  ...[1, 2, 3, 5, 7, 9, 10, 12, 13, 15, 18, 20, 23, 25, 28, 30, 32, 38, 40].map((id) => [70000 + id, 178] as const),
  [70035, 208],
  ...[95001, 95011, 95012, 95013].map((id) => [id, 158] as const),
  [20001, 116],
  ...run(61001, [112, 120, 120]),
];

/**
 * Actors and effects by style or id:
 *   st_<id>             milliseconds of one pass through the frames
 *   st_x_<id>, st_y_<id>  drawing offsets in pixels
 *   topy_<style>        height at which an actor carries its bars and bubbles, above its feet (negative)
 * What isn't here takes the client's own values.
 */
export default {
  st_1000: 800,
  ...Object.fromEntries(HEIGHTS.map(([style, height]) => [`topy_${style}`, -height - BAR_GAP])),
};
