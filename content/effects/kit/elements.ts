/*
 * Draws the strike of each element on a spot of ground, and the small pieces for auras. `strike`
 * lays a flash and a ground wave beneath the painter that it picks from `STRIKES` by element
 * number. That list and `MOTES` both hold nine entries in the same order, so the number must be 0
 * to 8 and a new element needs a place in both. Shapes such as `flame`, `shard` and `lightning`
 * stand on (0, 0) and grow toward negative y, so callers place them with `at` and `turned`. Each
 * picture depends only on its arguments, with fixed seeds or seeds derived from `t`.
 */
import {
  at,
  column,
  during,
  easeOut,
  fade,
  faded,
  flare,
  glint,
  halo,
  needle,
  rays,
  rising,
  scaled,
  scatter,
  sparks,
  star,
  TURN,
  turned,
  wave,
} from '#content/art/light';
import type { Ramp } from '#content/art/palette';
import { circle, type Drawing, dice, ellipse, g, n, path } from '#content/art/svg';

/** What each element does to the spot at (0, 0) on the ground, within 100 pixels to each side and 250 upward. */
type Strike = (d: Drawing, t: number, tones: Ramp) => string;

const ROUND = { fill: 'none', 'stroke-linecap': 'round', 'stroke-linejoin': 'round' };

/** The ground is seen at a slant. */
export const FLAT = 0.42;

/** A curved cut that opens to the left; `t` draws it from its upper end and lets it thin out. */
export function crescent(d: Drawing, t: number, [light, bright, middle]: Ramp, r: number, thickness: number): string {
  // The tip runs from -1.5 to 1.5 radians by t = 0.55; the tail sets off at 0.3 and ends at 0.7,
  // so the cut shortens from behind.
  const [from, to] = [-1.5 + 2.2 * during(t, 0.3, 1), -1.5 + 3 * easeOut(during(t, 0, 0.55))];
  const blade = (width: number) => {
    const edge = (inward: number) =>
      Array.from({ length: 17 }, (_, i) => {
        // The sine is 0 at both ends, which brings the blade to points. The power of 1.7 moves the
        // thickest spot to about two thirds of the way, nearer the tip.
        const [angle, radius] = [from + ((to - from) * i) / 16, r - inward * Math.sin((i / 16) ** 1.7 * Math.PI)];
        return `${n(Math.cos(angle) * radius)} ${n(Math.sin(angle) * radius)}`;
      });
    // The outer edge goes forward and the inner one back, so that the outline closes without
    // crossing itself.
    return `M${[...edge(-width * 0.15), ...edge(width).reverse()].join('L')}z`;
  };
  const width = thickness * (1 - 0.6 * t);
  const trail = d.glow(`.4 ${middle} 0, 1 ${middle} .8`, 0, 0, r);
  return faded(
    fade(t, 0.6),
    path(blade(width * 1.9), { fill: trail }),
    path(blade(width), { fill: bright }),
    path(blade(width * 0.45), { fill: light }),
  );
}

export function flame(d: Drawing, [light, bright, middle]: Ramp, w: number, h: number, sway: number): string {
  // The foot stays at (0, 0) while the tip leans to `sway`, so a flame flickers without leaving
  // its place.
  const shape = `M0 0C${n(-w)} 0 ${n(-w * 1.1)} ${n(-h * 0.4)} ${n(-w * 0.3)} ${n(-h * 0.62)}Q${n(sway * 0.3)} ${n(-h * 0.78)} ${n(sway)} ${n(-h)}C${n(w * 0.5)} ${n(-h * 0.62)} ${n(w * 1.5)} ${n(-h * 0.12)} 0 0z`;
  return path(shape, { fill: d.linear(`0 ${middle} .5, .35 ${middle}, .7 ${bright}, 1 ${light}`) });
}

/** A pointed stone or crystal with a lit and a dark side. */
export const shard = ([light, bright, middle, deep]: Ramp, w: number, h: number): string =>
  path(
    `M${n(-w)} 0L${n(-w * 0.8)} ${n(-h * 0.6)}L0 ${n(-h)}L${n(w * 0.85)} ${n(-h * 0.55)}L${n(w)} 0L0 ${n(w * 0.4)}z`,
    {
      fill: middle,
      stroke: deep,
      'stroke-width': 2,
      'stroke-linejoin': 'round',
    },
  ) +
  path(`M${n(-w * 0.9)} 0L${n(-w * 0.72)} ${n(-h * 0.59)}L0 ${n(-h * 0.97)}L${n(w * 0.1)} ${n(w * 0.3)}z`, {
    fill: bright,
  }) +
  path(`M${n(-w * 0.6)} ${n(-h * 0.56)}L0 ${n(-h * 0.94)}L${n(-w * 0.2)} ${n(-h * 0.3)}z`, { fill: light });

/**
 * Centered on (0, 0) with points at both ends, so it spins around its middle.
 */
export const leaf = (tones: Ramp, size: number): string =>
  path(`M${n(-size)} 0Q0 ${n(-size)} ${n(size)} 0Q0 ${n(size)} ${n(-size)} 0z`, {
    fill: tones[1],
    stroke: tones[3],
    'stroke-width': 1,
  });

export function lightning(tones: Ramp, height: number, width: number, seed: number): string {
  const next = dice(seed);
  // Nine points at even heights, each up to a tenth of the height off the axis. The first takes no
  // roll and stays at 0, which ties the bolt to its foot.
  const points = Array.from(
    { length: 9 },
    (_, i) => `${n(i ? (next() - 0.5) * height * 0.2 : 0)} ${n((-height * i) / 8)}`,
  );
  const line = (stroke: string, share: number, opacity = 1) =>
    path(`M${points.join('L')}`, { ...ROUND, stroke, 'stroke-width': width * share, opacity });
  // The same points are stroked three times, from a wide faint glow to a thin bright core.
  return line(tones[2], 3, 0.35) + line(tones[1], 1.5) + line(tones[0], 0.7);
}

/** Spikes that break out of the ground, the middle one first. */
const spikes = (t: number, tones: Ramp, width: number): string =>
  faded(
    fade(t, 0.72),
    ...(
      [
        [0, -4, 0, 165],
        [-38, 0, -20, 115],
        [40, 2, 22, 125],
        [-58, 12, -40, 62],
        [58, 14, 42, 66],
        [6, 16, 6, 72],
      ] as const
    ).map(([x, y, lean, height], i) => {
      // Each spike starts 0.035 after the one before: the first grows from 0 to 0.22, the sixth
      // from 0.175 to 0.395.
      const grown = easeOut(during(t, i * 0.035, 0.22 + i * 0.035));
      return grown ? at(x, y, turned(lean, shard(tones, width * (0.5 + height / 300), height * grown))) : '';
    }),
  );

/** Pieces that are thrown up and fall back. */
export const debris = (t: number, count: number, reach: number, piece: (size: number) => string): string =>
  scatter(count, 8, (next) => {
    const [x, height, size] = [(next() * 2 - 1) * reach * t, 60 + next() * 110, 3 + next() * 5];
    // The height follows a parabola: for a height of 100 a piece is 110 up at t = 0.5 and still 40
    // up at t = 1, so it has to fade in the air.
    return faded(fade(t, 0.7), at(x, -4 * height * t * (1 - t * 0.9), turned(t * 500 * next(), piece(size))));
  });

export const STRIKES: readonly Strike[] = [
  (d, t, tones) =>
    at(
      0,
      -65,
      ...[-48, 48].map((angle, i) =>
        turned(angle, at(-50, 0, scaled(0.6, 1, crescent(d, during(t, i * 0.2, 0.8 + i * 0.2), tones, 95, 34)))),
      ),
      rays(t, tones, 10, 90, 5, 1),
    ),
  (d, t, tones) =>
    scatter(16, 2, (next, i) => {
      // Each tongue burns in its own window, starting before 0.3 and ending after 0.7, so the fire
      // doesn't pulse as one.
      const [x, own] = [(next() * 2 - 1) * 52, during(t, next() * 0.3, 0.7 + next() * 0.3)];
      // Nothing at the start and end of the window, and lower toward the sides: at x = 52 the
      // factor is 1 - 52 / 95, about 0.45.
      const size = Math.sin(own ** 0.6 * Math.PI) * (1 - Math.abs(x) / 95);
      const tongue = flame(d, tones, 30 * size, (200 - i * 7) * size, Math.sin(t * 14 + i) * 16);
      return faded(size * 3, at(x, i - 6 - own ** 2 * 70, tongue));
    }) + faded(flare(t), rising(t, tones, 14, 70, 220, 3)),
  (_, t, tones) => spikes(t, tones, 20) + debris(t, 14, 90, (size) => glint(0, 0, size * 1.5, tones)),
  (d, t, tones) =>
    faded(
      fade(t, 0.55) * (Math.round(t * 12) % 3 === 2 ? 0.6 : 1),
      column(d, tones, 44, 240, 0.6),
      lightning(tones, 238, 8 * (1.2 - t), Math.round(t * 12) + 1),
      ...[-62, -28, 35, 66].map((lean, i) =>
        turned(lean, lightning(tones, 95 * easeOut(t), 2.5, Math.round(t * 12) * 5 + i + 3)),
      ),
    ) + at(0, -40, sparks(t, tones, 12, 90, 60, 5)),
  (_, t, tones) =>
    faded(
      flare(t, 0.25) * 1.6,
      scatter(11, 4, (next, i) => {
        const r = (18 + i * 6) * (0.6 + 0.5 * easeOut(t));
        // Dash and gap add up to 4.2 radii, close to the girth of so flat an ellipse, so a band
        // shows about one gap. The offset uses the same length, which makes the gap go round three
        // times as `t` runs from 0 to 1.
        const dash = {
          'stroke-dasharray': `${n(r * 3)} ${n(r * 1.2)}`,
          'stroke-dashoffset': (next() - t * 3) * r * 4.2,
        };
        const band = (stroke: string, width: number, opacity: number) =>
          ellipse(0, 0, r, r * 0.27, { ...ROUND, ...dash, stroke, 'stroke-width': width, opacity });
        return at(
          Math.sin(t * 9 + i * 0.6) * 9,
          -i * 19 * easeOut(during(t, 0, 0.5)),
          band(tones[2], 13, 0.4),
          band(tones[1], 7, 0.8),
          band(tones[0], 2.5, 1),
        );
      }),
    ),
  (_, t, tones) => spikes(t, tones, 30) + debris(t, 12, 95, (size) => shard(tones, size, size * 1.6)),
  (_, t, tones) =>
    faded(
      fade(t, 0.7),
      ...[-50, 46, -22, 24, 0].map((x, i) => {
        // The middle vine reaches 190 and the one at -50 only 120; each starts 0.03 after the one
        // before.
        const h = (190 - Math.abs(x) * 1.4) * easeOut(during(t, i * 0.03, 0.4));
        const bend = (i % 2 ? 1 : -1) * 44;
        // Both sides start 9 pixels from the root's middle and meet in one point at the top,
        // pushed outward to 1.3 times x.
        const vine = `M${x - 9} ${i * 3}C${x + bend} ${n(-h * 0.35)} ${x - bend} ${n(-h * 0.65)} ${n(x * 1.3)} ${n(-h)}C${x - bend + 12} ${n(-h * 0.62)} ${x + bend + 18} ${n(-h * 0.35)} ${x + 9} ${i * 3}z`;
        return (
          path(vine, { fill: tones[2], stroke: tones[3], 'stroke-width': 2 }) +
          at(x + bend * 0.3, -h * 0.5, turned(bend, leaf(tones, h * 0.08)))
        );
      }),
    ) + debris(t, 14, 95, (size) => leaf(tones, size * 1.6)),
  (d, t, tones) =>
    faded(flare(t) * 1.5, column(d, tones, 62 * (1.1 - t * 0.7), 245), column(d, tones, 22 * (1.1 - t), 245)) +
    at(0, -80, faded(flare(t, 0.3) * 1.3, halo(d, tones, 70), star(0, 0, 95 * easeOut(t), tones[0]))) +
    faded(flare(t), rising(t, tones, 14, 75, 220, 7)),
  (d, t, tones) => {
    // Swells from 2 to 54 at about t = 0.37 and shrinks back; the added 2 keeps the radius above
    // 0.
    const r = 52 * Math.sin(t ** 0.7 * Math.PI) + 2;
    // The crescent's time is fixed at 0.45, so the five arms keep their shape and only turn and
    // scale with the core.
    const arms = scatter(5, 6, (_, i) => turned(i * 72 - t * 420, crescent(d, 0.45, tones, r * 1.5, r * 0.32)));
    const core = circle(0, 0, r, { fill: d.radial(`0 #05020c, .75 ${tones[3]}, .93 ${tones[1]}, 1 ${tones[0]}`) });
    // The rays wait until 0.6, when the core is already collapsing, and then run through their
    // whole course in the time left.
    return at(0, -75, halo(d, tones, r * 1.8), arms, core, t > 0.6 ? rays(during(t, 0.6, 1), tones, 12, 95, 6, 9) : '');
  },
];

/** A strike with its flash and the wave that runs over the ground. */
export const strike = (d: Drawing, t: number, element: number, tones: Ramp): string =>
  halo(d, tones, 90, 90 * FLAT, flare(t)) +
  wave(d, tones, 100 * easeOut(t), 100 * FLAT * easeOut(t), fade(t, 0.3)) +
  STRIKES[element]!(d, t, tones);

/** One small piece of each element, for auras. */
export const MOTES: readonly ((d: Drawing, tones: Ramp, t: number) => string)[] = [
  (_, tones) => glint(0, 0, 7, tones),
  (d, tones, t) => flame(d, tones, 7, 24, Math.sin(t * TURN * 2) * 4),
  (_, tones) => shard(tones, 4, 15),
  (_, tones, t) => lightning(tones, 24, 1.6, Math.round(t * 12) + 1),
  (_, tones) => path('M-10 0Q0 -8 10 -2', { ...ROUND, stroke: tones[0], 'stroke-width': 2.5 }),
  (_, tones, t) => turned(t * 360, shard(tones, 5, 9)),
  (_, tones, t) => turned(t * 360, leaf(tones, 7)),
  (_, tones) => g({}, glint(0, 0, 9, tones), turned(45, needle(-6, 6, 1, tones[0]))),
  (d, tones, t) => flame(d, [tones[3], tones[2], tones[1], tones[3]], 7, 22, Math.sin(t * TURN * 2) * 4),
];
