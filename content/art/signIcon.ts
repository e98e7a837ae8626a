/*
 * Paints silhouettes as light and sets them on tiles, and makes the round frames and medallions
 * that go with them. `glowing` is the shared core: it registers its blur and gradient on the
 * drawing it is given and returns markup, which `skillTile` and `buffSign` place in a picture of
 * their own. In each picture the order of the `add` calls is the order of the layers, the last on
 * top. Measures are mostly fractions of `size`, so a picture keeps its look when scaled.
 */
import { BLEED, box, gilded } from './frames';
import { INK, RAMPS, type Ramp } from './palette';
import { outline } from './shapes';
import { type Art, circle, type Drawing, dice, draw, ellipse, g, n, path } from './svg';

/** A silhouette of pure light: a soft halo, a bright body, a white heart. */
export function glowing(
  d: Drawing,
  shape: string,
  [light, bright, middle, deep]: Ramp,
  x: number,
  y: number,
  size: number,
): string {
  // A name that the icon set lacks throws here, before anything is registered on the drawing.
  const body = outline(shape);
  // Stroke widths below are in the 512 units of the outline and shrink with it: 40 at a size of
  // 128 draws 10.
  const transform = `translate(${n(x)} ${n(y)}) scale(${size / 512})`;
  const round = { 'stroke-linejoin': 'round' };
  const tone = d.def(
    `<linearGradient id="@" gradientUnits="userSpaceOnUse" x1="130" y1="20" x2="360" y2="500"><stop offset="0" stop-color="#fff"/><stop offset=".45" stop-color="${light}"/><stop offset="1" stop-color="${bright}"/></linearGradient>`,
  );
  return [
    g(
      { filter: d.blur(size * 0.055), opacity: 0.95 },
      path(body, { transform, fill: bright, stroke: middle, 'stroke-width': 40, ...round }),
    ),
    path(body, { transform, fill: deep, stroke: deep, 'stroke-width': 22, opacity: 0.85, ...round }),
    path(body, { transform, fill: tone }),
  ].join('');
}

/** A square tile in the colours of an element with its motif in light. */
export function skillTile(shape: string, tones: Ramp, size = 120): Art {
  const [, bright, middle, deep] = tones;
  return draw(size, size, (d) => {
    // The seed depends on the name alone: 'flame' gives 5 × 31 + 102 = 257. Names of equal length
    // and first letter share a seed. The calls of `next` run in a fixed order, so an added one
    // shifts the strokes after it.
    const next = dice(shape.length * 31 + shape.charCodeAt(0));
    const ground = box(3, 3, size - 6, size - 6, size * 0.14);
    const clip = d.clip(path(ground));
    const [cx, cy] = [size * 0.5, size * 0.52];
    // Strokes of paint that turn around the middle.
    const swirl = Array.from({ length: 16 }, () => {
      // Radii run from 0.24 to 0.64 of the size, past the edge of the tile, which is why the swirl
      // is clipped.
      const [a, r, w] = [next() * 6.28, size * (0.24 + next() * 0.4), size * (0.02 + next() * 0.07)];
      const to = a + 0.7 + next() * 1.2;
      const at = (angle: number, far: number) => `${n(cx + far * Math.cos(angle))} ${n(cy + far * Math.sin(angle))}`;
      // The turn of 0.7 to 1.9 radians stays below a half circle, so the large-arc flag can be 0.
      // Ending at 0.92 of the radius draws the stroke slightly inwards.
      return path(`M${at(a, r)}A${n(r)} ${n(r)} 0 0 1 ${at(to, r * 0.92)}`, {
        fill: 'none',
        stroke: next() < 0.5 ? bright : middle,
        'stroke-width': w,
        'stroke-linecap': 'round',
        opacity: 0.16 + next() * 0.28,
      });
    });
    d.add(path(ground, { fill: d.radial(`0 ${middle}, .6 ${deep}, 1 ${INK.night}`, 0.5, 0.5, 0.72) }));
    d.add(g({ 'clip-path': clip }, g({ filter: d.blur(size * 0.008) }, ...swirl)));
    d.add(glowing(d, shape, tones, size * 0.17, size * 0.17, size * 0.66));
    // The clip cuts off the outer half of the black stroke, leaving a soft inner shadow about 6
    // units deep at a size of 120.
    d.add(
      g(
        { 'clip-path': clip },
        ellipse(size * 0.5, -size * 0.1, size * 0.7, size * 0.34, { fill: '#fff', opacity: 0.14 }),
        path(ground, {
          fill: 'none',
          stroke: '#000',
          'stroke-width': size * 0.1,
          opacity: 0.5,
          filter: d.blur(size * 0.035),
        }),
      ),
      gilded(d, box(3.2, 3.2, size - 6.4, size - 6.4, size * 0.14), size * 0.03),
    );
  });
}

/** The small round sign of a buff, without a frame: that tells its kind. */
export const buffSign = (shape: string, tones: Ramp, size = 64): Art =>
  draw(size, size, (d) => d.add(glowing(d, shape, tones, size * 0.14, size * 0.14, size * 0.72)));

/** The frames behind buff signs: 1 strengthens, 2 weakens, 3 protects, 4 is special. */
export function buffFrame(type: number, size = 64): Art {
  // Type 1 reads index 0, jade; a number outside 1 to 4 finds nothing and falls back to steel.
  const [, bright, middle, deep] = RAMPS[(['jade', 'ruby', 'sapphire', 'violet'] as const)[type - 1] ?? 'steel'];
  return draw(size, size, (d) => {
    const r = size / 2;
    d.add(
      circle(r, r, r - 2, { fill: '#07091a' }),
      circle(r, r, r - 3, { fill: d.radial(`0 ${deep}, .7 ${deep}, 1 ${middle}`), opacity: 0.9 }),
      circle(r, r, r - 3, { fill: 'none', stroke: d.linear(`0 ${bright}, 1 ${middle}`), 'stroke-width': size * 0.05 }),
    );
  });
}

/** A painted button of the main city or a menu: a medallion with a thing on it. */
export function featureButton(
  paint: (d: Drawing, x: number, y: number, size: number) => string,
  tones: Ramp,
  size = 96,
): Art {
  // The picture is larger than `size` by `BLEED` on each side, which leaves room for the shadow;
  // users must allow for that margin when placing it.
  const full = size + 2 * BLEED;
  const [, , middle, deep] = tones;
  return draw(full, full, (d) => {
    const c = full / 2;
    const r = size / 2;
    const spikes = Array.from({ length: 8 }, (_, i) => `rotate(${i * 45} ${c} ${c})`);
    d.add(circle(c, c + 3, r - 2, { fill: '#000', opacity: 0.6, filter: d.blur(3.4) }));
    d.add(
      ...spikes.map((transform) =>
        path(`M${c - 5} ${c - r + 7}L${c} ${c - r - 2}L${c + 5} ${c - r + 7}z`, {
          transform,
          fill: '#d9a44c',
          stroke: '#35200b',
          'stroke-width': 1,
        }),
      ),
    );
    d.add(circle(c, c, r - 6, { fill: d.radial(`0 ${middle}, .75 ${deep}, 1 ${INK.night}`, 0.5, 0.38, 0.8) }));
    d.add(circle(c, c, r - 11, { fill: 'none', stroke: '#fff', 'stroke-width': 1, opacity: 0.25 }));
    d.add(gilded(d, `M${c} ${c - r + 6}a${r - 6} ${r - 6} 0 1 1 -.01 0z`, size * 0.05));
    // `paint` gets the top left corner and the side of a square. At 96 the side is 59.52, centred
    // across and raised by 1.92.
    d.add(paint(d, c - r * 0.62, c - r * 0.66, r * 1.24));
  });
}
