import type { ParticleConfig } from '@/engine/Particles';
import { at, glint, halo } from './art/light';
import { RAMPS } from './art/palette';
import { type Art, draw } from './art/svg';

/** Particle emitters by the name under which `SceneParticle` loads them. */
export default {
  /** Sparks that rise and go out. */
  embers: {
    picture: draw(32, 32, (d) => d.add(at(16, 16, halo(d, RAMPS.amber, 16), glint(0, 0, 13, RAMPS.amber)))),
    // biome-ignore format: each value beside its variance
    config: {
      emitter: { x: 0, y: 0 }, emitterVariance: { x: 40, y: 8 },
      maxParticles: 40, emissionRate: 40, gravity: { x: 0, y: -30 }, blend: 'add',
      life: 1200, lifeVariance: 400,
      speed: 70, speedVariance: 30,
      emitAngle: -90, emitAngleVariance: 25,
      startSize: 22, startSizeVariance: 8, endSize: 6, endSizeVariance: 2,
      startAlpha: 1, startAlphaVariance: 0, endAlpha: 0, endAlphaVariance: 0,
      startRotation: 0, startRotationVariance: 45, endRotation: 90, endRotationVariance: 45,
    },
  },
} satisfies Record<string, { picture: Art; config: ParticleConfig }>;
