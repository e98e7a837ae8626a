import type { Texture } from 'pixi.js';
import { Container } from 'pixi.js';
import type { Callback } from '../events';

/** Events of a skeleton display; they carry a `SkeletonEvent`. */
export const SkeletonEv = {
  START: 'skeleton:start',
  /** After every pass, endless ones too. */
  LOOP_COMPLETE: 'skeleton:loop',
  /** After the last pass. */
  COMPLETE: 'skeleton:complete',
  /** A named event on the timeline. */
  FRAME: 'skeleton:frame',
} as const;

export interface SkeletonEvent {
  type: string;
  animation: string;
  /** Name of a timeline event. */
  name: string;
}

/** One animation being played. */
export declare class AnimationState {
  readonly name: string;
  /** Seconds. */
  readonly duration: number;
  readonly currentTime: number;
  readonly isPlaying: boolean;
  readonly isCompleted: boolean;
  readonly currentPlayTimes: number;
  /** 0 freezes, a negative one plays backwards and still ends. */
  timeScale: number;
}

/** What a slot shows; can be taken out, and be given a display of another skeleton. */
export declare class SkeletonSlot {
  readonly name: string;
  display: Container | null;
  visible: boolean;
}

/** A skeletal actor on the stage. Raises the events of `SkeletonEv`. */
export declare class SkeletonDisplay extends Container {
  readonly skeletonName: string;
  readonly animationNames: readonly string[];
  readonly lastAnimationName: string;
  readonly lastState: AnimationState | null;
  readonly isPlaying: boolean;
  readonly isCompleted: boolean;
  /** Speed of all its animations. */
  timeScale: number;
  hasAnimation(name: string): boolean;
  /** Seconds; 0 for an animation that isn't there. */
  duration(name: string): number;
  /** Plays by name, or the default one; `times` -1 as stored, 0 endless, n times. Nothing for an unknown name. */
  play(name?: string | null, times?: number): AnimationState | null;
  gotoAndPlay(name: string, seconds: number, times?: number): AnimationState | null;
  gotoAndStop(name: string, seconds?: number): AnimationState | null;
  stop(name?: string): void;
  getSlot(name: string): SkeletonSlot | null;
  readonly slots: readonly SkeletonSlot[];
  /** True when a visible part covers the point, by the exact shape of its picture; in this display's pixels. */
  hitShape(x: number, y: number): boolean;
  /** Name of the slot at that point, or empty. */
  slotAt(x: number, y: number): string;
  listen(type: string, callback: Callback, owner?: object | null): void;
  dispose(): void;
  readonly disposed: boolean;
}

/** Skeletons and atlases under their names, and the displays built from them. */
export declare class SkeletonFactory {
  /** Binary or JSON data of the editor. Answers whether it could be read. */
  addSkeleton(name: string, data: ArrayBuffer | Uint8Array | object): boolean;
  addAtlas(name: string, data: object, texture: Texture): boolean;
  hasSkeleton(name: string): boolean;
  hasAtlas(name: string): boolean;
  removeSkeleton(name: string): void;
  removeAtlas(name: string): void;
  /** Nothing when the skeleton isn't there. Displays run on the world clock as soon as they are built. */
  build(name: string, armature?: string): SkeletonDisplay | null;
  /** Speed of all skeletons; 0 freezes them. */
  timeScale: number;
  /** Takes a display off the world clock, and puts it back. */
  attach(display: SkeletonDisplay): void;
  detach(display: SkeletonDisplay): void;
  /** Displays alive, for leak checks. */
  readonly live: number;
}

export declare const skeletons: SkeletonFactory;
