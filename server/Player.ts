import type { GameServer } from './GameServer';
import type { Session } from './Session';

/** Goods ids with counts: "id;count|id;count", or pairs. */
export type Cost = string | readonly (readonly [entry: number, count: number])[];

/** One stack or piece of equipment, as it travels. */
export interface Good {
  id: number;
  entry: number;
  num: number;
  quality?: number;
  /** Key on the pages of worn things. */
  index?: number;
  [field: string]: unknown;
}

/** A role with its purse and its bags. Every change is told to its client. */
export declare class Player {
  readonly id: number;
  readonly server: GameServer;
  /** The player-state record, by field name (level, gold, …). Read it; change it with `set`. */
  readonly detail: Readonly<Record<string, unknown>> & { name: string; level: number; gold: number; sex: number };
  /** Its link while it is online. */
  readonly session: Session | null;
  /** Sends while online; nothing otherwise. */
  push(cmd: number, data: unknown): void;
  /** Changes fields of the player-state record. */
  set(fields: Readonly<Record<string, unknown>>): void;
  /** How many it holds, currencies included. */
  count(entry: number): number;
  /** Takes all of it, or nothing and answers false. */
  spend(cost: Cost): boolean;
  gain(reward: Cost): void;
  /** The goods of a bag page by key (0 worn, 1 bag, 9 dungeon bag, 10 furniture, …). */
  page(page: number): Readonly<Record<string, Good>>;
  /** Puts one piece with fields of its own on a page; its `id` is given when it has none. */
  put(page: number, good: Omit<Good, 'id'> & { id?: number }): Good;
  /** Takes a piece (or some of a stack) off its page; false when it isn't there. */
  take(page: number, key: number, num?: number): boolean;
}
