import type { Container } from 'pixi.js';
import { type Registry, use } from '@/core/registry';
import { engineUtils } from '@/core/util/engineUtils';
import { PoolManager } from '@/res/pools/PoolManager';

type Actor = InstanceType<Registry['DragonPlayer']>;

export interface ModelPlace {
  /** Of the feet, inside the area. */
  x: number;
  y: number;
  scale?: number;
  shadow?: boolean;
  /** Hides the weapon that is drawn into the skeleton. */
  unarmed?: boolean;
  /** The animation at rest. */
  idle?: string;
  /** A mix colour; 0 for none. */
  tint?: number;
}

const VOICE_WHEN_TOUCHED = 14;

/**
 * A pooled skeletal actor in an area of a window. Actors take no touches: listen for taps on the area and call `cheer`
 * or `playOnce`. The owner calls `release` when it stops.
 */
export class ModelHolder {
  private actor: Actor | null = null;
  private style = '';
  private acting = false;
  private hasSpoken = false;
  private rest = 'idle';
  private waiting: (() => unknown) | null = null;

  constructor(private readonly area: Container) {}

  /** True while an animation of `playOnce` runs. */
  get isActing(): boolean {
    return this.acting;
  }

  set visible(value: boolean) {
    if (this.actor) this.actor.visible = value;
  }

  /** Takes an actor on first use and restyles it afterwards. */
  show(style: number | string, place: ModelPlace): void {
    const { x, y, scale = 1, shadow = false, unarmed = false, idle = 'idle', tint = 0 } = place;
    const actor = this.actor ?? this.take();
    if (!actor) return;
    actor.visible = true;
    actor.position.set(x, y);
    actor.scale.set(scale);
    engineUtils.setMixColor(actor, tint);
    this.rest = idle;
    if (this.style === String(style)) return;
    this.style = String(style);
    actor.cancelPlayDoneFun();
    this.acting = false;
    const built = () => {
      if (unarmed) actor.fixYing();
      actor.setShadow(shadow);
      actor.showShadow();
      this.idle();
      this.waiting?.();
      this.waiting = null;
    };
    actor.setDStyle(style, built, this);
  }

  setWeapon(id: number): void {
    this.actor?.setWeapon(id);
  }

  /** Calls back at once, or when the skeleton has loaded. */
  whenBuilt(callback: () => unknown): void {
    if (this.actor?.isBuilt) callback();
    else this.waiting = callback;
  }

  has(animation: string): boolean {
    return Boolean(this.actor?.isBuilt && this.actor.animationNames.includes(animation));
  }

  /** Plays an animation and returns to "idle"; false when the model lacks it. */
  playOnce(animation: string): boolean {
    if (!this.has(animation)) return false;
    this.actor!.cancelPlayDoneFun();
    this.acting = true;
    this.actor!.playAction(animation, -1, true, this.idle, this, 0, 1, null, 1);
    return true;
  }

  /** A character's answer to a tap: its victory pose and a voice line. */
  cheer(character: number): void {
    if (this.acting || !this.playOnce('win')) return;
    const { music } = use('JueseManager').getJueseMusic(character, VOICE_WHEN_TOUCHED);
    const sounds = use('GameSoundManager');
    if (music) sounds.I.playSND(music, sounds.SOUND_TYPE_RENWU);
    this.hasSpoken = true;
  }

  release(): void {
    const { actor } = this;
    if (this.hasSpoken) use('GameSoundManager').I.dropLateNpcSound();
    this.hasSpoken = false;
    this.actor = null;
    this.style = '';
    this.acting = false;
    this.waiting = null;
    if (!actor) return;
    actor.cancelPlayDoneFun();
    actor.scale.set(1);
    engineUtils.setMixColor(actor);
    PoolManager.getInstance().recycle(actor);
  }

  private take(): Actor | null {
    this.actor = PoolManager.getInstance().create<Actor>(PoolManager.CDBPLAYER) ?? null;
    if (!this.actor) return null;
    this.actor.setStatic();
    return this.area.addChild(this.actor);
  }

  private idle(): void {
    this.acting = false;
    this.actor?.anctionPlay(this.rest, 1, 0);
  }
}
