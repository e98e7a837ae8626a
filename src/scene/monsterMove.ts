import '@/core/registry';

/** Moves monsters along the server's tracks; the battle rules ask it what is near. */
export interface monsterMove {
  /** The first object that reaches a pixel with its attack: its id, negative for one that can't fight, 0 for none. */
  nearAtk(x: number, y: number): number;
}

declare module '@/core/registry' {
  interface Registry {
    monsterMove: { I(): monsterMove };
  }
}
