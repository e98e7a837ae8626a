import '@/core/registry';
import type { GroupEvent } from '@/engine/res';

type GroupHandler = ((event: GroupEvent, params?: never) => void) | null;

/** Loads a resource group and calls each requester back once. */
export declare class LP_ResVersion {
  static loadGroup(
    group: string,
    onComplete?: GroupHandler,
    owner?: object | null,
    params?: unknown,
    onProgress?: GroupHandler,
    onGroupError?: GroupHandler,
    onItemError?: GroupHandler,
  ): void;
}

declare module '@/core/registry' {
  interface Registry {
    LP_ResVersion: typeof LP_ResVersion;
  }
}
