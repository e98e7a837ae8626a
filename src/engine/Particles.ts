import { Container, Particle, ParticleContainer, type Texture } from 'pixi.js';
import { clock } from './clock';
import { random } from './random';

/** How particles are born and move; `…Variance` values spread evenly around the main one. Times in ms, angles in degrees. */
export interface ParticleConfig {
  emitter: { x: number; y: number };
  emitterVariance: { x: number; y: number };
  maxParticles: number;
  /** Milliseconds between two births. */
  emissionRate: number;
  life: number;
  lifeVariance: number;
  /** Pixels a second; accelerations in pixels a second, each second. */
  speed: number;
  speedVariance: number;
  emitAngle: number;
  emitAngleVariance: number;
  gravity: { x: number; y: number };
  /** Away from the place of birth. */
  radialAcceleration?: number;
  radialAccelerationVariance?: number;
  /** Around the place of birth. */
  tangentialAcceleration?: number;
  tangentialAccelerationVariance?: number;
  /** Widths in pixels. */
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

const DEGREE = Math.PI / 180;

/** One particle; what ends in `Speed` is the change in a second. */
class Spark extends Particle {
  left = 0;
  startX = 0;
  startY = 0;
  speedX = 0;
  speedY = 0;
  radial = 0;
  tangential = 0;
  scaleSpeed = 0;
  alphaSpeed = 0;
  turnSpeed = 0;
}

/** A particle emitter under gravity, driven by the engine clock. Takes no touches. */
export class ParticleEmitter extends Container {
  /** Where particles are born; those already flying stay on their way. */
  emitterX: number;
  emitterY: number;
  private readonly sparks: Spark[] = [];
  private readonly spare: Spark[] = [];
  private readonly view: ParticleContainer;
  /** Milliseconds of births left; -1 endless. */
  private emitting = 0;
  private sinceBirth = 0;

  constructor(
    private readonly picture: Texture,
    private readonly config: ParticleConfig,
  ) {
    super({ eventMode: 'none' });
    this.emitterX = config.emitter.x;
    this.emitterY = config.emitter.y;
    this.view = new ParticleContainer({
      texture: picture,
      particles: this.sparks,
      blendMode: config.blend ?? 'normal',
      dynamicProperties: { position: true, vertex: true, rotation: true, color: true },
    });
    this.addChild(this.view);
  }

  get alive(): number {
    return this.sparks.length;
  }

  /** For that many milliseconds; -1 until stopped. */
  start(ms = -1): void {
    this.emitting = ms;
    this.sinceBirth = this.config.emissionRate;
    clock.onFrame(this.step, this);
  }

  /** Ends the births; with `clear` the flying particles go at once. */
  stop(clear = false): void {
    this.emitting = 0;
    if (clear) this.spare.push(...this.sparks.splice(0));
    if (!this.destroyed) this.view.update();
  }

  override destroy(options?: Parameters<Container['destroy']>[0]): void {
    clock.offFrame(this.step, this);
    super.destroy(options ?? { children: true });
  }

  private step(dt: number): void {
    for (let i = this.sparks.length - 1; i >= 0; i--) {
      const spark = this.sparks[i]!;
      spark.left -= dt;
      if (spark.left > 0) {
        this.move(spark, dt / 1000);
        continue;
      }
      const last = this.sparks.pop()!;
      if (last !== spark) this.sparks[i] = last;
      this.spare.push(spark);
    }
    this.giveBirth(dt);
    if (this.emitting === 0 && !this.sparks.length) clock.offFrame(this.step, this);
    this.view.update();
  }

  private giveBirth(dt: number): void {
    if (this.emitting === 0) return;
    const { emissionRate, maxParticles } = this.config;
    this.sinceBirth += dt;
    while (this.sinceBirth >= emissionRate && this.sparks.length < maxParticles) {
      this.sinceBirth -= emissionRate;
      this.sparks.push(this.born(this.spare.pop() ?? new Spark({ texture: this.picture, anchorX: 0.5, anchorY: 0.5 })));
    }
    // Births for which there was no room aren't made up for later.
    this.sinceBirth = Math.min(this.sinceBirth, emissionRate);
    if (this.emitting > 0) this.emitting = Math.max(0, this.emitting - dt);
  }

  private born(spark: Spark): Spark {
    const c = this.config;
    spark.left = Math.max(1, around(c.life, c.lifeVariance));
    const seconds = spark.left / 1000;
    spark.x = spark.startX = around(this.emitterX, c.emitterVariance.x);
    spark.y = spark.startY = around(this.emitterY, c.emitterVariance.y);
    const angle = around(c.emitAngle, c.emitAngleVariance) * DEGREE;
    const speed = around(c.speed, c.speedVariance);
    spark.speedX = speed * Math.cos(angle);
    spark.speedY = speed * Math.sin(angle);
    spark.radial = around(c.radialAcceleration ?? 0, c.radialAccelerationVariance ?? 0);
    spark.tangential = around(c.tangentialAcceleration ?? 0, c.tangentialAccelerationVariance ?? 0);
    const width = this.picture.width || 1;
    spark.scaleX = spark.scaleY = Math.max(0, around(c.startSize, c.startSizeVariance)) / width;
    spark.scaleSpeed = (Math.max(0, around(c.endSize, c.endSizeVariance)) / width - spark.scaleX) / seconds;
    spark.alpha = around(c.startAlpha, c.startAlphaVariance);
    spark.alphaSpeed = (around(c.endAlpha, c.endAlphaVariance) - spark.alpha) / seconds;
    spark.rotation = around(c.startRotation, c.startRotationVariance) * DEGREE;
    spark.turnSpeed = (around(c.endRotation, c.endRotationVariance) * DEGREE - spark.rotation) / seconds;
    return spark;
  }

  private move(spark: Spark, seconds: number): void {
    const { gravity } = this.config;
    const fromX = spark.x - spark.startX;
    const fromY = spark.y - spark.startY;
    const distance = Math.hypot(fromX, fromY) || 1;
    const outX = fromX / distance;
    const outY = fromY / distance;
    spark.speedX += (gravity.x + outX * spark.radial - outY * spark.tangential) * seconds;
    spark.speedY += (gravity.y + outY * spark.radial + outX * spark.tangential) * seconds;
    spark.x += spark.speedX * seconds;
    spark.y += spark.speedY * seconds;
    spark.scaleX = spark.scaleY = Math.max(0, spark.scaleX + spark.scaleSpeed * seconds);
    spark.alpha += spark.alphaSpeed * seconds;
    spark.rotation += spark.turnSpeed * seconds;
  }
}

function around(value: number, variance: number): number {
  return variance ? value + variance * (random() * 2 - 1) : value;
}
