import type { Effect } from '#content/art/effect';
import { at } from '#content/art/light';
import { RAMPS, type Ramp } from '#content/art/palette';
import { type Drawing, draw } from '#content/art/svg';

/** The light of each element, the plain blow first. */
export const TONES: readonly Ramp[] = [
  ['#ffffff', '#ffe9b8', '#f0a850', '#5a3010'],
  ['#fff8d0', '#ffb03a', '#f0401a', '#5a0c08'],
  ['#f4fdff', '#86d8ff', '#2a84f0', '#0a2a6b'],
  ['#ffffff', '#fff07a', '#9a7aff', '#2a1a6a'],
  ['#f6fffc', '#9affdc', '#2cc8a8', '#06483e'],
  ['#fff0cc', '#e8b468', '#a8682c', '#40220c'],
  ['#f6ffe0', '#a8f56a', '#30b04a', '#0a4020'],
  RAMPS.gold,
  ['#f8e8ff', '#c880ff', '#7028d0', '#16062e'],
];

/** How far a drawing reaches to each side of its origin, above it and below it. */
export type Reach = readonly [side: number, up: number, down: number];
/** Draws one frame around (0, 0). */
export type Paint = (d: Drawing, t: number) => string;

function drawn(
  count: number,
  loops: boolean,
  [side, up, down]: Reach,
  paint: Paint,
  [x, y]: readonly [number, number],
) {
  // A single play neither begins nor ends with an empty frame.
  const time = (i: number) => (loops ? i / count : (i + 0.6) / (count + 0.2));
  return {
    size: [2 * side, up + down],
    center: [x, y + (down - up) / 2],
    frames: Array.from({ length: count }, (_, i) =>
      draw(2 * side, up + down, (d) => d.add(at(side, up, paint(d, time(i))))),
    ),
  } satisfies Effect;
}

/** For skill and buff sprites, which are centred on their position. */
export const sprite = (count: number, reach: Reach, paint: Paint, loops = false): Effect => ({
  ...drawn(count, loops, reach, paint, [reach[0], (reach[1] + reach[2]) / 2]),
  avatar: true,
});

export const loopSprite = (count: number, reach: Reach, paint: Paint): Effect => sprite(count, reach, paint, true);

/** For the effect player: the drawing's origin lies at `origin` from the position at which it is played. */
export const played = (
  origin: readonly [number, number],
  count: number,
  reach: Reach,
  paint: Paint,
  loops = false,
): Effect => drawn(count, loops, reach, paint, origin);
