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
  /** Offers to skip the newcomer campaign. */
  showSkipNoviceWin(): void;
  /** Opens the tip that fits the item's type. */
  showItemTips(mode: number, item: object, page?: number): void;
  /** The same; equipment beside the piece that is worn. */
  showItemTips_withWear(mode: number, item: object, page?: number): void;
  /** Explanations by id, in two forms. */
  showExplaint(id: number): void;
  showExplaint1(id: number): void;
  /** Buys stamina. */
  openTiliPanel(): void;
  hideGetItemPanel(): void;
  openSelectPetTc(slot: number, pets: unknown, lineup: number, mode: number): void;
}

declare module '@/core/registry' {
  interface Registry {
    LoadModuleManager: typeof LoadModuleManager;
  }
}
