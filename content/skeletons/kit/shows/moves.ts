import { during, easeOut, fade, flare, TURN } from '#content/art/light';
import type { Ramp } from '#content/art/palette';
import { dice } from '#content/art/svg';
import { FLAT } from '#content/effects/kit/elements';
import { track } from '../rig';
import { glow, rays, ring } from './props';
import { type Piece, type Pieces, type Place, type Prop, play } from './stage';

/** Ways in which props move. The victim's feet are at (0, 0), and the attacker stands to the left. */

export type Spot = readonly [x: number, y: number];

/** The middle of the victim, and about where the attacker holds its weapon. */
export const BODY = -65;
export const HAND: Spot = [-170, -85];
/** Above the screen's edge. */
export const SKY = -460;

export const mix = (from: number, to: number, t: number): number => from + (to - from) * t;
/** Fades in and out over these shares of the time. */
export const visible = (t: number, coming = 0.12, going = 0.2): number => Math.min(t / coming, (1 - t) / going, 1);

/** `count` of something, each with chance that falls the same way in every build. */
export function many(count: number, make: (i: number, next: () => number) => Piece | Pieces): Pieces {
  const next = dice(count);
  // The first numbers of a small seed lie close together.
  for (let i = 0; i < 4; i++) next();
  return Array.from({ length: count }, (_, i) => make(i, next));
}

/** A place on a ring around the victim; `share` is that of a whole turn. */
export const around = (share: number, radius: number): Spot => [
  Math.cos(share * TURN) * radius,
  Math.sin(share * TURN) * radius * FLAT,
];

/** Springs up in a place, and fades at the end. */
export const appear = (prop: Prop, from: number, to: number, [x, y]: Spot, more: Piece['place'] = () => ({})): Piece =>
  play(prop, from, to, (t, f) => {
    const { s = 1, a = 1, ...rest } = more(t, f);
    const grown = track(f, [from, 0.2], [from + 7, 1, 'over']);
    return { x, y, ...rest, s: s * grown, a: a * Math.min(during(f, from, from + 3), 1 - during(f, to - 8, to)) };
  });

/** Breaks out of the ground; for props that stand. */
export const sprout = (prop: Prop, from: number, to: number, [x, y]: Spot, s = 1, r = 0): Piece =>
  play(prop, from, to, (_, f) => ({
    x,
    y,
    s,
    r,
    sy: track(f, [from, 0.05], [from + 6, 1, 'over']),
    a: 1 - during(f, to - 8, to),
  }));

/** Flies straight, pointing the way; for props that are drawn pointing right. */
export const shoot = (prop: Prop, from: number, to: number, [x1, y1]: Spot, [x2, y2]: Spot, s = 1): Piece =>
  play(prop, from, to + 1, (_, f) => {
    const t = during(f, from, to) ** 1.4;
    return {
      x: mix(x1, x2, t),
      y: mix(y1, y2, t),
      s,
      r: (Math.atan2(y2 - y1, x2 - x1) * 360) / TURN,
      a: (f - from + 1) / 3,
    };
  });

/** Flies in an arc and tumbles. */
export const toss = (
  prop: Prop,
  from: number,
  to: number,
  [x1, y1]: Spot,
  [x2, y2]: Spot,
  height: number,
  spin = 360,
): Piece =>
  play(prop, from, to + 1, (_, f) => {
    const t = during(f, from, to);
    return {
      x: mix(x1, x2, t),
      y: mix(y1, y2, t) - 4 * height * t * (1 - t),
      r: spin * (t - 1),
      s: Math.min(1, 0.4 + 3 * t),
    };
  });

/** Falls from the sky, lands on frame `lands` with a squash, and stays until `to`. */
export const fall = (prop: Prop, lands: number, to: number, [x, y]: Spot, more: Place = {}): Piece =>
  play(prop, lands - 8, to, (_, f) => {
    const squash = track(f, [lands - 1, 1.12], [lands + 1, 0.82, 'out'], [lands + 6, 1, 'over']);
    return {
      x,
      y: track(f, [lands - 8, y + SKY], [lands, y, 'in']),
      sy: squash,
      sx: 2 - squash,
      a: 1 - during(f, to - 8, to),
      ...more,
    };
  });

/** A cut or a bolt that is there at once and thins out. */
export const flash = (prop: Prop, from: number, length: number, place: Place): Piece =>
  play(prop, from, from + length, (t) => ({
    ...place,
    s: (place.s ?? 1) * (0.85 + 0.25 * easeOut(t)),
    a: fade(t, 0.45),
  }));

/** Circle the victim while the ring's radius and height change from the first value to the second. */
export const whirl = (
  prop: Prop,
  count: number,
  from: number,
  to: number,
  radius: Spot,
  height: Spot,
  turns = 1.5,
): Pieces =>
  many(count, (i, next) => {
    const lift = 0.55 + 0.45 * next();
    return play(prop, from + (i % 5), to, (t) => {
      const share = i / count + turns * t ** 1.4;
      const [x, y] = around(share, mix(...radius, t * t));
      return {
        x,
        y: y - mix(...height, t) * lift,
        r: 25 * Math.cos(share * TURN),
        s: 0.85 + 0.2 * Math.sin(share * TURN),
        a: visible(t, 0.15, 0.08),
      };
    });
  });

/** Thrown up from a spot, they fall back. */
export const spray = (prop: Prop, count: number, from: number, reach: number, [x, y]: Spot = [0, -30]): Pieces =>
  many(count, (i, next) => {
    const [way, height, s, spin] = [
      ((i + next()) / count) * 2 - 1,
      0.35 + 0.6 * next(),
      0.6 + 0.7 * next(),
      720 * (next() - 0.5),
    ];
    return play(prop, from, from + 14 + Math.round(height * reach * 0.04), (t) => ({
      x: x + way * reach * easeOut(t * 0.8),
      y: y - 4 * height * reach * t * (1 - 0.95 * t) * 0.9,
      r: spin * t,
      s,
      a: fade(t, 0.65),
    }));
  });

/** Sway up, or with a negative `rise` down, between two frames. */
export const drift = (prop: Prop, count: number, from: number, to: number, width: number, rise: number): Pieces =>
  many(count, (i, next) => {
    const [x, s, phase] = [(next() * 2 - 1) * width, 0.6 + 0.6 * next(), next() * TURN];
    const start = Math.round(mix(from, to - 24, i / count));
    return play(prop, start, start + 24, (t) => {
      const sway = Math.sin(phase + t * 5);
      return {
        x: x + 14 * sway,
        y: Math.min(0, rise) - rise * t + 20 * Math.cos(phase),
        r: 24 * sway,
        s,
        a: visible(t, 0.2, 0.35),
      };
    });
  });

/** A wave that runs over the ground. */
export const ripple = (tones: Ramp, from: number, radius: number, [x, y]: Spot = [0, 0], length = 14): Piece =>
  play(ring(tones), from, from + length, (t) => ({
    x,
    y,
    s: (radius / 100) * (0.15 + 0.85 * easeOut(t)),
    sy: FLAT,
    a: fade(t, 0.35),
  }));

/** A small hit on the ground. */
export const pop = (tones: Ramp, frame: number, [x, y]: Spot, radius = 70): Pieces => [
  ripple(tones, frame, radius, [x, y], 10),
  play(glow(tones), frame, frame + 8, (t) => ({ x, y: y - 16, s: radius / 90, a: 1 - t })),
];

/** The light of a hit on the victim. */
export const blast = (tones: Ramp, frame: number, size: number): Pieces => [
  play(rays(tones), frame, frame + 13, (t) => ({
    y: BODY,
    r: 14 * t,
    s: size * (0.7 + 1.6 * easeOut(t)),
    a: fade(t, 0.15),
  })),
  play(glow(tones), frame - 1, frame + 9, (t) => ({ y: BODY, s: size * (1.5 + 1.5 * t), a: flare(t, 0.15) * 0.85 })),
];
