import type { Texture } from 'pixi.js';
import { GConst } from '@/core/const/GConst';
import { type Provided, provide, tryUse } from '@/core/registry';
import { clock } from '@/engine/clock';
import { res } from '@/engine/res';
import { type SkeletonDisplay, type SkeletonSlot, skeletons } from '@/engine/skeleton';
import { UseCounts } from '../shared/UseCounts';
import { UrlManager } from '../urls/UrlManager';
import { AtlasRES } from './AtlasRES';

const isNone = (name: string): boolean => name === '' || name === '0';

/** Registers skeletal animations, builds and reuses their displays, and frees them 10 s after their last user. */
export class DragonRES {
  static readonly SCALE_ACTION: number = GConst.SCALE;
  /** Milliseconds between two passes of the cleanup, which only run when the use of an animation changes. */
  private static readonly PASS = 200;
  private static last_del_time = 0;
  /** Displays kept for reuse, by name. */
  private static readonly DB_styleIns_Vec = new Map<string, SkeletonDisplay[]>();
  /** Names that a user has registered. */
  static readonly mData_db = new Set<string>();
  private static readonly mUse_db = new UseCounts(
    (name) => DragonRES.poolHandleByName(name),
    () => AtlasRES.CLEANTIME,
  );

  static regData(
    name: string,
    skeleton: ArrayBuffer | Uint8Array | null | undefined,
    atlas: object | null | undefined,
    image: Texture | null | undefined,
  ): void {
    if (!skeleton || !atlas || !image) return;
    if (!name) {
      console.warn('= > [DragonRES] regData name error ');
      return;
    }
    skeletons.addSkeleton(String(name), skeleton);
    skeletons.addAtlas(String(name), atlas, image);
  }

  static handle(name: string): void {
    DragonRES.mData_db.add(String(name));
  }

  static hasSkeletonData(name: string): boolean {
    return skeletons.hasSkeleton(String(name)) && skeletons.hasAtlas(String(name));
  }

  static buildArmatureDisplay(
    name: string,
    skeleton?: ArrayBuffer | Uint8Array | null,
    atlas?: object | null,
    image?: Texture | null,
  ): SkeletonDisplay | null {
    const style = String(name);
    const kept = DragonRES.DB_styleIns_Vec.get(style)?.pop();
    if (kept) {
      skeletons.attach(kept);
      return kept;
    }
    DragonRES.regData(style, skeleton, atlas, image);
    let display = skeletons.build(style);
    if (!display && skeleton && atlas && image) {
      // Register the files again: those under this name may be broken.
      skeletons.removeSkeleton(style);
      skeletons.removeAtlas(style);
      DragonRES.regData(style, skeleton, atlas, image);
      display = skeletons.build(style);
    }
    if (!display) console.error('= > [DragonRES] 无法构建指定实例 , 联系动画师检查文件是否损坏 ', style);
    return display;
  }

  /** Back to the reuse list of that name; without a name the display is disposed. */
  static destoryArmatureDisplay(display: SkeletonDisplay | null | undefined, name = ''): boolean {
    if (!display) return false;
    const style = String(name);
    display.stop();
    display.removeFromParent();
    // Dispose the display if its animation has been freed: nobody would free it later.
    if (display.disposed || isNone(style) || !DragonRES.hasSkeletonData(style)) {
      display.dispose();
      return true;
    }
    skeletons.detach(display);
    display.reset();
    display.rotation = 0;
    display.pivot.set(0);
    display.alpha = 1;
    display.scale.set(1);
    const list = DragonRES.DB_styleIns_Vec.get(style) ?? [];
    DragonRES.DB_styleIns_Vec.set(style, list);
    if (!list.includes(display)) list.push(display);
    return true;
  }

  static cleanArmatureDisplay(): void {
    for (const name of [...DragonRES.DB_styleIns_Vec.keys()]) DragonRES.cleanList(name);
  }

  /** Empty and "0" stand for no animation. */
  static changeDResUse(name: string, old: string): void {
    const [style, before] = [String(name), String(old)];
    if (style === before) return;
    if (!isNone(style)) DragonRES.mUse_db.take(style);
    if (!isNone(before)) DragonRES.mUse_db.leave(before);
    if (DragonRES.mUse_db.idleCount === 0 || clock.now < DragonRES.last_del_time) return;
    DragonRES.last_del_time = clock.now + DragonRES.PASS;
    DragonRES.mUse_db.sweep();
  }

  /** Frees at once what nobody uses; false when there is nothing. */
  static poolCleanFree(): boolean {
    if (DragonRES.mUse_db.idleCount === 0) return false;
    DragonRES.last_del_time = clock.now;
    DragonRES.mUse_db.sweepAll();
    return true;
  }

  /** Plays the action, or the default one; returns the name of what plays. */
  static anctionPlay(
    display: SkeletonDisplay | null | undefined,
    action: string,
    times = -1,
    timeScale = 1,
  ): string | undefined {
    const state = display?.play(display.hasAnimation(action) ? action : null, times);
    if (state) state.timeScale = timeScale;
    return state?.name;
  }

  static hasAction(display: SkeletonDisplay | null | undefined, action: string): boolean {
    return display?.hasAnimation(action) ?? false;
  }

  static actionList(display: SkeletonDisplay | null | undefined): string[] {
    return [...(display?.animationNames ?? [])];
  }

  static atPlaying(display: SkeletonDisplay | null | undefined): boolean {
    return display?.isPlaying ?? false;
  }

  /** Name of the animation that is playing and not completed, else empty. */
  static curPlaying(display: SkeletonDisplay | null | undefined): string {
    return display?.isPlaying && !display.isCompleted ? display.lastAnimationName : '';
  }

  static inLoop(display: SkeletonDisplay | null | undefined): boolean {
    return display?.lastState?.playTimes === 0;
  }

  static getSlot(display: SkeletonDisplay | null | undefined, slot: string): SkeletonSlot | null {
    return display?.getSlot(slot) ?? null;
  }

  /** Takes the display off the clock of all skeletons, or puts it back. */
  static lockDisplay(display: SkeletonDisplay | null | undefined, lock = true): void {
    if (!display) return;
    if (lock) skeletons.detach(display);
    else skeletons.attach(display);
  }

  static timeScale(display: SkeletonDisplay | null | undefined): number {
    return display && !display.disposed ? display.timeScale : 0;
  }

  /** Seconds of one pass; below 0 when there is no such thing. */
  static lenAnimations(action: string, display: SkeletonDisplay | null | undefined): number {
    if (!display) return -1;
    if (display.disposed) return -2;
    if (!display.animationNames.length) return -3;
    return display.hasAnimation(action) ? display.duration(action) : -4;
  }

  private static cleanList(name: string): void {
    for (const display of DragonRES.DB_styleIns_Vec.get(name) ?? []) display.dispose();
    DragonRES.DB_styleIns_Vec.delete(name);
  }

  private static poolHandleByName(name: string): void {
    DragonRES.mData_db.delete(name);
    DragonRES.cleanList(name);
    skeletons.removeSkeleton(name);
    skeletons.removeAtlas(name);
    for (const tail of [1, 2, 3]) res.destroyRes(UrlManager.getDragonbone(name, tail));
    tryUse('DragonBoneMgr')?.getInstance().deleteDic(name);
  }
}

const classes = provide({ DragonRES, skeletons });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
