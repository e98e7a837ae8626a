import { UILoader } from '@/engine/ui';

/** The loader of all UI packages: it also takes the compressed copy of a picture. */
export declare class MyGLoader extends UILoader {}

declare module '@/core/registry' {
  interface Registry {
    MyGLoader: typeof MyGLoader;
  }
}
