import { box, gem, gilded } from './frames';
import { paintedShape } from './itemIcon';
import { RAMPS, type Ramp } from './palette';
import { type Art, circle, type Drawing, dice, draw, g, n, path, rect } from './svg';

/** The pictures of item tips. */

const RAYS = 14;

/** Rays, rings and sparks around the place where an item is shown. */
export function halo(d: Drawing, [light, bright]: Ramp, x: number, y: number, r: number): string {
  const next = dice(r + x);
  const at = (angle: number) => `${n(x + 2 * r * Math.cos(angle))} ${n(y + 2 * r * Math.sin(angle))}`;
  const rays = Array.from({ length: RAYS }, (_, i) => {
    const angle = (2 * Math.PI * i) / RAYS;
    return `M${x} ${y}L${at(angle)}L${at(angle + 0.1 + 0.1 * next())}z`;
  });
  const sparks = Array.from({ length: 22 }, () =>
    circle(x + (next() - 0.5) * 3.4 * r, y + (next() - 0.5) * 2 * r, 0.6 + 1.4 * next(), {
      fill: light,
      opacity: 0.25 + 0.5 * next(),
    }),
  );
  const ring = { fill: 'none', stroke: light, opacity: 0.35 };
  return g(
    {},
    circle(x, y, 1.5 * r, { fill: d.glow(`0 ${bright} .6, 1 ${bright} 0`, x, y, 1.5 * r) }),
    path(rays.join(''), { fill: d.glow(`0 ${light} .45, 1 ${light} 0`, x, y, 2 * r) }),
    circle(x, y, r, { ...ring, 'stroke-width': 1.2 }),
    circle(x, y, r - 7, { ...ring, 'stroke-width': 3, 'stroke-dasharray': '2 9' }),
    ...sparks,
  );
}

/** The head of a card in the colours of a quality, lit around (x, y), where a silhouette may stand. */
export const showcase = (
  tones: Ramp,
  w: number,
  h: number,
  [x, y, r]: readonly [number, number, number],
  thing = '',
): Art =>
  draw(w, h, (d) => {
    const [, , middle, deep] = tones;
    const shape = box(2, 2, w - 4, h - 10, 10);
    d.add(
      g(
        { 'clip-path': d.clip(path(shape)) },
        rect(0, 0, w, h, 0, { fill: '#0d1428' }),
        rect(0, 0, w, h, 0, { fill: d.glow(`0 ${middle}, .55 ${deep}, 1 ${deep} .35`, x, y, w * 0.8) }),
        halo(d, tones, x, y, r),
        rect(0, 0, w, 56, 0, { fill: d.linear('0 #050814 .6, 1 #050814 0') }),
      ),
      gilded(d, shape, 2.4),
      gem(d, w / 2, h - 8, 6, tones),
      thing && paintedShape(d, thing, { main: RAMPS.ruby, trim: RAMPS.gold }, x - 0.85 * r, y - 0.85 * r, 1.7 * r),
    );
  });

/** A wash of colour that fades to the right, behind the title of a section. */
export const heading = (w: number, color: string, opacity: number): Art =>
  draw(w, 26, (d) => {
    d.add(rect(0, 0, w, 26, 4, { fill: d.linear(`0 ${color} ${opacity}, 1 ${color} 0`, 0) }));
    d.add(rect(0, 25, w, 1, 0, { fill: d.linear('0 #c98f38, 1 #c98f38 0', 0) }));
  });

/** A gilded medallion with a thing on it; `tones` colours its ground. */
export const medallion = (shape: string, tones: Ramp, size: number, main: Ramp = RAMPS.gold): Art =>
  draw(size, size, (d) => {
    const r = size / 2 - 3;
    d.add(circle(size / 2, size / 2, r, { fill: d.radial(`0 ${tones[2]}, 1 ${tones[3]}`) }));
    d.add(gilded(d, `M${size / 2} 3a${r} ${r} 0 1 1 -.01 0z`, Math.max(1.6, size / 36)));
    d.add(paintedShape(d, shape, { main }, size * 0.2, size * 0.2, size * 0.6));
  });

/** The lamp in front of a suit bonus. */
export const lamp = (tones: Ramp): Art => draw(26, 26, (d) => d.add(gem(d, 13, 13, 8, tones)));

/** Tells that a list goes on below. */
export const downArrow: Art = draw(28, 22, (d) => d.add(gilded(d, 'M5 3L14 9L23 3M5 11L14 17L23 11', 3)));
