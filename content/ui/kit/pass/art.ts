/*
 * Draws the columns, emblems and signs of a reward ladder. The three column pictures start from
 * `bands`, which fills a clipped ground with a head and one stripe for each track, and then lay a
 * gilded frame over it. Row heights come from `RUNG` and `RUNG_HEAD`, the measures by which the
 * components are laid out too, so stripes and cells line up.
 */
import { box, gem, gilded } from '#content/art/frames';
import type { Material } from '#content/art/icons';
import { paintedShape } from '#content/art/itemIcon';
import { INK, RAMPS } from '#content/art/palette';
import { type Art, circle, type Drawing, draw, g, rect } from '#content/art/svg';
import { RUNG, RUNG_HEAD } from './ladder';

/** The pictures of a pass's ladder. Tones are those of the tracks, the free one first. */

export const TRACK_TONES: readonly Material[] = ['sapphire', 'amber', 'violet'];

export const raised = (d: Drawing, shape: string, tone: Material, x: number, y: number, size: number) =>
  paintedShape(d, shape, { main: RAMPS[tone], trim: RAMPS.gold }, x, y, size);

export const sign = (shape: string, tone: Material, size: number): Art =>
  draw(size, size, (d) => d.add(raised(d, shape, tone, 2, 2, size - 4)));

/** One band for each track, below a head for the level. */
export function bands(d: Drawing, tones: readonly Material[], strength: number): string {
  // At a height of 424 three tracks get (424 − 48) / 3 ≈ 125.3 pixels each and two get 188. The
  // bands are drawn 2 pixels shorter, which leaves a dark line between them.
  const height = (d.h - RUNG_HEAD) / tones.length;
  const band = (tone: Material, i: number) =>
    rect(0, RUNG_HEAD + i * height + 1, d.w, height - 2, 0, {
      fill: d.linear(`0 ${RAMPS[tone][3]} .92, 1 ${RAMPS[tone][2]} ${strength}`),
    });
  return g(
    { 'clip-path': d.clip(rect(1, 1, d.w - 2, d.h - 2, 8)) },
    rect(0, 0, d.w, d.h, 0, { fill: INK.deep, opacity: 0.92 }),
    rect(0, 0, d.w, RUNG_HEAD, 0, { fill: d.linear(`0 ${INK.light}, 1 ${INK.base}`) }),
    ...tones.map(band),
  );
}

export const column = (tones: readonly Material[]): Art =>
  draw(RUNG[0], RUNG[1], (d) => d.add(bands(d, tones, 0.3), gilded(d, box(1, 1, d.w - 2, d.h - 2, 8), 1.2, 0.5)));

export const grandColumn = (tones: readonly Material[]): Art =>
  draw(136, RUNG[1], (d) =>
    d.add(bands(d, tones, 0.85), gilded(d, box(3, 3, d.w - 6, d.h - 6, 8), 4), gem(d, 68, RUNG_HEAD, 7, RAMPS.ruby)),
  );

/** Lies behind the heads of the tracks. */
export const headColumn = (tones: readonly Material[]): Art =>
  draw(144, RUNG[1], (d) => {
    const height = (d.h - RUNG_HEAD) / tones.length;
    // Centred 0.4 down the band, nearer to the icon than the middle would be, and fading to
    // nothing at its rim.
    const light = (tone: Material, i: number) =>
      circle(72, RUNG_HEAD + (i + 0.4) * height, height * 0.42, {
        fill: d.radial(`0 ${RAMPS[tone][1]} .6, 1 ${RAMPS[tone][2]} 0`),
      });
    d.add(bands(d, tones, 0.9), ...tones.map(light), gilded(d, box(2, 2, d.w - 4, d.h - 4, 8), 3));
  });

export const medallion = (shape: string, tone: Material): Art =>
  draw(130, 130, (d) => {
    // Disc and ring share one outline: 65 ± 58 spans 7 to 123, and a box of 116 with corners of 58
    // is a circle.
    const [, bright, middle, deep] = RAMPS[tone];
    d.add(
      circle(65, 65, 58, { fill: d.radial(`0 ${bright}, .5 ${middle}, 1 ${deep}`) }),
      raised(d, shape, 'gold', 23, 23, 84),
      gilded(d, box(7, 7, 116, 116, 58), 5),
    );
  });
