/*
 * Checks how many particles live at given times and whether the emitter lets go of the clock. The
 * manual clock is set before any emitter starts, because `start` hangs on the clock that is
 * current then. The settings have no variance, so chance doesn't touch the counts.
 */
import { Texture } from 'pixi.js';
import { expect, test } from 'vitest';
import { ManualClock, setClock } from './clock';
import { type ParticleConfig, ParticleEmitter } from './Particles';

const steady: ParticleConfig = {
  emitter: { x: 10, y: 20 },
  emitterVariance: { x: 0, y: 0 },
  maxParticles: 5,
  emissionRate: 100,
  life: 300,
  lifeVariance: 0,
  speed: 100,
  speedVariance: 0,
  emitAngle: 0,
  emitAngleVariance: 0,
  gravity: { x: 0, y: 0 },
  startSize: 4,
  startSizeVariance: 0,
  endSize: 4,
  endSizeVariance: 0,
  startAlpha: 1,
  startAlphaVariance: 0,
  endAlpha: 0,
  endAlphaVariance: 0,
  startRotation: 0,
  startRotationVariance: 0,
  endRotation: 0,
  endRotationVariance: 0,
};

test('particles are born at their rate up to the limit, die, and leave the clock alone afterwards', () => {
  const clock = setClock(new ManualClock());
  const emitter = new ParticleEmitter(Texture.WHITE, steady);
  emitter.start(1000);
  clock.advance(50);
  // `start` fills `sinceBirth` to a full interval, so the first frame already bears one.
  expect(emitter.alive).toBe(1);
  clock.advance(950);
  // A life of 300 ms with a birth every 100 keeps about three flying.
  expect(emitter.alive).toBeGreaterThanOrEqual(3);
  expect(emitter.alive).toBeLessThanOrEqual(4);
  clock.advance(400);
  expect([emitter.alive, clock.pending.frames]).toEqual([0, 0]);

  const crowd = new ParticleEmitter(Texture.WHITE, { ...steady, emissionRate: 1, life: 10_000 });
  crowd.start();
  clock.advance(100);
  expect(crowd.alive).toBe(5);
  crowd.stop(true);
  expect(crowd.alive).toBe(0);
  crowd.start();
  // Still emitting here, so `destroy` itself must take the step off the clock.
  crowd.destroy();
  clock.advance(100);
  expect(clock.pending.frames).toBe(0);
});
