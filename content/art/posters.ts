import { gem, gilded, scooped } from './frames';
import { paintedShape } from './itemIcon';
import { RAMPS, type Ramp } from './palette';
import { paintScene, type SceneOptions } from './scene';
import { type Art, circle, type Drawing, dice, draw, ellipse, g, n, path, rect } from './svg';

/** Key art of bulletins, adverts and cards: a framed landscape with a figure or an emblem before it. */

/** Another picture inside a drawing. */
export const inlay = (art: Art, x: number, y: number, scale = 1): string =>
  `<image x="${n(x)}" y="${n(y)}" width="${n(art.size[0] * scale)}" height="${n(art.size[1] * scale)}" href="data:image/svg+xml;base64,${btoa(art.svg)}"/>`;

/** The width of a ray, as a share of the turn from one ray to the next. */
const WEDGE = 0.42;

export function rays(d: Drawing, x: number, y: number, r: number, [light, bright]: Ramp, count = 16): string {
  const at = (turn: number) => `${n(x + r * Math.cos(turn * 2 * Math.PI))} ${n(y + r * Math.sin(turn * 2 * Math.PI))}`;
  // The first points straight down: where an edge did, it would look like a seam.
  const wedges = Array.from({ length: count }, (_, i) => {
    const [from, to] = [i - WEDGE / 2, i + WEDGE / 2].map((turn) => at(0.25 + turn / count));
    return `M${x} ${y}L${from}L${to}Z`;
  });
  return (
    path(wedges.join(''), { fill: d.glow(`0 ${light} .8, .5 ${bright} .3, 1 ${bright} 0`, x, y, r) }) +
    circle(x, y, r * 0.6, { fill: d.radial(`0 ${light} .7, 1 ${bright} 0`) })
  );
}

export function sparks(d: Drawing, count: number, color = '#fff3c8'): string {
  const next = dice(count);
  return Array.from({ length: count }, () => {
    const [x, y, r] = [12 + next() * (d.w - 24), 12 + next() * (d.h - 24), 3 + next() * 8];
    const [cx, cy] = [n(x), n(y)];
    const star = `M${cx} ${n(y - r)}Q${cx} ${cy} ${n(x + r)} ${cy}Q${cx} ${cy} ${cx} ${n(y + r)}Q${cx} ${cy} ${n(x - r)} ${cy}Q${cx} ${cy} ${cx} ${n(y - r)}`;
    return path(star, { fill: color, opacity: n(0.4 + next() * 0.6) });
  }).join('');
}

/** A painted silhouette in rays of its colour; (x, y) is its middle. */
export const emblem = (d: Drawing, shape: string, tones: Ramp, x: number, y: number, size: number): string =>
  rays(d, x, y, size * 0.85, tones) +
  paintedShape(d, shape, { main: tones, trim: RAMPS.gold }, x - size / 2, y - size / 2, size);

/** A rock that floats; (x, y) is the middle of its top. */
export function isle(d: Drawing, x: number, y: number, r: number): string {
  const next = dice(Math.round(x + r));
  const crags = Array.from({ length: 9 }, (_, i) => {
    const along = (i - 4) / 5;
    return `L${n(x + along * r)} ${n(y + r * (1 - Math.abs(along)) * (i % 2 ? 0.55 : 0.8 + next() * 0.25))}`;
  });
  return (
    path(`M${x - r} ${y}${crags.join('')}L${x + r} ${y}Z`, { fill: d.linear('0 #7a6458, .5 #43384a, 1 #211d38', 70) }) +
    ellipse(x, y, r, r * 0.17, { fill: d.linear('0 #b5d878, 1 #447a4a'), stroke: '#2c4a35', 'stroke-width': 2 })
  );
}

/** `veil` is the side that is darkened for texts. */
export function poster(
  [w, h]: readonly [number, number],
  land: SceneOptions,
  veil: 'left' | 'bottom',
  subject: (d: Drawing) => string,
): Art {
  const landscape = draw(w, h, (d) => paintScene(d, { vignette: 0.3, ...land }));
  return draw(w, h, (d) => {
    const edge = scooped(5, 5, w - 10, h - 10, 16);
    const dark =
      veil === 'left'
        ? d.linear('0 #070b18 .88, .42 #070b18 .7, .66 #070b18 0', 0)
        : d.linear('.55 #070b18 0, .74 #070b18 .85, 1 #070b18 .95');
    const content = [inlay(landscape, 0, 0), sparks(d, 24), subject(d), rect(0, 0, w, h, 0, { fill: dark })];
    d.add(g({ 'clip-path': d.clip(path(edge)) }, ...content), gilded(d, edge, 5), gem(d, w / 2, h - 9, 8));
  });
}

/** The sample of a code to scan. */
export function scanCode(seed: number): Art {
  const [cells, cell, margin] = [25, 8, 16];
  const next = dice(seed);
  const square = (x: number, y: number, size: number, fill = '#1b1430') =>
    rect(margin + x * cell, margin + y * cell, size * cell, size * cell, 0, { fill });
  return draw(232, 232, (d) => {
    d.add(rect(0, 0, 232, 232, 14, { fill: '#fff' }));
    for (let i = 0; i < cells * cells; i++) if (next() < 0.48) d.add(square(i % cells, Math.floor(i / cells), 1));
    for (const [x, y] of [
      [0, 0],
      [18, 0],
      [0, 18],
    ] as const) {
      d.add(square(x - 1, y - 1, 9, '#fff'), square(x, y, 7), square(x + 1, y + 1, 5, '#fff'), square(x + 2, y + 2, 3));
    }
  });
}
