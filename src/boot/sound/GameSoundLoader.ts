import type { GameASound } from './GameASound';

declare module '@/core/registry' {
  interface Registry {
    GameSoundLoader: typeof GameSoundLoader;
  }
}

/** Loads sounds by id and keeps those in use. */
export declare class GameSoundLoader {
  static readonly I: GameSoundLoader;
  /** The sound of an id; begins to load it when it isn't there. */
  getSound(id: string, kind?: string, stopAfter?: number): GameASound;
}
