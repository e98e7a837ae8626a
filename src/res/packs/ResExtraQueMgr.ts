import { invoke } from '@/core/events/invoke';
import { type Provided, provide } from '@/core/registry';
import { ObjZipQueue } from '@/core/util/ObjZipQueue';
import { clock } from '@/engine/clock';
import { IdleList } from '../shared/IdleList';
import type { PackCallback } from '../shared/packs';
import { ResExtraSet } from './ResExtraSet';

export interface ParsedZip {
  fn_zip: string;
  type_zip: number;
}

const REST = 3000;
/** Records of both queues that wait to be used again. */
const idle = new IdleList<ObjZipQueue>(100);

/** An ordered queue of packs with the ones who wait for them; one pack runs at a time. */
export class ResExtraQueMgr {
  /** The pack path that is being asked about or downloaded. */
  curRuning: string | null = null;
  private readonly handleZip = new Map<string, ObjZipQueue[]>();
  /** Pack paths that have work, the next one first. */
  private readonly aryZip: string[] = [];
  /** Wall-clock time until which the queue rests; 0 when it doesn't. */
  private _cooling = 0;
  private readonly msgRetryNum = new Map<string, number>();

  constructor(readonly QueGroup: string) {}

  /** The pack's path when this one may wait for it, false when it can't or does already. */
  hasObj(callback: PackCallback, owner: object | null, name: string, type: number): string | false {
    const path = name && type ? ResExtraSet.cdnZip(name, type) : null;
    if (!path) return false;
    const waits = this.handleZip.get(path)?.some((one) => one.cbFunc === callback && one.cbObj === owner);
    return waits ? false : path;
  }

  push_single(callback: PackCallback, owner: object | null, name: string, type: number): void {
    const path = this.hasObj(callback, owner, name, type);
    if (!path) return;
    const waiter = idle.take() ?? new ObjZipQueue();
    Object.assign(waiter, { fn_zip: name, type_zip: type, cbFunc: callback, cbObj: owner });
    this.push_byAry(path, [waiter]);
  }

  /** Walk grids go ahead of all other packs. */
  push_byAry(path: string, waiters: readonly ObjZipQueue[] | null): void {
    if (!waiters) return;
    this.handleZip.set(path, [...(this.handleZip.get(path) ?? []), ...waiters]);
    if (this.aryZip.includes(path)) return;
    if (ResExtraSet.strZip_parse(path).type_zip === ResExtraSet.TYPE_ZIP_ini) this.aryZip.unshift(path);
    else this.aryZip.push(path);
  }

  /** Lets the next pack run and returns its path; null while one runs. */
  forStart(): string | null {
    this.checkStart();
    if (this.curRuning !== null || this.isAllDone()) return null;
    this._cooling = 0;
    this.curRuning = this.aryZip[0]!;
    return this.curRuning;
  }

  /** Drops packs at the head that nobody waits for. */
  checkStart(): void {
    while (this.aryZip.length && !this.handleZip.get(this.aryZip[0]!)?.length) {
      const path = this.aryZip.shift()!;
      this.handleZip.delete(path);
      this.reset_forNext(path);
    }
    if (this.isAllDone()) this.curRuning = null;
  }

  isAllDone(): boolean {
    return this.aryZip.length === 0;
  }

  /** Ends a pack: its waiters are called, the last one first. */
  ready_zipQueue(path: string, failure: string | null | undefined, { fn_zip, type_zip }: ParsedZip): void {
    const waiters = this.handleZip.get(path);
    if (!waiters) {
      console.warn(`= > [ResExtra] ready_zipQueue 没有这个路径 ${path}`);
      return;
    }
    this.remove(path);
    this.resetRetry(path);
    for (const waiter of waiters.reverse()) {
      const { cbFunc, cbObj } = waiter;
      waiter.reset();
      idle.give(waiter);
      invoke(cbFunc!, cbObj, [fn_zip, type_zip, !failure]);
    }
    this._check_zipQueue_curRuning();
  }

  /** Takes a pack out with its waiters, without a call. */
  take_zipQueue(path: string): ObjZipQueue[] | null {
    const waiters = this.handleZip.get(path);
    this.remove(path);
    if (waiters?.length) return waiters;
    this._check_zipQueue_curRuning();
    return null;
  }

  reset_forNext(path: string): void {
    if (this.curRuning === path) this.curRuning = null;
  }

  /** True while the queue rests, the last time when the rest ends. */
  cooling(): boolean {
    if (this._cooling === 0) return false;
    if (clock.wall() >= this._cooling) this._cooling = 0;
    return true;
  }

  toCooling(ms = REST): void {
    if (this.isAllDone()) return;
    this._cooling = clock.wall() + ms;
    console.log(`= > [ResExtraQueMgr] 下载冷却[${ms}]`);
  }

  numRetry(path: string): number {
    return this.msgRetryNum.get(path) ?? 0;
  }

  markRetry(path: string, ms = 0): void {
    this.msgRetryNum.set(path, this.numRetry(path) + 1);
    this.reset_forNext(path);
    this.toCooling(ms > 0 ? ms : REST);
  }

  resetRetry(path: string): void {
    this.msgRetryNum.delete(path);
  }

  private remove(path: string): void {
    this.handleZip.delete(path);
    const at = this.aryZip.indexOf(path);
    if (at >= 0) this.aryZip.splice(at, 1);
    this.reset_forNext(path);
  }

  private _check_zipQueue_curRuning(): void {
    const path = this.curRuning;
    if (path === null) return;
    const complaint = '= > [ResExtraQueMgr] _check_zipQueue_curRuning 正在运作中的不在';
    if (!this.handleZip.has(path)) console.error(`${complaint} [记录列表] 里 : ${path}`);
    if (this.aryZip.includes(path)) return;
    console.error(`${complaint} [待选列表] 里 : ${path}`);
    this.curRuning = null;
  }
}

const classes = provide({ ResExtraQueMgr });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
