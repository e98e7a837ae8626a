/*
 * Paints the picture of a sea and, from a list of regions, the picture of an island. The island is
 * built from back to front: surf, a darker lower shore, the beach, then the ground tints masked to
 * the shore, and on top the scenery and the road. One warp filter shapes each shore layer, so
 * their edges are ragged alike.
 */
import { rough } from './buildings';
import { blend } from './moods';
import { type Art, dice, draw, ellipse, g, n, path, rect } from './svg';

/** A region of a painted map, around its middle. */
export interface Land {
  x: number;
  y: number;
  ground: string;
  wooded: boolean;
}

export const sea = draw(1280, 720, (d) => {
  d.add(
    rect(0, 0, 1280, 720, 0, {
      fill: d.radial('0 #24587c, .6 #14304f, 1 #070f22', 0.35, 0.5, 0.8),
      filter: rough(d, 3, 1.4, 0.03),
    }),
  );
});

/**
 * Two triangles share the tip, and the second darkens the right side with a kinked inner edge. For
 * size 20 at (100, 50) the tip is (100, 30), the foot runs from 83 to 117 and the shade turns in
 * at 98.
 */
function peak(x: number, y: number, size: number, ground: string): string {
  const top = `M${n(x)} ${n(y - size)}`;
  return (
    path(`${top}L${n(x + size * 0.85)} ${n(y)}H${n(x - size * 0.85)}z`, { fill: blend(ground, '#fff2d8', 0.3) }) +
    path(`${top}L${n(x + size * 0.85)} ${n(y)}H${n(x - size * 0.1)}l${n(size * 0.2)} ${n(-size * 0.5)}z`, {
      fill: blend(ground, '#0a0c24', 0.5),
    })
  );
}

function tree(x: number, y: number, size: number, ground: string): string {
  // Each tier starts 0.26 of the size lower but is 0.46 tall, so the three overlap; the last ends
  // 0.98 of the size below the tip, just above y.
  const tiers = [0, 1, 2].map((k) => {
    const half = size * (0.18 + k * 0.08);
    return `M${n(x)} ${n(y - size + k * size * 0.26)}l${n(half)} ${n(size * 0.46)}h${n(-2 * half)}z`;
  });
  return path(tiers.join(''), {
    fill: blend(ground, '#04160f', 0.5),
    stroke: blend(ground, '#e8ffc8', 0.2),
    'stroke-width': 0.6,
  });
}

function scenery(lands: readonly Land[]): string {
  const next = dice(9);
  const things = lands.flatMap(({ x, y, ground, wooded }) =>
    Array.from({ length: wooded ? 70 : 17 }, () => {
      const [angle, far] = [next() * 6.3, 58 + next() * 42];
      const [px, py] = [x + Math.cos(angle) * far, y + 10 + Math.sin(angle) * far * 0.8];
      return { py, shape: wooded ? tree(px, py, 14 + next() * 12, ground) : peak(px, py, 12 + next() * 20, ground) };
    }),
  );
  // Sorting by the foot lets things lower on the map cover those behind them, across regions too.
  return things
    .sort((a, b) => a.py - b.py)
    .map(({ shape }) => shape)
    .join('');
}

function road(lands: readonly Land[]): string {
  // After slice(1) the index i points at the region before this one. The bend of 34 changes its
  // sign from leg to leg. At least one region is needed, as the path starts at lands[0].
  const legs = lands.slice(1).map(({ x, y }, i) => {
    const from = lands[i]!;
    return `Q${(from.x + x) / 2} ${(from.y + y) / 2 + (i % 2 ? -34 : 34)} ${x} ${y}`;
  });
  const line = `M${lands[0]!.x} ${lands[0]!.y}${legs.join('')}`;
  const stroke = { fill: 'none', 'stroke-linecap': 'round', 'stroke-dasharray': '1 14' };
  return (
    path(line, { ...stroke, stroke: '#1c1206', 'stroke-width': 11 }) +
    path(line, { ...stroke, stroke: '#ffe3a0', 'stroke-width': 7 })
  );
}

/** An island of these regions, with a road from each to the next. */
export const island = (lands: readonly Land[], width: number, height: number): Art =>
  draw(width, height, (d) => {
    const coast = d.filter(
      '<feTurbulence type="fractalNoise" baseFrequency=".016" numOctaves="5" seed="4"/>' +
        '<feDisplacementMap in="SourceGraphic" scale="80" xChannelSelector="R" yChannelSelector="G"/>',
    );
    const shore = (grow: number, fill: string) =>
      g({ filter: coast }, ...lands.map(({ x, y }) => ellipse(x + 4, y + 4, 122 + grow, 104 + grow, { fill })));
    const tints = lands.map(({ x, y, ground }) => ellipse(x, y, 150, 130, { fill: ground }));
    d.add(
      g({ filter: d.blur(9), opacity: 0.55 }, shore(20, '#5fc4d4')),
      g({ transform: 'translate(0 9)' }, shore(3, '#241c22')),
      shore(3, '#d9c690'),
      g(
        { mask: d.mask(shore(0, '#fff')) },
        g(
          { filter: rough(d, 6, 4, 0.03) },
          rect(0, 0, width, height, 0, { fill: '#5c6650' }),
          g({ filter: d.blur(26) }, ...tints),
        ),
      ),
      scenery(lands),
      road(lands),
    );
  });
