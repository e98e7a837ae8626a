import '@/core/registry';

/** An actor of the scene, as far as lower layers look at it. */
export interface SceneActor {
  /** The server's record of it, with its cell there. */
  getInfo(): { id: number; x: number; y: number };
  /** The cell where it is drawn. */
  readonly logicPoint: { readonly x: number; readonly y: number };
}

/** The root of the scene, as lower layers use it. */
export interface GameSceneManager {
  /** The scene switches to another map whose data aren't ready yet. */
  readonly isWaitingMap: boolean;
  /** Takes the player's actions. */
  readonly mCollecter: { reconnectReset(): void };
}

declare module '@/core/registry' {
  interface Registry {
    GameSceneManager: {
      getInstance(): GameSceneManager;
      getMonster(id: number): SceneActor | null;
    };
  }
}
