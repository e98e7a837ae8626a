/*
 * Paints the effects that lie on or under a unit, from heals and curses to ground warnings, auras
 * and dust. Small painters for motes, bubbles and signs are combined by builders such as blessing,
 * aura, ward and orbit, which take a ramp and often a shape. Builders based on sprite play once
 * and fade out; those based on loopSprite must meet their own start again. The exported table
 * binds the results to FX ids and to the numeric state flags.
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
  pulse,
  scaled,
  scatter,
  sigil,
  TURN,
  wave,
} from '#content/art/light';
import { RAMPS, type Ramp } from '#content/art/palette';
import { outline } from '#content/art/shapes';
import { circle, type Drawing, ellipse, path } from '#content/art/svg';
import { FX } from '#content/tables/kit/fx';
import { debris, FLAT, MOTES, shard } from './kit/elements';
import { loopSprite, sprite, TONES } from './kit/sprite';

/** What lies on a unit or on the ground under it: help, harm, buffs and dust. */

type Mote = (d: Drawing, tones: Ramp, t: number) => string;

/**
 * Ignores the drawing and the time, but keeps the signature of a Mote, so these fixed shapes can
 * be passed wherever an entry of MOTES can.
 */
const mote =
  (shape: string): Mote =>
  (_, tones) =>
    path(shape, { fill: tones[0], stroke: tones[2], 'stroke-width': 2, 'stroke-linejoin': 'round' });
/**
 * A plus sign 18 units wide and high, with arms 6 thick, centred on the origin.
 */
const CROSS = mote('M-3 -9H3V-3H9V3H3V9H-3V3H-9V-3H-3z');
/**
 * An arrowhead that points up, since y grows downward and its tip is at -10.
 */
const CHEVRON = mote('M0 -10L10 2V9L0 -1L-10 9V2z');

/** Motes that rise around a figure. */
const motes = (d: Drawing, t: number, tones: Ramp, shape: Mote, count: number, height: number): string =>
  scatter(count, 3, (next, i) => {
    // The angles are spread evenly, 36 degrees apart for ten motes, while each mote has its own
    // phase in the climb.
    const [run, angle] = [(t + next()) % 1, (i / count) * TURN];
    // The factor 1.3 lifts the sine above 1 from about 0.28 to 0.72 of the run, so a mote stays at
    // full strength there. It is still 0 at both ends, where the mote drops back to its start.
    return faded(
      Math.sin(run * Math.PI) * 1.3,
      at(Math.cos(angle) * 44, Math.sin(angle) * 14 - run * height, shape(d, tones, t)),
    );
  });

/**
 * The gradient is nearly clear up to 55% of the radius and strongest at 97%, so a figure inside
 * stays visible. The small highlight is turned about the centre and lands at the upper left: for a
 * radius of 100, at about (-40, -57).
 */
const bubble = (d: Drawing, [light, bright, middle]: Ramp, r: number): string =>
  circle(0, 0, r, { fill: d.radial(`.55 ${middle} .04, .88 ${bright} .32, .97 ${light} .9, 1 ${bright} 0`) }) +
  ellipse(0, -r * 0.7, r * 0.3, r * 0.1, { fill: light, opacity: 0.55, transform: 'rotate(-35)' });

/**
 * Expects an outline in a 512-unit box and centres it on the origin. The stroke scales along: at
 * size 24 its 40 units become about 1.9.
 */
const sign = (shape: string, tones: Ramp, size: number): string =>
  scaled(
    size / 512,
    size / 512,
    at(
      -256,
      -256,
      path(outline(shape), { fill: tones[0], stroke: tones[2], 'stroke-width': 40, 'paint-order': 'stroke' }),
    ),
  );

/**
 * The flare wraps the wave, the column and the motes, so the whole blessing swells and dies as
 * one.
 */
const blessing = (tones: Ramp, shape: Mote) =>
  sprite(14, [76, 190, 34], (d, t) =>
    faded(
      flare(t) * 1.4,
      wave(d, tones, 74 * easeOut(t), 74 * FLAT * easeOut(t)),
      column(d, tones, 58, 180, 0.3),
      motes(d, t, tones, shape, 10, 150),
    ),
  );

/**
 * The quiet, looping counterpart of blessing: five motes climb 46 instead of ten climbing 150, and
 * the ring only pulses.
 */
const aura = (tones: Ramp, shape: Mote) =>
  loopSprite(
    16,
    [60, 104, 28],
    (d, t) => wave(d, tones, 52, 52 * FLAT, 0.3 + 0.2 * pulse(t)) + faded(0.8, motes(d, t, tones, shape, 5, 46)),
  );

/**
 * The reach is fitted to the bubble. At pulse 1 its radius is 110 around y = -90, so it spans -200
 * to 20 within the limits of -202 and 22.
 */
const ward = (tones: Ramp) =>
  loopSprite(10, [112, 202, 22], (d, t) =>
    at(0, -90, faded(0.35 + 0.2 * pulse(t), bubble(d, tones, 108 + 2 * pulse(t)))),
  );

/** Three signs that circle a figure. */
const orbit = (shape: string, tones: Ramp) =>
  loopSprite(14, [70, 90, 4], (_, t) =>
    scatter(3, 1, (_next, i) => {
      // Over one loop each sign moves only a third of the circle, into the place of the next. The
      // signs are alike, so the loop still closes.
      const angle = ((i + t) / 3) * TURN;
      // A positive sine means lower on screen and nearer: there the sign has size 28 and full
      // opacity, at the far side size 20 and 0.3.
      return faded(
        0.65 + 0.35 * Math.sin(angle),
        at(Math.cos(angle) * 52, -48 + Math.sin(angle) * 18, sign(shape, tones, 24 + 4 * Math.sin(angle))),
      );
    }),
  );

/**
 * The extra 24 at each side makes room for the puffs, whose radius stays below 22 even at the full
 * reach.
 */
const dust = ([light, bright]: Ramp, reach: number) =>
  sprite(10, [reach + 24, 50, 28], (d, t) =>
    scatter(9, 2, (next) => {
      // The easing throws the puffs sideways quickly at first, while they rise evenly by less than
      // 24.
      const [x, y] = [(next() * 2 - 1) * reach * easeOut(t), -next() * 24 * t];
      return circle(x, y, 8 + 14 * t * (0.5 + next() / 2), {
        fill: d.radial(`0 ${light} .8, .7 ${bright} .5, 1 ${bright} 0`),
        opacity: fade(t, 0.2),
      });
    }),
  );

/**
 * The auras skip the plain tone. Because slice(1) shifts the index, i + 1 restores the element
 * number, so TONES[1] meets MOTES[1] and FX.aura(1).
 */
export default {
  [FX.heal]: blessing(RAMPS.jade, CROSS),
  [FX.powerUp]: blessing(RAMPS.amber, CHEVRON),
  [FX.shield]: sprite(14, [96, 164, 28], (d, t) =>
    at(
      0,
      -68,
      faded(
        fade(t, 0.6),
        bubble(d, RAMPS.sapphire, 86 * easeOut(during(t, 0, 0.4))),
        faded(flare(t, 0.3), sign('shield', RAMPS.sapphire, 50 + 40 * t)),
      ),
    ),
  ),
  [FX.curse]: sprite(14, [76, 200, 34], (d, t) =>
    faded(
      flare(t) * 1.4,
      scaled(1, FLAT, sigil(d, TONES[8]!, 72, -t * 120)),
      motes(d, t, TONES[8]!, MOTES[8]!, 10, 110),
      at(0, -160 + 50 * easeOut(t), halo(d, TONES[8]!, 40), sign('death-skull', TONES[8]!, 56)),
    ),
  ),
  [FX.warning]: loopSprite(
    10,
    [160, 70, 70],
    (d, t) =>
      ellipse(0, 0, 156, 156 * FLAT, {
        fill: d.radial('0 #ff3020 .1, .85 #ff3020 .3, 1 #ff5030 .55'),
        stroke: '#ff8a6a',
        'stroke-width': 3,
      }) + wave(d, RAMPS.ruby, 156 * t + 1, 156 * FLAT * t + 1, 0.8),
  ),
  [FX.shock]: sprite(
    12,
    [190, 190, 84],
    (d, t) =>
      [1, 0.7]
        .map((share) => wave(d, TONES[5]!, 188 * share * easeOut(t), 188 * FLAT * share * easeOut(t), fade(t, 0.3)))
        .join('') + debris(t, 22, 175, (size) => shard(TONES[5]!, size * 1.3, size * 2)),
  ),
  [FX.poison]: loopSprite(
    14,
    [110, 90, 48],
    (d, t) =>
      ellipse(0, 0, 108, 108 * FLAT, { fill: d.radial('0 #b8f040 .7, .7 #4a9a1c .65, .9 #2c5a14 .5, 1 #2c5a14 0') }) +
      scatter(12, 5, (next) => {
        const [x, y, run] = [(next() * 2 - 1) * 75, (next() * 2 - 1) * 24, (t + next()) % 1];
        // Each bubble grows from radius 2 to 11 while it climbs 48 from its fixed spot in the
        // pool.
        return faded(fade(run, 0.7), at(x, y - run * 48, bubble(d, TONES[6]!, 2 + run * 9)));
      }),
  ),
  [FX.dust[0]]: dust(RAMPS.bone, 70),
  [FX.dust[1]]: dust(RAMPS.bone, 40),
  [FX.dust[2]]: dust(RAMPS.violet, 50),
  ...Object.fromEntries(TONES.slice(1).map((tones, i) => [FX.aura(i + 1), aura(tones, MOTES[i + 1]!)])),
  [FX.shieldAura]: ward(RAMPS.sapphire),
  [FX.healAura]: aura(RAMPS.jade, CROSS),
  // The flags of a unit's state: shield, haste, toughness, frenzy, thorns, menace and shelter.
  250037: ward(RAMPS.gold),
  250030: aura(RAMPS.aqua, CHEVRON),
  250013: orbit('shield', RAMPS.steel),
  250006: aura(RAMPS.ruby, MOTES[1]!),
  250014: orbit('thorny-vine', RAMPS.jade),
  250024: orbit('death-skull', RAMPS.violet),
  250022: orbit('feathered-wing', RAMPS.gold),
};
