import { box, gilded, ribbonShape } from './frames';
import type { Material } from './icons';
import { paintedShape } from './itemIcon';
import { at, halo, needle, scatter, turned } from './light';
import { INK, RAMPS } from './palette';
import { featureButton } from './signIcon';
import { type Art, circle, type Drawing, draw, g, path, rect } from './svg';

/** Pictures of the dungeon HUD and of the screens that end a run. */

const thing = (
  d: Drawing,
  shape: string,
  main: Material,
  x: number,
  y: number,
  size: number,
  trim: Material = 'gold',
) => paintedShape(d, shape, { main: RAMPS[main], trim: RAMPS[trim] }, x, y, size);

/** A round button face; it bleeds like those of the features. */
export const medallion = (shape: string, main: Material, ground: Material, size = 80): Art =>
  featureButton((d, x, y, side) => thing(d, shape, main, x, y, side), RAMPS[ground], size);

export const ring = (size: number, width: number, stroke: string): Art =>
  draw(size, size, (d) =>
    d.add(circle(size / 2, size / 2, (size - width) / 2, { fill: 'none', stroke, 'stroke-width': width })),
  );

export const disc = (size: number, fill: string, opacity: number): Art =>
  draw(size, size, (d) => d.add(circle(size / 2, size / 2, size / 2, { fill, opacity })));

/** A dark plate that fades towards the scene. */
export const fadingPlate = (w: number, h: number, opacity: number, edge = '#f4cf7c'): Art =>
  draw(w, h, (d) => {
    d.add(
      rect(0, 0, w, h, 0, {
        fill: d.linear(`0 ${INK.night} ${opacity}, .9 ${INK.night} ${opacity * 0.85}, 1 ${INK.night} 0`, 0),
      }),
    );
    d.add(rect(0, 0, w, 1.5, 0, { fill: d.linear(`0 ${edge} .8, 1 ${edge} 0`, 0) }));
  });

function beams(d: Drawing, tone: Material, r: number): string {
  const [light, bright] = RAMPS[tone];
  const fill = d.along(`0 ${light} .7, 1 ${bright} 0`, 0, 0, r, 0);
  return (
    halo(d, RAMPS[tone], r, r, 0.55) +
    scatter(20, 1, (_, i) => turned(i * 18, needle(0, r * (i % 2 ? 0.75 : 1), r * 0.05, fill)))
  );
}

export const radiance = (size: number, tone: Material): Art =>
  draw(size, size, (d) => d.add(at(size / 2, size / 2, beams(d, tone, size / 2))));

/** A painted thing in its own light. */
export const emblem = (shape: string, main: Material, light: Material, size: number, trim: Material = 'gold'): Art =>
  draw(size, size, (d) => {
    d.add(at(size / 2, size / 2, beams(d, light, size / 2)));
    d.add(g({ filter: d.shadow(0, 4, 5) }, thing(d, shape, main, size * 0.19, size * 0.19, size * 0.62, trim)));
  });

/** A winged crest over a ribbon, 640 × 190; the caption lies on the ribbon, around y 146. */
export const crest = (shape: string, main: Material, wings: Material, light: Material): Art =>
  draw(640, 190, (d) => {
    const wing = thing(d, 'feathered-wing', wings, 352, 6, 140, wings);
    d.add(at(320, 92, halo(d, RAMPS[light], 300, 92, 0.75)));
    d.add(
      g(
        { filter: d.shadow(0, 3, 4) },
        wing,
        g({ transform: 'translate(640 0) scale(-1 1)' }, wing),
        thing(d, shape, main, 258, 4, 124),
      ),
    );
    d.add(ribbonShape(d, 100, 116, 440));
  });

/** Where a floor lies, on a shield: 1 on top, 2 at the bottom, 3 between them. */
export const floorBadge = (place: 1 | 2 | 3): Art =>
  draw(96, 96, (d) => {
    const shield = 'M48 6L84 18V48C84 70 66 84 48 91C30 84 12 70 12 48V18z';
    d.add(path(shield, { fill: d.linear(`0 ${RAMPS.sapphire[2]}, 1 ${RAMPS.sapphire[3]}`) }), gilded(d, shield, 4));
    for (const [row, one] of [2, 3, 1].entries()) {
      const y = 66 - 18 * row;
      const isHere = one === place;
      d.add(
        path(`M48 ${y - 13}L72 ${y}L48 ${y + 13}L24 ${y}z`, {
          fill: isHere ? d.linear('0 #fffbdc, 1 #f4b83c') : RAMPS.sapphire[3],
          stroke: isHere ? '#35200b' : RAMPS.sapphire[1],
          'stroke-width': isHere ? 3 : 1.6,
        }),
      );
    }
  });

/** A band across the screen's middle, with gilded edges. */
export const titleBand = (w: number, h: number, color: string = INK.night): Art =>
  draw(w, h, (d) => {
    const fading = (tone: string, strength: number) =>
      d.linear(`0 ${tone} 0, .25 ${tone} ${strength}, .75 ${tone} ${strength}, 1 ${tone} 0`, 0);
    d.add(rect(0, 0, w, h, 0, { fill: fading(color, 0.88) }));
    for (const y of [0, h - 2]) d.add(rect(0, y, w, 2, 0, { fill: fading('#f4cf7c', 1) }));
  });

/** A tall card with a thing in its upper part. */
export const card = (shape: string, main: Material, ground: Material, w: number, h: number): Art =>
  draw(w, h, (d) => {
    const [, , middle, deep] = RAMPS[ground];
    const edge = box(4, 4, w - 8, h - 8, 14);
    const size = Math.min(w * 0.62, 130);
    const y = 26 + size / 2;
    d.add(path(edge, { fill: d.glow(`0 ${middle}, .55 ${deep}, 1 ${INK.night}`, w / 2, y, Math.max(w, 260) * 0.75) }));
    d.add(g({ filter: d.shadow(0, 4, 5) }, thing(d, shape, main, (w - size) / 2, 26, size)), gilded(d, edge, 3));
  });

export const vignette = (): Art =>
  draw(320, 180, (d) =>
    d.add(rect(0, 0, 320, 180, 0, { fill: d.radial(`.62 ${INK.night} 0, 1 ${INK.night} .45`, 0.5, 0.5, 0.72) })),
  );

/** The tail of a speech bubble, pointing down; its upper edge covers the bubble's outline. */
export const speechTail = (): Art =>
  draw(30, 26, (d) =>
    d.add(
      path('M3 0L7 22L27 0z', { fill: '#f2e2c0' }),
      path('M3 2L7 22L27 2', { stroke: '#8a6238', 'stroke-width': 2.5, 'stroke-linejoin': 'round', fill: 'none' }),
    ),
  );
