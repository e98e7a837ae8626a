import '@/core/registry';

/** The root of the scene. */
export declare class GameSceneManager {
  static getInstance(): GameSceneManager;
  /** The scene switches to another map whose data aren't ready yet. */
  readonly isWaitingMap: boolean;
}

declare module '@/core/registry' {
  interface Registry {
    GameSceneManager: typeof GameSceneManager;
  }
}
