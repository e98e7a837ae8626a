/*
 * Paints an item's design as a square picture. Sizes above 60 first get a round glow in the
 * quality's colours, and the motif then goes on top, inside a margin. The fields of the design
 * choose the motif: `form` leads to a likeness of a character or pet, `piece` to a street piece,
 * and the rest to a painted silhouette with an optional gold emblem.
 */
import type { IconDesign, Material } from './icons';
import { paintedShape } from './itemIcon';
import { likenessIcon } from './likenessIcon';
import { QUALITY, RAMPS, type Ramp } from './palette';
import { inlay } from './posters';
import { STREET_PIECES, type StreetPiece } from './street';
import { type Art, circle, draw } from './svg';

/** An item's icon, on a glow in the colour of its quality. */
export function goodsIcon(design: IconDesign, size: number): Art {
  const ramp = (material: Material | 'quality'): Ramp =>
    RAMPS[material === 'quality' ? (QUALITY[design.quality] ?? 'steel') : material];
  return draw(size, size, (d) => {
    const [, bright, middle] = ramp('quality');
    const half = size / 2;
    const isLarge = size > 60;
    if (isLarge)
      d.add(circle(half, half, half - 1, { fill: d.radial(`0 ${bright} .7, .45 ${middle} .34, 1 ${middle} 0`) }));
    // The glow needs a wider margin to show: size 100 leaves 7.5 on each side and 85 for the
    // motif, size 50 leaves 2 and 46.
    const edge = size * (isLarge ? 0.075 : 0.04);
    const side = size - 2 * edge;
    if ('form' in design) {
      const likeness = likenessIcon(design.form, design.actor, ramp(design.ground));
      d.add(inlay(likeness, edge, edge, side / likeness.size[0]));
      return;
    }
    if ('piece' in design) {
      const art = STREET_PIECES[design.piece as StreetPiece];
      const [width, height] = art.size;
      // The longer side fills the space and the shorter one is centred, so a piece of 200 by 100
      // in a side of 85 gets scale 0.425 and measures 85 by 42.5.
      const scale = side / Math.max(width, height);
      d.add(inlay(art, half - (width * scale) / 2, half - (height * scale) / 2, scale));
      return;
    }
    const { shape, main, trim, emblem } = design;
    d.add(paintedShape(d, shape, { main: ramp(main), trim: trim && ramp(trim) }, edge, edge, side));
    if (emblem) d.add(paintedShape(d, emblem, { main: RAMPS.gold }, size * 0.29, size * 0.22, size * 0.44));
  });
}
