/*
 * Makes one actor for each entry of TONES: three layers of light that open shortly after one
 * another around a shared middle, then swell and fade as the time stop runs out. The drawings are
 * fixed strings, while turn, size and opacity are worked out from the frame alone.
 */
import { at, needle, scatter, star, turned } from '#content/art/light';
import type { Ramp } from '#content/art/palette';
import { circle, g, path } from '#content/art/svg';
import { TONES } from '#content/effects/kit/sprite';
import { FX, SHOW } from '#content/tables/kit/fx';
import { type Actor, track } from './kit/rig';

const MIDDLE = -75;
/**
 * The wheel lasts as long as the time stop, and its fade starts ten frames before the end. More
 * than 23 frames are needed, or the fade would start before the rays, the last layer, are fully
 * open at frame 13.
 */
const FRAMES = SHOW.ultimate.timeStop;
const FADING = FRAMES - 10;

/** Lines with a glow around them. */
const lit = (tones: Ramp, ...shapes: string[]): string =>
  at(
    0,
    MIDDLE,
    ...(
      [
        [tones[2], 12, 0.3],
        [tones[1], 5, 0.8],
        [tones[0], 2, 1],
      ] as const
    ).map(([stroke, width, opacity]) =>
      g({ fill: 'none', stroke, 'stroke-width': width, 'stroke-linejoin': 'round', opacity }, ...shapes),
    ),
  );

/** The wheel of light that opens behind whoever stops the time. */
function sigil(tones: Ramp, element: number): Actor {
  const around = (count: number, shape: (i: number) => string) =>
    scatter(count, 1, (_, i) => turned((i * 360) / count, shape(i)));
  const opening = (f: number, delay: number) =>
    track(f, [delay, 0.05], [delay + 9, 1, 'over'], [FADING, 1.04], [FRAMES, 1.5, 'in']);
  const spin = (f: number, delay: number, speed: number) => ({
    sx: opening(f, delay),
    sy: opening(f, delay),
    r: f * speed,
  });
  const seen = (_: number, f: number) => track(f, [0, 0], [5, 1], [FADING, 1], [FRAMES, 0]);
  // The bones sit where the art is centred, so the layers turn and grow in place instead of
  // swinging around the root.
  const bone = { parent: 'root', at: [0, MIDDLE] } as const;
  // Inside, even elements get two triangles half a turn apart, a star of six points. Odd ones get
  // three squares at 0, 120 and 240 degrees, which makes twelve points because a square repeats
  // every 90.
  const art = {
    rays: at(
      0,
      MIDDLE,
      g(
        { opacity: 0.55 },
        around(20, (i) => needle(30, i % 2 ? 170 : 230, 9, tones[i % 2 ? 2 : 1])),
      ),
    ),
    outer:
      lit(tones, circle(0, 0, 140), circle(0, 0, 114)) +
      at(
        0,
        MIDDLE,
        around(16, (i) => star(127, 0, i % 2 ? 6 : 11, tones[0])),
      ),
    inner: lit(
      tones,
      circle(0, 0, 52),
      around(2 + (element % 2), () => path(element % 2 ? 'M108 0L0 108L-108 0L0 -108z' : 'M108 0L-54 93.5L-54 -93.5z')),
    ),
  };
  return {
    name: String(FX.sigil(element)),
    scale: 0.8,
    offset: [0, -20],
    density: 1,
    bones: { root: { at: [0, 0] }, rays: bone, outer: bone, inner: bone },
    parts: Object.entries(art).map(([slot, drawing]) => ({
      slot,
      bones: [slot],
      art: { [slot]: drawing },
      glow: true,
    })),
    motions: {
      idle: {
        frames: FRAMES,
        pose: (_, f) => ({ rays: spin(f, 4, 0.8), outer: spin(f, 0, 1.6), inner: spin(f, 2, -2.6) }),
        seen: { rays: seen, outer: seen, inner: seen },
      },
    },
  };
}

/**
 * The index in TONES serves as the element, so the order there settles both the name from FX.sigil
 * and the inner shape.
 */
export default TONES.map(sigil);
