/*
 * Requests a picture and a config by name and builds an emitter once both are there. Position and
 * play state are kept in fields of their own, so `build` can apply calls made earlier and carry
 * them over to a later emitter.
 */
import { Container, type PointData, type Texture } from 'pixi.js';
import { type ParticleConfig, ParticleEmitter } from '@/engine/Particles';
import { UrlManager } from '@/res/urls/UrlManager';
import { loadPair } from './loadPair';

/** A particle emitter that is loaded by name; what is asked of it while it loads is done when it arrives. */
export class SceneParticle extends Container {
  private emitter: ParticleEmitter | null = null;
  private wantedName = '';
  /**
   * Null until `setXY` is called; until then a new emitter keeps its own position.
   */
  private place: PointData | null = null;
  private playing = false;

  constructor() {
    super({ eventMode: 'none' });
  }

  loadParticle(name: string): void {
    this.wantedName = name;
    loadPair<ParticleConfig>(
      (kind) => UrlManager.getParticleJson(name, kind),
      (picture, config) => {
        // After 'a' and then 'b' are requested, a late 'a' is dropped, whatever the order of
        // arrival.
        if (!picture || !config) console.log('errorUrl:', name);
        else if (!this.destroyed && name === this.wantedName) this.build(picture, config);
      },
    );
  }

  play(): void {
    this.playing = true;
    this.emitter?.start();
  }

  stop(): void {
    this.playing = false;
    this.emitter?.stop();
  }

  setXY(x: number, y: number): void {
    this.place = { x, y };
    if (!this.emitter) return;
    this.emitter.emitterX = x;
    this.emitter.emitterY = y;
  }

  /** Holds nothing that a pool would have to reset. */
  recycle(): void {}

  override destroy(): void {
    super.destroy({ children: true });
  }

  private build(picture: Texture, config: ParticleConfig): void {
    // Until this point the emitter of the previous name stays in use.
    this.emitter?.destroy();
    this.emitter = this.addChild(new ParticleEmitter(picture, config));
    if (this.place) this.setXY(this.place.x, this.place.y);
    if (this.playing) this.emitter.start();
  }
}
