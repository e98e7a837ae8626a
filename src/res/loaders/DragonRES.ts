import type { Texture } from 'pixi.js';
import '@/core/registry';
import type { SkeletonDisplay, SkeletonSlot } from '@/engine/skeleton';

/** Registers skeletal animations, builds and reuses their displays, and frees them 10 s after their last user. */
export declare class DragonRES {
  static SCALE_ACTION: number;
  static regData(name: string, skeleton: ArrayBuffer | null, atlas: object | null, image: Texture | null): void;
  static handle(name: string): void;
  static hasSkeletonData(name: string): boolean;
  static buildArmatureDisplay(
    name: string,
    skeleton?: ArrayBuffer | null,
    atlas?: object | null,
    image?: Texture | null,
  ): SkeletonDisplay | null;
  /** Back to the reuse list of that name; without a name the display is disposed. */
  static destoryArmatureDisplay(display: SkeletonDisplay | null | undefined, name?: string): boolean;
  static cleanArmatureDisplay(): void;
  /** Empty and "0" stand for no animation. */
  static changeDResUse(name: string, old: string): void;
  static poolCleanFree(): boolean;
  /** Plays the action, or the default one; answers the name of what plays. */
  static anctionPlay(
    display: SkeletonDisplay | null,
    action: string,
    times?: number,
    timeScale?: number,
  ): string | undefined;
  static hasAction(display: SkeletonDisplay | null, action: string): boolean;
  static actionList(display: SkeletonDisplay | null): string[];
  static atPlaying(display: SkeletonDisplay | null): boolean;
  static curPlaying(display: SkeletonDisplay | null): string;
  static inLoop(display: SkeletonDisplay | null): boolean;
  static getSlot(display: SkeletonDisplay | null, slot: string): SkeletonSlot | null;
  static lockDisplay(display: SkeletonDisplay | null, lock?: boolean): void;
  static timeScale(display: SkeletonDisplay | null): number;
  /** Seconds of one pass; below 0 when there is no such thing. */
  static lenAnimations(action: string, display: SkeletonDisplay | null): number;
}

declare module '@/core/registry' {
  interface Registry {
    DragonRES: typeof DragonRES;
  }
}
