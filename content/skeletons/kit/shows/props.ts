/*
 * Draws the still pictures that skills are staged with, each an SVG fragment around (0, 0) plus a
 * flag for whether it glows. Every factory ends in `drawn`, which hands a fresh `Drawing` to a
 * painter and keeps what comes out as a `Prop`. Nothing moves here: the shows place, stretch and
 * fade the props afterwards, and rely on the sizes given here to do so. A `Ramp` is read from its
 * lightest tone to its deepest.
 */
import * as light from '#content/art/light';
import type { Ramp } from '#content/art/palette';
import { outline } from '#content/art/shapes';
import { circle, Drawing, ellipse, g, path } from '#content/art/svg';
import * as elements from '#content/effects/kit/elements';
import type { Prop } from './stage';

/** The drawings that skills are staged with. Lights are small, since they are stretched and have no edges. */

const { at, scaled, scatter, turned } = light;
const ICON = 512;

/**
 * The painter returns markup and registers gradients, masks and filters on `d` as it goes. Width
 * and height matter only to painters that read `d.w` and `d.h`.
 */
export function drawn(paint: (d: Drawing) => string, glows = false, width = 0, height = 0): Prop {
  const d = new Drawing(width, height);
  d.add(paint(d));
  // Strips the outer svg tag, so that the fragment can be nested; the `g` flag is needed to drop
  // both the opening and the closing one.
  return { svg: String(d).replace(/^<svg[^>]*>|<\/svg>$/g, ''), glows };
}

interface Stance {
  /** Degrees, to bring a slanted shape upright. */
  turn?: number;
  /**
   * Applied after `turn`, so a mirrored shape leans the other way on the screen.
   */
  mirrored?: boolean;
  /** (0, 0) is at its foot instead of in its middle. */
  stands?: boolean;
}

/** A shape of the icon set as a thing of coloured light, `size` pixels across. */
export const emblem = (shape: string, [white, bright, middle, deep]: Ramp, size: number, stance: Stance = {}): Prop =>
  drawn((d) => {
    // Strokes and blur are divided by this share, because the whole icon is scaled by it later: at
    // size 256 it is 0.5, and a line meant to be 7.62 pixels is drawn 15.24 wide.
    const share = size / ICON;
    const edge = (stroke: string, pixels: number, more = {}) =>
      path(outline(shape), {
        fill: stroke,
        stroke,
        'stroke-width': pixels / share,
        'stroke-linejoin': 'round',
        ...more,
      });
    const blur = d.def(
      `<filter id="@" x="-30%" y="-30%" width="160%" height="160%"><feGaussianBlur stdDeviation="${4 / share}"/></filter>`,
    );
    const fill = d.linear(`0 ${white}, .35 ${bright}, 1 ${middle}`, 70);
    const line = 2.5 + size / 50;
    // From back to front: blurred rim, dark outline, fill. The fill hides the inner half of the
    // outline.
    const body = at(
      -ICON / 2,
      -ICON / 2,
      edge(bright, line + 6, { filter: blur }),
      edge(deep, line),
      path(outline(shape), { fill }),
    );
    // A standing shape is raised by 0.46 of its size, not by half: at size 100 the icon's box runs
    // from -96 to 4, a little into the ground.
    return at(
      0,
      stance.stands ? -size * 0.46 : 0,
      scaled(stance.mirrored ? -share : share, share, turned(stance.turn ?? 0, body)),
    );
  });

/** 100 pixels in radius, like `ring` and `veil`. */
export const glow = (tones: Ramp): Prop => drawn((d) => light.halo(d, tones, 100), true);
/**
 * `ripple` divides its radius by these 100 pixels, so the two must change together.
 */
export const ring = (tones: Ramp): Prop => drawn((d) => light.wave(d, tones, 100));
export const veil = (color: string): Prop =>
  drawn((d) => circle(0, 0, 100, { fill: d.radial(`0 ${color}, .45 ${color} .8, 1 ${color} 0`) }));

export const star = (tones: Ramp, r: number): Prop =>
  drawn((d) => light.halo(d, tones, r * 0.8) + light.star(0, 0, r, tones[1]) + light.star(0, 0, r * 0.62, tones[0]));

export const rays = (tones: Ramp): Prop =>
  drawn((d) => {
    // The gradient spans the longer needles, 150 pixels; every other needle stops at 105.
    const fill = d.glow(`0 ${tones[0]}, .4 ${tones[1]} .9, 1 ${tones[2]} 0`, 0, 0, 150);
    return scatter(18, 3, (next, i) =>
      turned(i * 20 + next() * 9, light.needle(6, i % 2 ? 105 : 150, 3 + 4 * next(), fill)),
    );
  }, true);

/** Stands on (0, 0), 200 pixels high. */
export const beam = (tones: Ramp): Prop =>
  drawn((d) => {
    // The mask covers the same box as the path below, 15 pixels under zero included, which leaves
    // the foot room to fade.
    const mask = d.def(
      `<mask id="@"><rect x="-40" y="-200" width="80" height="215" fill="${d.linear('0 #000, .5 #fff, .92 #fff, 1 #000')}"/></mask>`,
    );
    const [white, bright, middle] = tones;
    const fill = d.linear(`0 ${middle} 0, .25 ${bright} .6, .5 ${white}, .75 ${bright} .6, 1 ${middle} 0`, 0);
    return path('M-40 -200H40V15H-40z', { fill, mask });
  }, true);

/** A magic circle, 150 pixels in radius, as it lies on the ground. */
export const circleOf = (tones: Ramp): Prop => drawn((d) => scaled(1, elements.FLAT, light.sigil(d, tones, 150, 15)));

/** A light that flies to the right, with its tail. */
export const comet = (tones: Ramp, r: number): Prop =>
  drawn((d) => {
    // A triangle whose point lies 7 radii behind the head: with `r` 20 it is 140 pixels long. The
    // narrow light one goes over the wide coloured one.
    const tail = (width: number, color: string) =>
      path(`M0 ${-width}L${-r * 7} 0L0 ${width}z`, { fill: d.along(`0 ${color}, 1 ${tones[2]} 0`, 0, 0, -r * 7, 0) });
    return (
      tail(r * 0.75, tones[2]) +
      tail(r * 0.4, tones[0]) +
      light.halo(d, tones, r * 1.5) +
      light.star(0, 0, r * 1.3, tones[0])
    );
  });

/** A straight cut along the x axis, 300 pixels long. */
export const cut = (tones: Ramp): Prop =>
  drawn(
    () =>
      light.needle(-150, 150, 11, tones[2]) +
      light.needle(-146, 146, 7, tones[1]) +
      light.needle(-135, 135, 3, tones[0]),
  );

export const crescent = (tones: Ramp): Prop => drawn((d) => elements.crescent(d, 0.42, tones, 130, 42));

/** Stands on (0, 0), like `flame` and `shard`. */
export const lightning = (tones: Ramp, seed: number): Prop => drawn(() => elements.lightning(tones, 340, 7, seed));
export const flame = (tones: Ramp): Prop => drawn((d) => elements.flame(d, tones, 34, 130, 10));
export const shard = (tones: Ramp): Prop => drawn(() => elements.shard(tones, 22, 90));
export const leaf = (tones: Ramp): Prop => drawn(() => elements.leaf(tones, 13));

export const drop = ([white, bright, middle]: Ramp): Prop =>
  drawn((d) => circle(0, 0, 9, { fill: d.radial(`0 ${white}, .5 ${bright}, 1 ${middle}`, 0.35, 0.3, 0.7) }));

export const cloud = ([, bright, middle, deep]: Ramp): Prop =>
  drawn((d) =>
    scatter(13, 4, (next, i) => {
      // Since 5 and 13 share no factor, each of the 13 columns from -144 to 144 is used once, but
      // out of order: -144, -24, 96 and so on.
      const x = (((i * 5) % 13) - 6) * 24;
      const fill = d.radial(`0 ${deep}, .7 ${middle}, 1 ${bright}`, 0.5, 0.25, 0.8);
      // The puffs shrink from 58 by 34 in the middle to 34 by 22 at the ends.
      return ellipse(x, next() * 24 - 12 + i, 58 - Math.abs(x) / 6, 34 - Math.abs(x) / 12, { fill });
    }),
  );

/** A broken hoop of wind, seen at a slant. */
export const gust = (tones: Ramp): Prop =>
  drawn(() =>
    g(
      { fill: 'none', 'stroke-linecap': 'round', 'stroke-dasharray': '250 70 90 40' },
      ...(
        [
          [2, 15, 0.45],
          [1, 8, 0.9],
          [0, 3, 1],
        ] as const
      ).map(([tone, width, opacity]) =>
        ellipse(0, 0, 100, 26, { stroke: tones[tone], 'stroke-width': width, opacity }),
      ),
    ),
  );

/**
 * Only the inner three quarters look solid, about 81 pixels when `r` is 110; the rest is a halo
 * that fades out.
 */
export const orb = ([white, bright, middle]: Ramp, r: number): Prop =>
  drawn((d) =>
    circle(0, 0, r, { fill: d.radial(`0 ${white}, .62 ${white}, .74 ${bright}, .78 ${middle} .6, 1 ${middle} 0`) }),
  );
