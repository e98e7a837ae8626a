import '@/core/registry';

/** Tap targets for automatic tests; making one installs it. */
export declare class AutoTest {}

declare module '@/core/registry' {
  interface Registry {
    AutoTest: typeof AutoTest;
  }
}
