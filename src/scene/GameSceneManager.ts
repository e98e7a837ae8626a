import '@/core/registry';

/** An actor of the scene, as far as lower layers look at it. */
export interface SceneActor {
  /** Its cell. */
  getInfo(): { x: number; y: number };
}

/** The root of the scene. */
export declare class GameSceneManager {
  static getInstance(): GameSceneManager;
  static getMonster(id: number): SceneActor | null;
  /** The scene switches to another map whose data aren't ready yet. */
  readonly isWaitingMap: boolean;
  /** Takes the player's actions. */
  readonly mCollecter: { reconnectReset(): void };
}

declare module '@/core/registry' {
  interface Registry {
    GameSceneManager: typeof GameSceneManager;
  }
}
