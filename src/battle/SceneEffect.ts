import { Container, Sprite, type Texture } from 'pixi.js';
import { type Clock, clock } from '@/engine/clock';
import type { Callback } from '@/engine/events';
import { AtlasRES } from '@/res/loaders/AtlasRES';

const NONE = 0;

/** A frame animation of a sprite sheet, named by its effect id. */
export class SceneEffect extends Container {
  /** The effect id. */
  style = NONE;
  private readonly picture = this.addChild(new Sprite());
  private frames: readonly Texture[] = [];
  private cycleTime = 1500;
  private isOnce = false;
  private spent = 0;
  private ended: { callback: Callback; owner: object | null } | null = null;
  private driver: Clock | null = null;

  constructor() {
    super();
    this.eventMode = 'none';
  }

  playEffectOnce(effectId: number, cycleTime = 1500, once = true, folder = 0): void {
    this.cycleTime = cycleTime;
    this.isOnce = once;
    if (effectId === this.style) return;
    AtlasRES.I.changeResUse(effectId, this.style);
    this.style = effectId;
    this.frames = [];
    this.spent = 0;
    this.driver ??= clock;
    this.driver.onFrame(this.step, this);
    if (AtlasRES.I.keyRes(effectId)) this.arrived();
    else {
      const kind = folder === 0 ? AtlasRES.LUJIN_RES_EFFECT : AtlasRES.LUJIN_CDN_AVATAR;
      AtlasRES.I.forLoad(effectId, this.arrived, this, kind);
    }
  }

  /** Called once when a single play is over, also when its pictures didn't come. */
  setPlayDoneFun(callback: Callback | null, owner: object | null = null): void {
    this.ended = callback && { callback, owner };
  }

  /** Stops it and makes it as new. */
  recycle(): void {
    AtlasRES.I.changeResUse(NONE, this.style);
    this.style = NONE;
    this.frames = [];
    this.ended = null;
    this.picture.texture = null as never;
    this.scale.set(1);
    this.rotation = 0;
    this.driver?.offFrame(this.step, this);
    this.driver = null;
    this.removeFromParent();
  }

  private arrived(): void {
    const sheet = this.style === NONE ? null : AtlasRES.I.keyRes(this.style);
    // Called for a former style too, when its sheet comes late.
    if (!sheet || this.frames.length) return;
    this.frames = Object.values(sheet.textures);
    this.spent = 0;
    this.picture.texture = this.frames[0]!;
  }

  /** A loop rests while it lies nowhere. */
  private step(dt: number): void {
    if (!this.parent && !this.isOnce) return;
    this.spent += dt;
    const { frames, cycleTime } = this;
    const isOver = this.spent >= (frames.length ? cycleTime : AtlasRES.TIME_LOAD_WAIT);
    if (this.isOnce && isOver) {
      const { ended } = this;
      this.ended = null;
      ended?.callback.call(ended.owner, this);
    } else if (frames.length) {
      this.picture.texture = frames[Math.floor((this.spent / cycleTime) * frames.length) % frames.length]!;
    }
  }
}
