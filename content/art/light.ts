import type { Ramp } from './palette';
import { circle, type Drawing, dice, ellipse, g, n, path } from './svg';

/** Shapes of light that frame effects are made of. All are drawn around (0, 0) unless they take a position. */

export const TURN = Math.PI * 2;

export const clamp = (t: number): number => Math.max(0, Math.min(1, t));
/** The part of the time between `from` and `to`, as 0 to 1. */
export const during = (t: number, from: number, to: number): number => clamp((t - from) / (to - from));
/** Fast at first, then slow. */
export const easeOut = (t: number): number => 1 - (1 - t) ** 3;
/** Comes quickly and goes slowly. */
export const flare = (t: number, peak = 0.2): number => clamp(t < peak ? t / peak : (1 - t) / (1 - peak));
/** Full until `from`, then fades. */
export const fade = (t: number, from: number): number => 1 - during(t, from, 1);
/** 0 to 1 and back, once in a loop. */
export const pulse = (t: number): number => 0.5 - 0.5 * Math.cos(t * TURN);

export const at = (x: number, y: number, ...parts: string[]): string =>
  g({ transform: `translate(${n(x)} ${n(y)})` }, ...parts);
export const turned = (degrees: number, ...parts: string[]): string =>
  g({ transform: `rotate(${n(degrees)})` }, ...parts);
export const scaled = (x: number, y: number, ...parts: string[]): string =>
  g({ transform: `scale(${n(x)} ${n(y)})` }, ...parts);
export const faded = (opacity: number, ...parts: string[]): string =>
  opacity > 0.01 ? g({ opacity: Math.min(1, opacity) }, ...parts) : '';

/** `count` shapes, each given chance that falls the same way in every frame. */
export function scatter(count: number, seed: number, shape: (next: () => number, index: number) => string): string {
  const seeds = dice(seed);
  return Array.from({ length: count }, (_, i) => shape(dice(Math.floor(seeds() * 1e6)), i)).join('');
}

/** A soft ball of light. */
export const halo = (d: Drawing, [light, bright, middle]: Ramp, rx: number, ry = rx, opacity = 1): string =>
  ellipse(0, 0, Math.max(0, rx), Math.max(0, ry), {
    fill: d.radial(`0 ${light}, .25 ${bright} .8, .6 ${middle} .3, 1 ${middle} 0`),
    opacity,
  });

/** A wave with a bright front. */
export const wave = (d: Drawing, [light, bright, middle]: Ramp, rx: number, ry = rx, opacity = 1): string =>
  ellipse(0, 0, rx, ry, {
    fill: d.radial(`.5 ${middle} 0, .8 ${bright} .45, .92 ${light}, .96 ${bright} .7, 1 ${middle} 0`),
    opacity,
  });

/** A star of four rays. */
export function star(x: number, y: number, r: number, fill: string, opacity = 1): string {
  const s = r * 0.17;
  const points = [0, -r, s, -s, r, 0, s, s, 0, r, -s, s, -r, 0, -s, -s].map((value, i) => n(value + (i % 2 ? y : x)));
  return opacity > 0.01 ? path(`M${points.join(' ')}z`, { fill, opacity }) : '';
}

/** A star in a glow of its tone. */
export const glint = (x: number, y: number, r: number, tones: Ramp, opacity = 1): string =>
  faded(opacity, circle(x, y, r * 0.6, { fill: tones[1], opacity: 0.35 }), star(x, y, r, tones[0]));

/** A needle from `from` to `to` along the x axis. */
export const needle = (from: number, to: number, width: number, fill: string): string =>
  path(
    `M${n(from)} 0L${n(from + (to - from) * 0.4)} ${n(-width)}L${n(to)} 0L${n(from + (to - from) * 0.4)} ${n(width)}z`,
    {
      fill,
    },
  );

/** Needles that fly apart. */
export const rays = (t: number, tones: Ramp, count: number, reach: number, width: number, seed: number): string =>
  scatter(count, seed, (next, i) => {
    const way = reach * (0.6 + 0.4 * next());
    const [from, to, thick] = [way * t ** 1.5, way * easeOut(0.15 + 0.85 * t), width * (1 - t) * (0.6 + next() * 0.6)];
    return turned(
      ((i + next() * 0.8) * 360) / count,
      needle(from, to, thick, tones[1]),
      needle(from, to, thick * 0.45, tones[0]),
    );
  });

/** Stars that fly apart. */
export const sparks = (t: number, tones: Ramp, count: number, rx: number, ry: number, seed: number): string =>
  scatter(count, seed, (next) => {
    const [angle, way, size] = [next() * TURN, (0.3 + 0.7 * next()) * easeOut(t), 4 + 6 * next()];
    return glint(Math.cos(angle) * rx * way, Math.sin(angle) * ry * way, size * (1 - t * 0.5), tones, flare(t));
  });

/** Stars that rise from y 0, without a seam when `t` loops. */
export const rising = (t: number, tones: Ramp, count: number, rx: number, height: number, seed: number): string =>
  scatter(count, seed, (next) => {
    const [x, run, size] = [(next() * 2 - 1) * rx, (t + next()) % 1, 3 + next() * 5];
    return glint(x, -run * height, size, tones, Math.sin(run * Math.PI));
  });

/** A column of light that stands on (0, 0). */
export function column(d: Drawing, [light, bright, middle]: Ramp, rx: number, height: number, opacity = 1): string {
  const fill = d.radial(`0 ${light} .95, .3 ${bright} .7, .7 ${middle} .25, 1 ${middle} 0`, 0.5, 0.92, 0.92);
  const shape = (r: number) =>
    `M${n(-r)} 0A${n(r)} ${n(r * 0.35)} 0 0 0 ${n(r)} 0L${n(r * 0.7)} ${n(-height)}H${n(-r * 0.7)}z`;
  return faded(opacity, ...[1, 0.62, 0.26].map((share) => path(shape(rx * share), { fill, opacity: 0.62 })));
}

/** A magic circle seen from above; `turn` in degrees. It looks the same every 60 degrees. */
export function sigil(d: Drawing, tones: Ramp, r: number, turn: number): string {
  const corner = (i: number) => `${n(Math.cos((i * TURN) / 12) * r * 0.72)} ${n(Math.sin((i * TURN) / 12) * r * 0.72)}`;
  const squares = [0, 1, 2].map((first) => `M${[0, 3, 6, 9].map((i) => corner(first + i)).join('L')}z`).join('');
  const rune = `M${n(r * 0.79)} 0l${n(r * 0.06)} ${n(-r * 0.045)}l${n(r * 0.06)} ${n(r * 0.045)}l${n(-r * 0.06)} ${n(r * 0.045)}z`;
  const lines = (stroke: string, width: number, opacity: number) =>
    g(
      { fill: 'none', stroke, 'stroke-width': width, 'stroke-linejoin': 'round', opacity },
      circle(0, 0, r * 0.96),
      circle(0, 0, r * 0.74),
      circle(0, 0, r * 0.34),
      turned(turn, path(squares)),
      ...Array.from({ length: 18 }, (_, i) => turned(i * 20 - turn, path(rune))),
    );
  return (
    circle(0, 0, r, { fill: d.radial(`0 ${tones[1]} .35, .7 ${tones[2]} .2, .95 ${tones[1]} .45, 1 ${tones[2]} 0`) }) +
    lines(tones[2], r * 0.06, 0.55) +
    lines(tones[0], r * 0.022, 1)
  );
}
