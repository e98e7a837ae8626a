/*
 * Paints two looping effects whose keys come from FX. Each paint function gets a frame time t that
 * starts at 0 and stays below 1, returns SVG markup around the origin, and leaves framing and
 * placement to played.
 */
import { at, glint, halo, pulse, rising, scaled, TURN, turned } from '#content/art/light';
import { RAMPS, type Ramp } from '#content/art/palette';
import { outline } from '#content/art/shapes';
import { type Drawing, path } from '#content/art/svg';
import { FX } from '#content/tables/kit/fx';
import { played } from './kit/sprite';

/** What players wear in the scene. */

const { aqua, gold } = RAMPS;

/**
 * At size 38 the 36-unit stroke shrinks to about 2.7; the fill covers its inner half, so about 1.3
 * shows as an outline.
 */
function shape(d: Drawing, name: string, [light, bright, middle, deep]: Ramp, size: number): string {
  const look = {
    fill: d.linear(`0 ${light}, .4 ${bright}, 1 ${middle}`),
    stroke: deep,
    'stroke-width': 36,
    'paint-order': 'stroke',
  };
  // The shift by -256 sits inside the scaling, so it counts in outline units and centres a
  // 512-unit shape on the origin.
  return scaled(size / 512, size / 512, at(-256, -256, path(outline(name), look)));
}

export default {
  /** A winged crown, above the bars. */
  [FX.title]: played(
    [55, -44],
    10,
    [60, 26, 26],
    (d, t) =>
      [
        halo(d, gold, 58, 24, 0.35 + 0.3 * pulse(t)),
        ...[-1, 1].map((side) =>
          scaled(side, 1, at(34, 0, turned(18 - 10 * pulse(t), shape(d, 'feathered-wing', gold, 40)))),
        ),
        shape(d, 'crown', gold, 38),
        glint(-18 + 36 * t, -8, 9, gold, pulse(t)),
      ].join(''),
    true,
  ),
  /** A fairy; it is shown at 0.4 of its size. */
  [FX.companion]: played(
    [0, 0],
    12,
    [80, 100, 100],
    (d, t) =>
      at(0, 10 * Math.sin(t * TURN), halo(d, aqua, 78, 78, 0.6), shape(d, 'fairy', aqua, 120)) +
      at(0, 90, rising(t, aqua, 8, 60, 150, 2)),
    true,
  ),
};
