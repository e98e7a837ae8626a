import type { UIWindow } from '@/engine/ui';
import '@/core/registry';

/** Covers the screen while a module loads. */
export declare class LoadingView extends UIWindow {}

declare module '@/core/registry' {
  interface Registry {
    LoadingView: typeof LoadingView;
  }
}
