/*
 * Paints the blows, strikes, barrages, casts and bolts of each element, and the four weapon
 * slashes. The builders take a ramp, and some also the element number, which picks the matching
 * strike or mote. Bolts loop, while the rest play once, so only a bolt has to end where it began.
 * The table at the end runs the builders over TONES and files the results under ids from FX.
 */
import {
  at,
  column,
  during,
  easeOut,
  fade,
  faded,
  flare,
  halo,
  needle,
  rays,
  rising,
  scaled,
  sigil,
  sparks,
  TURN,
  turned,
  wave,
} from '#content/art/light';
import { RAMPS, type Ramp } from '#content/art/palette';
import { FX } from '#content/tables/kit/fx';
import { crescent, FLAT, MOTES, strike } from './kit/elements';
import { loopSprite, sprite, TONES } from './kit/sprite';

/** Blows and skills, in the light of each element. */

const hit = (tones: Ramp) =>
  sprite(7, [64, 64, 64], (d, t) =>
    [
      halo(d, tones, 50 * (1 - t * 0.4), undefined, fade(t, 0)),
      wave(d, tones, 48 * easeOut(t), undefined, fade(t, 0.2) * 0.7),
      rays(t, tones, 9, 62, 5, 3),
      faded(fade(t, 0.2), turned(-32, needle(-62, 62, 6 * (1 - t), tones[0]))),
    ].join(''),
  );

/** Where the strikes of a barrage come down, back to front: x, y, size and start. */
const BARRAGE = [
  [-60, -42, 0.6, 0.22],
  [70, -38, 0.6, 0.08],
  [-125, -4, 0.66, 0.02],
  [128, 2, 0.66, 0.28],
  [0, 0, 1.1, 0.36],
  [-72, 42, 0.62, 0.14],
  [66, 46, 0.62, 0.42],
] as const;

/**
 * The seal opens first, the strikes come down at staggered times, and the blast spreads from 0.38
 * on, just after the large middle strike starts at 0.36.
 */
const barrage = (tones: Ramp, element: number) =>
  sprite(20, [200, 280, 90], (d, t) => {
    const opened = easeOut(during(t, 0, 0.2));
    const blast = during(t, 0.38, 0.85);
    // Later entries cover earlier ones: the seal and the wave lie under the strikes, the halo and
    // sparks over them.
    return [
      faded(fade(t, 0.75) * opened, scaled(opened, opened * FLAT, sigil(d, tones, 190, t * 120))),
      blast ? wave(d, tones, 198 * easeOut(blast), 198 * FLAT * easeOut(blast), fade(blast, 0.3)) : '',
      ...BARRAGE.map(([x, y, size, start]) => {
        // Each strike takes 0.58 of the play. The latest starts at 0.42 and so would end exactly
        // at 1; a later start would be cut off.
        const own = during(t, start, start + 0.58);
        // A strike that has not begun or is already over adds no markup.
        return own > 0 && own < 1 ? at(x, y, scaled(size, size, strike(d, own, element, tones))) : '';
      }),
      blast
        ? at(0, -70, halo(d, tones, 150, 130, flare(blast, 0.12) * 0.55), sparks(blast, tones, 26, 190, 130, 2))
        : '',
    ].join('');
  });

const cast = (tones: Ramp) =>
  sprite(18, [116, 170, 52], (d, t) => {
    const opened = easeOut(during(t, 0, 0.25));
    // The outer fade covers seal, column and motes together, so they vanish as one.
    return faded(
      fade(t, 0.75),
      scaled(opened, opened * FLAT, sigil(d, tones, 112, t * 180)),
      column(d, tones, 70, 165, flare(t, 0.5) * 0.7),
      rising(t * 1.5, tones, 18, 90, 160, 4),
    );
  });

/** Points up; the flight turns it. */
const bolt = (tones: Ramp, element: number) =>
  loopSprite(8, [30, 30, 80], (d, t) =>
    [
      turned(90, needle(-16, 78, 13, d.along(`0 ${tones[1]}, 1 ${tones[2]} 0`, 0, 0, 78, 0))),
      ...[0, 1, 2].map((i) => {
        // The three motes are a third of a cycle apart: at t = 0.5 their runs are 0.5, 0.83 and
        // 0.17.
        const run = (t + i / 3) % 1;
        // A mote is fully faded when it reaches 72 below the origin, so its return to 22 is not
        // seen.
        return faded(1 - run, at(Math.sin(i * 2 + t * TURN) * 9, 22 + run * 50, MOTES[element]!(d, tones, t)));
      }),
      halo(d, tones, 28),
      halo(d, tones, 16),
    ].join(''),
  );

/** The trail of the leader's weapon, facing right. */
const slash = (angle: number, flatness: number, tones: Ramp, thickness = 26) =>
  sprite(8, [110, 110, 110], (d, t) => turned(angle, scaled(1, flatness, crescent(d, t, tones, 96, thickness))));

const STEEL: Ramp = ['#ffffff', '#cfe6ff', '#6aa8ff', '#1a2c5a'];

/**
 * The index in TONES is the element number for the ids and for the motes, so reordering TONES
 * recolours every skill. The second slash has a flatness of -0.75, which mirrors its crescent top
 * to bottom.
 */
export default {
  ...Object.fromEntries(
    TONES.flatMap((tones, element) => [
      [FX.hit(element), hit(tones)],
      [FX.strike(element), sprite(14, [104, 250, 46], (d, t) => strike(d, t, element, tones))],
      [FX.barrage(element), barrage(tones, element)],
      [FX.cast(element), cast(tones)],
      [FX.bolt(element), bolt(tones, element)],
    ]),
  ),
  [FX.slashes[0]]: slash(14, 0.8, STEEL),
  [FX.slashes[1]]: slash(-16, -0.75, STEEL),
  [FX.slashes[2]]: slash(4, 0.36, STEEL, 34),
  [FX.slashes[3]]: slash(8, 1, RAMPS.amber, 40),
};
