/*
 * Paints the looping lights of the main city, such as whirls, smoke, twinkles, falls and
 * fireworks. Functions that return a Painter describe the picture at time t, and loop samples it
 * at i / count and sets size and centre. Since t never reaches 1, a painter has to arrive at its
 * first picture again at t = 1. Random values are drawn anew for each frame, so the order of the
 * next() calls must not depend on t.
 */
import type { Effect } from '#content/art/effect';
import type { Material } from '#content/art/icons';
import {
  at,
  fade,
  faded,
  flare,
  glint,
  halo,
  pulse,
  rays,
  rising,
  scaled,
  scatter,
  sparks,
  TURN,
  turned,
} from '#content/art/light';
import { RAMPS } from '#content/art/palette';
import { circle, type Drawing, draw, ellipse, path, rect } from '#content/art/svg';

/** The loops of the main city. */

type Painter = (d: Drawing, t: number) => string;
/**
 * Serves both as width and height and as an x, y offset.
 */
type Pair = readonly [number, number];

/** Painted around (0, 0), which lies at `center` from where the effect is played. */
const loop = ([w, h]: Pair, count: number, paint: Painter, center: Pair = [0, 0]): Effect => ({
  size: [w, h],
  center,
  frames: Array.from({ length: count }, (_, i) => draw(w, h, (d) => d.add(at(w / 2, h / 2, paint(d, i / count))))),
});

/**
 * The arms are drawn for a radius of 50 and then stretched: 44 by 52 scales them by 0.88 and 1.04.
 * Five arms stand 72 degrees apart, and a loop turns them by just that angle, so each takes the
 * place of the next.
 */
const whirl =
  (tone: Material, rx: number, ry: number): Painter =>
  (d, t) => {
    const [light, bright] = RAMPS[tone];
    const fill = d.glow(`0 ${light} .95, .6 ${bright} .55, 1 ${bright} 0`, 0, 0, 50);
    const arms = scatter(5, 1, (_, i) =>
      turned((i + t) * 72, path('M0 0C14 -16 42 -8 46 22C34 0 16 -6 0 0z', { fill })),
    );
    return scaled(rx / 50, ry / 50, arms) + halo(d, RAMPS[tone], rx * 0.6, ry * 0.6, 0.5 + 0.3 * pulse(t));
  };

/**
 * A puff climbs from rise / 2 to -rise / 2, so the column is centred on the origin.
 */
const smoke =
  (color: string, rise: number, puffs: number): Painter =>
  (d, t) =>
    scatter(puffs, 2, (next, i) => {
      // Puffs are spaced evenly in age; three of them start at 0, 0.33 and 0.67.
      const age = (t + i / puffs) % 1;
      const fill = d.radial(`0 ${color} .75, .6 ${color} .4, 1 ${color} 0`);
      // The squared age makes the drift to the right slow at first and then faster, while the
      // radius grows evenly from 6 to 20.
      return circle(age * age * 18 + (next() - 0.5) * 10 * age - 6, rise / 2 - age * rise, 6 + age * 14, {
        fill,
        opacity: flare(age, 0.12),
      });
    });

/**
 * The radii are half widths: glints fall anywhere within rx and ry on each side of the origin.
 */
const twinkle =
  (tone: Material, count: number, rx: number, ry: number, size = 8): Painter =>
  (_, t) =>
    scatter(count, 5, (next) => {
      // Cutting the sine off at 0 keeps each glint dark for half of the loop, at its own phase.
      const [x, y, strength] = [next() * 2 - 1, next() * 2 - 1, Math.max(0, Math.sin((t + next()) * TURN))];
      // Strength drives both size and opacity, so at 0.5 a glint of size 8 is drawn at 4.
      return glint(x * rx, y * ry, size * strength, RAMPS[tone], strength);
    });

/**
 * Three equal glints each move a third of the way round per loop and so close it, on a flat
 * ellipse inside the pulsing halo.
 */
const beacon =
  (tone: Material, r: number): Painter =>
  (d, t) =>
    halo(d, RAMPS[tone], r, r, 0.35 + 0.35 * pulse(t)) +
    scatter(3, 1, (_, i) => {
      const angle = ((t + i) / 3) * TURN;
      return glint(Math.cos(angle) * r * 0.75, Math.sin(angle) * r * 0.3, 6, RAMPS[tone]);
    });

/**
 * The centre lies 45 below the play position, half the height of 90, so the water starts at that
 * position and runs down.
 */
const fall = (color: string): Effect =>
  loop(
    [24, 90],
    12,
    (d, t) =>
      path('M-4 -45h8l4 90h-16z', { fill: d.linear(`0 ${color} .9, .6 ${color} .45, 1 ${color} 0`) }) +
      scatter(9, 3, (next) => {
        // The range of -4.6 to 3.4 is for the left edge; with a width of 1.3 the drops cover the
        // 8-unit top almost evenly.
        const [x, age] = [next() * 8 - 4.6, (t + next()) % 1];
        // Drops spread by up to 1.7 as the stream widens from 8 to 16. They end at y = 43 with
        // their length of 12, just inside the frame, and are clear by then.
        return rect(x * (1 + age * 0.7), -45 + age * 76, 1.3, 12, 0.6, { fill: '#fff', opacity: 1 - age });
      }),
    [0, 45],
  );

/**
 * The burst fades out toward the end of the loop, which hides the restart. A centre of half the
 * size puts the top left corner at the play position.
 */
const firework = (tone: Material): Effect =>
  loop(
    [160, 160],
    18,
    (_, t) => faded(fade(t, 0.5), rays(t, RAMPS[tone], 18, 70, 2, 2), sparks(t, RAMPS[tone], 26, 72, 72, 4)),
    [80, 80],
  );

/**
 * The seed gives each of the three bubble effects its own pattern of motes.
 */
const bubbles = (tone: Material, center: Pair, seed: number): Effect =>
  loop([70, 90], 12, (_, t) => at(0, 32, rising(t, RAMPS[tone], 4, 28, 64, seed)), center);

/**
 * In 6005 the smoke runs twice and the embers three times within 72 frames. Both are whole
 * numbers, so the two cycles of 36 and 24 frames meet again at the end.
 */
export default {
  6001: loop([100, 120], 16, whirl('violet', 44, 52)),
  6002: loop([64, 76], 16, smoke('#e8fbff', 40, 3), [6, -20]),
  6003: loop([90, 100], 24, whirl('aqua', 40, 46)),
  6004: loop([84, 84], 18, beacon('violet', 38), [7, 18]),
  6005: loop(
    [80, 120],
    72,
    (d, t) => smoke('#d8c4d4', 78, 6)(d, (t * 2) % 1) + at(-6, 40, rising((t * 3) % 1, RAMPS.amber, 4, 8, 50, 1)),
    [3, -45],
  ),
  6006: loop([110, 100], 30, twinkle('gold', 8, 42, 36)),
  6007: loop([110, 60], 30, twinkle('gold', 6, 42, 18, 7)),
  /** Fireflies. */
  6008: loop(
    [440, 150],
    30,
    (d, t) =>
      scatter(22, 7, (next) => {
        // Positions stay within 205 and 60 of the middle, which leaves room in the 440 by 150
        // frame for the drift and the radius of 3.
        const [x, y, phase] = [next() * 410 - 205, next() * 120 - 60, (t + next()) * TURN];
        const fill = d.radial('0 #fff, .25 #ffe08a .8, 1 #ffc050 0');
        // One phase steers both the small drift and the glow, so each firefly is brightest at the
        // same point of its path.
        return circle(x + Math.cos(phase) * 3, y + Math.sin(phase) * 2, 3, {
          fill,
          opacity: 0.5 + 0.5 * Math.sin(phase),
        });
      }),
    [200, 70],
  ),
  6009: fall('#c4f0ff'),
  6010: loop([56, 56], 14, beacon('aqua', 24)),
  6011: loop([140, 140], 16, beacon('ruby', 64), [60, 100]),
  6013: loop([100, 120], 16, whirl('ruby', 46, 54), [60, 20]),
  6014: loop([110, 100], 30, twinkle('ruby', 10, 42, 36)),
  6015: fall('#ffd27a'),
  6016: loop([100, 120], 16, whirl('amber', 46, 54), [26, 8]),

  7217: bubbles('ruby', [25, 30], 1),
  7218: bubbles('sapphire', [30, 45], 2),
  7219: bubbles('amber', [35, 45], 3),

  /** A sky lantern. */
  8022: loop([44, 52], 16, (d, t) =>
    at(
      0,
      pulse(t) * 3,
      halo(d, RAMPS.amber, 20, 22, 0.7),
      path('M-5 9L-8 -7Q0 -13 8 -7L5 9z', { fill: d.linear('0 #f07838, 1 #fff4c0') }),
    ),
  ),
  8023: firework('rose'),
  8024: firework('aqua'),
  8025: firework('gold'),
  8026: loop(
    [420, 120],
    8,
    (d, t) => ellipse(0, 0, 200, 54, { fill: d.radial('0 #e4ecff .4, 1 #e4ecff 0'), opacity: 0.94 + 0.06 * pulse(t) }),
    [210, 60],
  ),
  8027: loop([100, 120], 16, whirl('frost', 42, 52), [50, 102]),
} satisfies Record<number, Effect>;
