import '@/core/registry';
import type { PackCallback } from './ResExtra';

/** An ordered queue of packs with the ones who wait for them. */
export declare class ResExtraQueMgr {
  constructor(group: string);
  readonly QueGroup: string;
  readonly curRuning: string | null;
  hasObj(callback: PackCallback, owner: object, name: string, type: number): string | false;
  push_single(callback: PackCallback, owner: object, name: string, type: number): void;
  forStart(): string | null;
  isAllDone(): boolean;
  ready_zipQueue(path: string, failure: string, parsed: { fn_zip: string; type_zip: number }): void;
  cooling(): boolean;
  toCooling(ms?: number): void;
}

declare module '@/core/registry' {
  interface Registry {
    ResExtraQueMgr: typeof ResExtraQueMgr;
  }
}
