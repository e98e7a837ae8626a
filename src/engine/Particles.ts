import type { Texture } from 'pixi.js';
import { Container } from 'pixi.js';

/** How particles are born and move; `…Variance` values spread evenly around the main one. Times in ms, angles in degrees. */
export interface ParticleConfig {
  emitter: { x: number; y: number };
  emitterVariance: { x: number; y: number };
  maxParticles: number;
  /** Milliseconds between two births. */
  emissionRate: number;
  life: number;
  lifeVariance: number;
  speed: number;
  speedVariance: number;
  emitAngle: number;
  emitAngleVariance: number;
  gravity: { x: number; y: number };
  radialAcceleration?: number;
  radialAccelerationVariance?: number;
  tangentialAcceleration?: number;
  tangentialAccelerationVariance?: number;
  startSize: number;
  startSizeVariance: number;
  endSize: number;
  endSizeVariance: number;
  startAlpha: number;
  startAlphaVariance: number;
  endAlpha: number;
  endAlphaVariance: number;
  startRotation: number;
  startRotationVariance: number;
  endRotation: number;
  endRotationVariance: number;
  blend?: 'normal' | 'add';
}

/** A particle emitter under gravity, driven by the engine clock. */
export declare class ParticleEmitter extends Container {
  constructor(texture: Texture, config: ParticleConfig);
  readonly alive: number;
  /** For that many milliseconds; -1 until stopped. */
  start(ms?: number): void;
  stop(clear?: boolean): void;
}
