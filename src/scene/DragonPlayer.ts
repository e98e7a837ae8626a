/*
 * Shows one skeletal figure at a time, chosen by its style. `setDStyle` drops the old figure and
 * builds the new one, at once if its data is there, otherwise when the loader reports back.
 * `build` starts the idle action and then runs the load callback. `setStatic` has to come before
 * `setDStyle`, as no figure is made while the player is inactive. `recycle` makes it inactive
 * again and puts it back to an empty state.
 */
import { Container } from 'pixi.js';
import { AvatarCons } from '@/core/geometry/AvatarCons';
import { provide } from '@/core/registry';
import type { Callback } from '@/engine/events';
import { type SkeletonDisplay, SkeletonEv } from '@/engine/skeleton';
import { DragonLoader } from '@/res/loaders/DragonLoader';
import { DragonRES } from '@/res/loaders/DragonRES';

interface Done {
  callback: Callback;
  owner: object | null;
  argument: unknown;
}

const run = (done: Done | null): void => void done?.callback.call(done.owner, done.argument);
/**
 * Without a callback the slot is null, which `run` skips.
 */
const keep = (callback: Callback | null, owner: object | null, argument: unknown): Done | null =>
  callback && { callback, owner, argument };

/** A skeletal figure in a window: a character, or a part of a portrait. */
export class DragonPlayer extends Container {
  /** Style asked for; empty or "0" without one. */
  private mdStyle = '';
  private _player: SkeletonDisplay | null = null;
  private _isActive = false;
  private loader: DragonLoader | null = null;
  /**
   * Each call of `setDStyle` replaces it, so a call without a callback drops the one that waited.
   */
  private loadDone: Done | null = null;
  private playDone: Done | null = null;

  constructor() {
    super({ eventMode: 'none', interactiveChildren: false });
  }

  /** Shown without a record of the scene. */
  setStatic(): void {
    this._isActive = true;
  }

  /** The callback gets its one argument when the figure is built. */
  setDStyle(
    style: number | string,
    callback: Callback | null = null,
    owner: object | null = null,
    argument: unknown = null,
  ): void {
    // Numbers and strings are compared as text: 72018 and "72018" are the same style and don't
    // build twice.
    const name = String(style);
    this.loadDone = keep(callback, owner, argument);
    if (name === this.mdStyle) return;
    DragonRES.changeDResUse(name, this.mdStyle);
    // Has to run before `mdStyle` changes, because the display is destroyed under the style it was
    // built with.
    this.removePlayer();
    this.mdStyle = name;
    if (name === '' || name === '0') return;
    if (DragonRES.hasSkeletonData(name)) this.build();
    else (this.loader ??= DragonLoader.create()).loadLonggu(name, this.loadCompleteDB, this);
  }

  getStyle(): number {
    // NaN while no style was set, 0 after `recycle`.
    return Number.parseInt(this.mdStyle, 10);
  }

  get isBuilt(): boolean {
    return this._player !== null;
  }

  get animationNames(): readonly string[] {
    return this._player?.animationNames ?? [];
  }

  /** Figures of windows stand on no ground. */
  setShadow(_on: boolean): void {}

  showShadow(): void {}

  /** An action that the figure doesn't have leaves it as it is. */
  playAction(
    action: string,
    _direction = -1,
    once = false,
    callback: Callback | null = null,
    owner: object | null = null,
    _delay = 0,
    speed = 1,
    argument: unknown = null,
    times = -1,
  ): void {
    if (callback) this.setPlayActionDoneFun(callback, owner, argument);
    if (!this._player) {
      // Without a figure no pass will ever end, so the callback runs now and the caller isn't left
      // waiting.
      this.runPlayDoneFun();
      return;
    }
    const idle = action === AvatarCons.ACTION_IDLE;
    // `once` wins over everything and plays a single pass. Idle otherwise loops endlessly,
    // whatever `times` says; other actions use `times`, by default -1.
    this.anctionPlay(idle ? 'idle' : action, speed, once ? 1 : idle ? 0 : times);
  }

  /** 0 times plays endlessly, -1 as stored. */
  anctionPlay(name: string, speed = 1, times = -1): void {
    if (DragonRES.hasAction(this._player, name)) DragonRES.anctionPlay(this._player, name, times, speed);
  }

  /** Seconds of one pass; below 0 without such an animation. */
  animLen(name: string): number {
    return DragonRES.lenAnimations(name, this._player);
  }

  /** Whether something is drawn at that point of the stage. */
  hitTestPoint(x: number, y: number, _exact = true): boolean {
    const point = this._player?.toLocal({ x, y });
    return point ? this._player!.hitShape(point.x, point.y) : false;
  }

  toPause(pause: boolean): void {
    DragonRES.lockDisplay(this._player, pause);
  }

  /** Comes once, after the next pass; one that still waits runs first. */
  setPlayActionDoneFun(callback: Callback | null, owner: object | null = null, argument: unknown = null): void {
    this.runPlayDoneFun();
    this.playDone = keep(callback, owner, argument);
  }

  runPlayDoneFun(): void {
    const done = this.playDone;
    // Emptied before the call, so a callback that sets the next one doesn't lose it, and none runs
    // twice.
    this.playDone = null;
    run(done);
  }

  cancelPlayDoneFun(): void {
    this.playDone = null;
  }

  recycle(): void {
    this._isActive = false;
    // Both slots are emptied before the style is reset: removing the figure runs the waiting play
    // callback, which must not reach a former owner.
    this.loadDone = null;
    this.playDone = null;
    this.setDStyle('0');
    DragonLoader.recycle(this.loader);
    this.loader = null;
    this.scale.set(1);
    this.alpha = 1;
  }

  private loadCompleteDB(style: string): void {
    const { loader } = this;
    // Drops a load that was overtaken: if A is asked for and then B, A's data arrives with a style
    // that is no longer `mdStyle`.
    if (!this._isActive || !loader || style !== this.mdStyle) return;
    DragonRES.regData(style, loader.dragonboneData, loader.textureData, loader.texture);
    DragonRES.handle(style);
    this.build();
  }

  private build(): void {
    if (this._isActive) {
      const display = DragonRES.buildArmatureDisplay(this.mdStyle);
      if (!display) return;
      this._player = display;
      display.scale.set(DragonRES.SCALE_ACTION);
      // Fires after every pass, but the slot is empty after the first, so an endless idle calls
      // back once.
      display.listen(SkeletonEv.LOOP_COMPLETE, this.runPlayDoneFun, this);
      this.addChild(display);
      // Idle starts before the load callback runs, so that callback can choose another action and
      // keep it.
      this.playAction(AvatarCons.ACTION_IDLE);
    }
    const done = this.loadDone;
    this.loadDone = null;
    run(done);
  }

  private removePlayer(): void {
    const display = this._player;
    if (!display) return;
    this._player = null;
    display.off(SkeletonEv.LOOP_COMPLETE as never, this.runPlayDoneFun, this);
    DragonRES.destoryArmatureDisplay(display, this.mdStyle);
    // The pass was cut short, but whoever waits for its end is still told.
    this.runPlayDoneFun();
  }
}

declare module '@/core/registry' {
  interface Registry {
    DragonPlayer: typeof DragonPlayer;
  }
}
provide({ DragonPlayer });
