import type { Callback } from '@/engine/events';
import '@/core/registry';

/** Opens and closes the windows of the features by their module keys. */
export declare class LoadModuleManager {
  static getInstance(): LoadModuleManager;
  /** 0 opens or loads, -1 locked, -2 a pet is missing, nothing otherwise. */
  loadModuleRes(key: string, params?: unknown, showLoading?: boolean, hideCity?: boolean): number | undefined;
  setGuide(guideId: number, callback?: Callback | null, receiver?: object | null): void;
  setUnlockWin(lockId: number): void;
  getCurrWin(): object | null;
  openSelectPetTc(slot: number, pets: unknown, lineup: number, mode: number): void;
}

declare module '@/core/registry' {
  interface Registry {
    LoadModuleManager: typeof LoadModuleManager;
  }
}
