/*
 * Shakes one registered layer on a manual clock and measures how far it strays from its origin in
 * each frame.
 */
import { Container } from 'pixi.js';
import { afterEach, expect, it } from 'vitest';
import { GConst } from '@/core/const/GConst';
import { ManualClock, setClock } from '@/engine/clock';
import { shakeMap } from './shakeMap';

const clock = setClock(new ManualClock());
const layer = new Container();
shakeMap.I.regShake(layer);

afterEach(() => {
  GConst.CLOSE_FIGHT_SHAKE = false;
});

// A level lasts three frames and reaches 2 pixels, up to 6 at most: level 5 takes 15 frames but
// stays at 6. Of two requests the stronger counts, in either order.
it.each([
  { levels: [2], frames: 6, reach: 4 },
  { levels: [5], frames: 15, reach: 6 },
  { levels: [3, 1], frames: 9, reach: 6 },
  { levels: [1, 3], frames: 9, reach: 6 },
  { levels: [0], frames: 0, reach: 0 },
  { levels: [3], frames: 0, reach: 0, off: true },
])('shakes for $levels and comes to rest', ({ levels, frames, reach, off = false }) => {
  GConst.CLOSE_FIGHT_SHAKE = off;
  for (const level of levels) shakeMap.I.shakeMap(2, 0, level);
  const offsets = Array.from({ length: 20 }, () => {
    clock.advance(33);
    return Math.hypot(layer.x, layer.y);
  });
  // The first frame at rest, so its index equals the number of shaken frames.
  expect(offsets.indexOf(0)).toBe(frames);
  expect(Math.max(...offsets)).toBeCloseTo(reach, 0);
  expect(offsets.at(-1)).toBe(0);
});
