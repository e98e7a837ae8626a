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
  rays,
  rising,
  scaled,
  scatter,
  sigil,
  sparks,
  turned,
  wave,
} from '#content/art/light';
import { RAMPS, type Ramp } from '#content/art/palette';
import { circle, path } from '#content/art/svg';
import { uiEffect } from '#content/art/uiEffects';
import { DROP_LIGHTS } from '#content/tables/kit/fx';
import { FLAT } from './kit/elements';
import { played } from './kit/sprite';

/** What the effect player shows in the scene and over it: marks, portals, events, drops and the tap. */

type Origin = readonly [number, number];

/** Light that takes a figure away or brings it. */
const beam = (origin: Origin, tones: Ramp, count = 16) =>
  played(origin, count, [92, 280, 42], (d, t) =>
    faded(
      flare(t, 0.3) * 1.6,
      scaled(1, FLAT, sigil(d, tones, 88, t * 240)),
      column(d, tones, 66 * (1 - during(t, 0.7, 1) * 0.8), 270 * easeOut(during(t, 0, 0.4)) + 1),
      ...[0, 0.33, 0.66].map((shift) => {
        const run = (t * 2 + shift) % 1;
        return at(0, -run * 190, wave(d, tones, 66 - run * 18, 20, Math.sin(run * Math.PI)));
      }),
      rising(t * 2, tones, 16, 70, 250, 3),
    ),
  );

const burst = (origin: Origin, tones: Ramp) =>
  played(
    origin,
    14,
    [130, 200, 60],
    (d, t) =>
      wave(d, tones, 128 * easeOut(t), 128 * FLAT * easeOut(t), fade(t, 0.3)) +
      at(0, -70, halo(d, tones, 110, 110, flare(t)), rays(t, tones, 14, 125, 6, 2), sparks(t, tones, 22, 120, 120, 6)),
  );

/** How far below a drop's origin its icon touches the ground. */
const DROP_GROUND = 92;

function dropLight(quality: number, tones: Ramp, height: number, layerScale = 1) {
  const [id, x, y] = DROP_LIGHTS[quality]!;
  const light = played(
    [-x, DROP_GROUND / layerScale - y],
    14,
    [44, height + 8, 20],
    (d, t) =>
      scaled(
        1 / Math.sqrt(layerScale),
        1,
        halo(d, tones, 42, 17, 0.9),
        wave(d, tones, 42 * t + 1, 17 * t + 1, 1 - t),
        column(d, tones, 20, height, 0.7 + 0.3 * pulse(t)),
        rising(t, tones, Math.round(height / 20), 24, height, quality),
      ),
    true,
  );
  return { [id]: light };
}

export default {
  /** Under the locked target. */
  57: played(
    [350, 350],
    12,
    [76, 34, 34],
    (d, t) =>
      scaled(
        1,
        FLAT,
        wave(d, RAMPS.ruby, 58, 58, 0.9),
        scatter(4, 1, (_, i) =>
          turned(
            (i + t) * 90,
            path('M52 0L72 -12L66 0L72 12z', { fill: '#ffd868', stroke: '#560811', 'stroke-width': 2 }),
          ),
        ),
      ),
    true,
  ),
  /** The tap; played at half its size, around its middle. */
  7037: played([110, 110], 14, [110, 110, 110], (d, t) => {
    const own = during(t, 0, 0.6);
    return (
      halo(d, RAMPS.gold, 50, 50, fade(own, 0)) +
      circle(0, 0, 84 * easeOut(own), {
        fill: 'none',
        stroke: '#fff3c8',
        'stroke-width': 7 * (1 - own),
        opacity: 1 - own,
      }) +
      scaled(1.6, 1.6, sparks(t, RAMPS.gold, 7, 58, 58, 5))
    );
  }),
  /** Behind the banner of a new level. */
  7043: uiEffect('burst', [90, 30, 480, 230]),
  /** An event that is over, and a choice that was made. */
  7049: burst([0, 0], RAMPS.gold),
  7187: beam([0, 0], RAMPS.violet),
  /** Around the player while a portal takes them, and where they arrive. */
  7133: beam([90, 115], RAMPS.sapphire, 48),
  8710: beam([0, 0], RAMPS.aqua),
  /** A skill that the player wins from a monster. */
  259001: beam([190, 400], RAMPS.gold),
  /** An ancient altar that is used. */
  263001: { ...burst([195, 370], RAMPS.ruby), avatar: true },
  ...dropLight(3, RAMPS.sapphire, 70),
  ...dropLight(4, RAMPS.violet, 120),
  ...dropLight(5, RAMPS.amber, 170),
  ...dropLight(6, RAMPS.ruby, 220),
  ...dropLight(7, RAMPS.aqua, 150, 2),
};
