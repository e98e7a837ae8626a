declare module '@/core/registry' {
  interface Registry {
    monsterMove: typeof monsterMove;
  }
}

/** Moves monsters along the server's tracks. */
export declare class monsterMove {
  static I(): monsterMove;
  /** The first object that reaches a pixel with its attack: its id, negative for one that can't fight, 0 for none. */
  nearAtk(x: number, y: number): number;
}
