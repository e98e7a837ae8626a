import type { Callback } from '@/engine/events';
import { objComPool } from './objComPool';

/** A callback with its receiver and one argument, to be run once; the holders are used again. */
export class onceHandle {
  private static readonly _comPools = new objComPool<onceHandle>((free) => free ?? new onceHandle());
  private mPlayDoneFun: Callback | null = null;
  private mThisObj: object | null = null;
  private mThisArgs: unknown = null;

  static create(): onceHandle {
    return onceHandle._comPools.create()!;
  }

  static createByFun(
    callback: Callback | null,
    receiver: object | null,
    argument: unknown = null,
    runPending = true,
  ): onceHandle {
    const handle = onceHandle.create();
    handle.setFun(callback, receiver, argument, runPending);
    return handle;
  }

  static recycle(handle: onceHandle | null | undefined): void {
    handle?.recycle();
  }

  /** A callback that is still held is run first, unless stated otherwise. */
  setFun(callback: Callback | null, receiver: object | null, argument: unknown = null, runPending = true): void {
    if (runPending) this.runFun();
    this.mPlayDoneFun = callback;
    this.mThisObj = receiver;
    this.mThisArgs = argument;
  }

  setArgs(argument: unknown): void {
    this.mThisArgs = argument;
  }

  /** False when none is held. */
  runFun(clear = true): boolean {
    const { mPlayDoneFun, mThisObj, mThisArgs } = this;
    if (clear) this.forget();
    mPlayDoneFun?.call(mThisObj, mThisArgs);
    return mPlayDoneFun !== null;
  }

  release(): void {
    this.recycle();
  }

  recycle(): void {
    this.forget();
    onceHandle._comPools.recycle(this);
  }

  /** Empties the pool of all holders. */
  destroy(): void {
    this.forget();
    onceHandle._comPools.clean();
  }

  cacheFun(): Callback | null {
    return this.mPlayDoneFun;
  }

  cacheObj(): object | null {
    return this.mThisObj;
  }

  cacheArgs(): unknown {
    return this.mThisArgs;
  }

  private forget(): void {
    this.mPlayDoneFun = null;
    this.mThisObj = null;
    this.mThisArgs = null;
  }
}
