/*
 * Maps effect ids to the lights of the skill bar, the capture and its result windows. Most entries
 * are presets from uiEffect; the turning seals and the vortex are painted here through looping,
 * which calls a paint function once for each of 12 frames. Such a painter has to look the same at
 * t = 0 and t = 1, or the loop jumps.
 */
import type { Effect } from '#content/art/effect';
import type { Material } from '#content/art/icons';
import { at, faded, halo, needle, scatter, sigil, turned } from '#content/art/light';
import { RAMPS } from '#content/art/palette';
import { type Drawing, draw } from '#content/art/svg';
import { uiEffect } from '#content/art/uiEffects';
import { GAnimKey } from '@/dungeon/skillBar/capture/GAnimKey';

/** A seamless loop of square frames around `center`, which is measured from the play position. */
function looping(size: number, center: readonly [number, number], paint: (d: Drawing, t: number) => string): Effect {
  // Painters work around (0, 0); the shift by half the size puts that point in the middle of the
  // square.
  const frame = (t: number) => draw(size, size, (d) => d.add(at(size / 2, size / 2, paint(d, t))));
  // The last time is 11/12, since a frame at t = 1 would show frame 0 twice.
  return { size: [size, size], center, frames: Array.from({ length: 12 }, (_, i) => frame(i / 12)) };
}

/**
 * The seal turns 60 degrees in a loop, 5 per frame, so its figure must repeat every 60 degrees.
 */
const turningSeal = (size: number, center: readonly [number, number], tone: Material): Effect =>
  looping(
    size,
    center,
    (d, t) => halo(d, RAMPS[tone], size / 2, size / 2, 0.45) + sigil(d, RAMPS[tone], size * 0.44, t * 60),
  );

/** Streaks that are drawn toward the middle. */
const vortex = looping(480, [320, 200], (d, t) => {
  const streak = d.linear(`0 ${RAMPS.rose[0]}, 1 ${RAMPS.violet[1]} 0`, 0);
  return scatter(36, 7, (next) => {
    const [angle, way] = [next() * 360, (t + next()) % 1];
    // A streak starts at 175 to 235 from the middle, just inside the half size of 240, and ends at
    // 55 to 115.
    const from = 175 - 120 * way;
    // The sine is 0 at both ends of the way, which hides the jump back outward.
    return faded(Math.sin(way * Math.PI), turned(angle, needle(from, from + 60, 2.5, streak)));
  });
});

/**
 * The order sets the ids: gold is 257001 with a ring of 90, and jade is 257004 with one of 104.
 */
const READY_TONES = ['gold', 'amber', 'aqua', 'jade'] as const;

/** Ready skills, the bag's lock, and a capture. */
export default {
  7129: uiEffect('ring', [0, 0, 92, 92], 'aqua'),
  ...Object.fromEntries(
    READY_TONES.map((tone, i) => [257001 + i, uiEffect('ring', [0, 0, i ? 104 : 90, i ? 104 : 90], tone)]),
  ),
  7075: uiEffect('burst', [27, 42, 160, 160], 'gold'),

  // On the monster.
  [GAnimKey.effId1]: uiEffect('circle', [-80, 92, 160, 56], 'rose'),
  [GAnimKey.SBeffid1]: turningSeal(150, [5, 40], 'violet'),
  [GAnimKey.SBeffid2]: uiEffect('burst', [0, -20, 198, 198], 'violet'),
  [GAnimKey.SBeffid3]: uiEffect('sparkle', [-15, -40, 120, 110], 'steel'),
  [GAnimKey.CGeffid1]: turningSeal(150, [45, 70], 'gold'),
  [GAnimKey.CGeffid2]: uiEffect('levelUp', [19, -70, 160, 224], 'gold'),
  255016: turningSeal(170, [0, 70], 'rose'),
  7186: uiEffect('sparkle', [0, 0, 180, 160], 'rose'),

  // In the result windows.
  7179: vortex,
  7183: turningSeal(400, [200, 190], 'violet'),
  7181: uiEffect('burst', [120, 0, 360, 360], 'rose'),
  7182: uiEffect('levelUp', [20, -70, 300, 400], 'gold'),
  7178: uiEffect('burst', [50, -10, 420, 420], 'gold'),
  7185: uiEffect('burst', [-40, -20, 150, 150], 'amber'),
  7184: uiEffect('burst', [90, -40, 440, 440], 'violet'),
};
