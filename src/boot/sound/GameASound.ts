import type { Sound } from '@/engine';

declare module '@/core/registry' {
  interface Registry {
    GameASound: typeof GameASound;
  }
}

/** One sound of the loader. */
export declare class GameASound {
  static readonly STATE_COMPLETE: 'complete';
  readonly state: 'primitive' | 'loading' | 'complete';
  readonly sound: Sound | null;
}
