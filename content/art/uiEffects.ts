import type { Effect } from './effect';
import type { Material } from './icons';
import {
  at,
  column,
  easeOut,
  fade,
  faded,
  flare,
  glint,
  halo,
  needle,
  pulse,
  rays,
  rising,
  scaled,
  scatter,
  sigil,
  sparks,
  TURN,
  turned,
  wave,
} from './light';
import { RAMPS, type Ramp } from './palette';
import { type Drawing, draw, g, rect } from './svg';

/** Draws one frame around (0, 0); `rx` and `ry` are half the size of what the effect adorns. */
type Painter = (d: Drawing, t: number, tones: Ramp, rx: number, ry: number) => string;

/** Room around the size for glows that reach beyond it. */
const BLEED = 14;
const SHEET = 2040;

function glowFrame(d: Drawing, t: number, tones: Ramp, rx: number, ry: number, radius: number): string {
  const edge = (stroke: string, width: number, more = {}) =>
    rect(-rx, -ry, 2 * rx, 2 * ry, radius, { fill: 'none', stroke, 'stroke-width': width, ...more });
  const half = 2 * (rx + ry) - radius * (4 - Math.PI);
  const runner = (share: number, width: number, stroke: string) =>
    edge(stroke, width, {
      'stroke-linecap': 'round',
      'stroke-dasharray': `${half * share} ${half * (1 - share)}`,
      'stroke-dashoffset': half * (share - t),
    });
  return faded(
    0.75 + 0.25 * pulse(t),
    ...[22, 15, 9].map((width) => edge(tones[1], width, { opacity: 0.14 })),
    edge(d.linear(`0 ${tones[0]}, 1 ${tones[1]}`), 3),
    faded(0.5, runner(0.3, 7, tones[1])),
    runner(0.14, 5, tones[0]),
  );
}

/** Each look with its number of frames and whether it loops without a seam. */
const LOOKS = {
  /** Loops: a lit edge with two lights that run around it, for cells and buttons. */
  frame: [16, true, (d, t, tones, rx, ry) => glowFrame(d, t, tones, rx, ry, Math.min(12, rx, ry))],
  /** Loops: the same for round and pill-shaped things. */
  ring: [16, true, (d, t, tones, rx, ry) => glowFrame(d, t, tones, rx, ry, Math.min(rx, ry))],
  /** Loops: a breathing glow with slowly turning rays, for behind a prize. */
  glow: [
    16,
    true,
    (d, t, tones, rx, ry) => {
      const beam = d.along(`0 ${tones[0]} .8, 1 ${tones[1]} 0`, 0, 0, rx, 0);
      const beams = scatter(12, 1, (_, i) =>
        turned(i * 30 + t * 60, needle(0, rx * (i % 2 ? 0.8 : 1), rx * 0.07, beam)),
      );
      return halo(d, tones, rx, ry, 0.5 + 0.25 * pulse(t)) + scaled(1, ry / rx, beams);
    },
  ],
  /** Loops: stars that come and go. */
  sparkle: [
    14,
    true,
    (_, t, tones, rx, ry) =>
      scatter(Math.min(40, 6 + Math.round((rx * ry) / 500)), 3, (next) => {
        const [x, y, size, strength] = [next() * 2 - 1, next() * 2 - 1, 5 + next() * 8, Math.sin((t + next()) * TURN)];
        return glint(x * rx, y * ry, size * Math.max(0, strength), tones, strength);
      }),
  ],
  /** Loops: a magic circle on the ground with rising sparks, for under a figure. */
  circle: [
    16,
    true,
    (d, t, tones, rx, ry) => scaled(1, ry / rx, sigil(d, tones, rx, t * 60)) + rising(t, tones, 10, rx * 0.8, ry, 5),
  ],
  /** Once: a flash with rays and sparks. */
  burst: [
    12,
    false,
    (d, t, tones, rx, ry) =>
      halo(d, tones, rx * (0.4 + 0.6 * t), ry * (0.4 + 0.6 * t), fade(t, 0.1)) +
      wave(d, tones, rx * easeOut(t), ry * easeOut(t), flare(t) * 0.8) +
      scaled(1, ry / rx, rays(t, tones, 14, rx, 3 + rx * 0.04, 2)) +
      sparks(t, tones, 18, rx, ry, 4),
  ],
  /** Once: a column of light with rings that rise. */
  levelUp: [
    14,
    false,
    (d, t, tones, rx, ry) =>
      at(
        0,
        ry - rx * 0.3,
        faded(
          flare(t),
          halo(d, tones, rx, rx * 0.3),
          column(d, tones, rx * 0.7, (2 * ry - rx * 0.3) * easeOut(t)),
          ...[1, 0.7, 0.4].map((way) =>
            at(0, -ry * 1.3 * way * t, wave(d, tones, rx * (1 - 0.3 * t * way), rx * 0.24)),
          ),
          rising(t * 0.8, tones, 18, rx * 0.8, 2 * ry - rx * 0.4, 6),
        ),
      ),
  ],
  /** Once, or again and again: a gleam that crosses from left to right. */
  sweep: [
    14,
    false,
    (d, t, tones, rx, ry) => {
      const band = Math.max(24, Math.min(rx, ry) * 0.6);
      const x = (2 * t - 1) * (rx + band + ry * 0.36);
      const fill = d.linear(`0 ${tones[1]} 0, .5 ${tones[0]} .85, 1 ${tones[1]} 0`, 0);
      const gleam = g({ transform: 'skewX(-20)' }, rect(x - band, -ry, 2 * band, 2 * ry, 0, { fill }));
      return g({ 'clip-path': d.clip(rect(-rx, -ry, 2 * rx, 2 * ry, Math.min(12, rx, ry))) }, gleam);
    },
  ],
} as const satisfies Record<string, readonly [frames: number, loops: boolean, paint: Painter]>;

export type Look = keyof typeof LOOKS;

/**
 * A window effect of a known look. `rect` is what it adorns, measured from the position at which the effect is played
 * and before its scale: an effect that is played at (-20, -20) of a cell of 110 takes `[20, 20, 110, 110]`. For a play
 * with an anchor of 0.5, take `[0, 0, width, height]`.
 */
export function uiEffect(
  look: Look,
  [x, y, width, height]: readonly [number, number, number, number],
  tone: Material = 'gold',
): Effect {
  const [wanted, loops, paint] = LOOKS[look];
  const [w, h] = [Math.ceil(width) + 2 * BLEED, Math.ceil(height) + 2 * BLEED];
  const count = Math.min(wanted, Math.floor(SHEET / (w + 2)) * Math.floor(SHEET / (h + 2)));
  const frame = (t: number) =>
    draw(w, h, (d) => d.add(at(w / 2, h / 2, paint(d, t, RAMPS[tone], width / 2, height / 2))));
  return {
    size: [width, height],
    center: [x + width / 2, y + height / 2],
    frames: Array.from({ length: count }, (_, i) => frame(loops ? i / count : i / (count - 1))),
  };
}
