import type { Player } from './Player';

/**
 * What a player has done, for tasks, passes and achievements to count. A feature adds its own by declaration merging.
 *
 *     announce(player, 'draw', { pool: 2, count: 10 });
 *     onDeed('draw', (player, { count }) => progress(player).draws += count);
 */
export interface Deeds {
  /** `mode` is the line-up mode code, `stage` the mode's own row id. */
  runEnded: { mode: number; stage: number; won: boolean };
  /** `mode` as in `runEnded`. */
  kill: { monster: number; isBoss: boolean; mode?: number };
  capture: { entry: number };
  chestOpened: Record<string, never>;
  draw: { pool: number; count: number };
  /** `shop` is the shop type, `id` the offer's row. */
  purchase: { shop: number; id: number; count: number };
  exchanged: { recipe: number };
  /** A passive or a battle skill was learnt or raised. */
  skillRaised: Record<string, never>;
  gained: { entry: number; count: number };
  spent: { entry: number; count: number };
  used: { entry: number; count: number };
  equipped: { entry: number; slot: number };
  inlaid: { gem: number };
  /** Pieces of equipment. */
  decomposed: { count: number };
  /** Something that attributes follow from has changed. */
  grown: Record<string, never>;
  /** The ordinary line-up was saved. */
  linedUp: Record<string, never>;
  /** The player changed sex, and the hero's character id with it. */
  heroSwapped: { from: number; to: number };
  playerLevel: { level: number };
  roleGained: { id: number };
  /** `level` is reached, with `gained` levels at once. */
  roleLevel: { id: number; level: number; gained: number };
  petGained: { entry: number };
  petEvolved: { entry: number; stage: number };
  petLevel: { entry: number; level: number };
}

type Listener<K extends keyof Deeds> = (player: Player, deed: Deeds[K]) => void;

const listeners: { [K in keyof Deeds]?: Listener<K>[] } = {};

/** Hears the deeds of one kind of every player; call it at the top level of a handler file. */
export function onDeed<K extends keyof Deeds>(kind: K, listener: Listener<K>): void {
  const known: Listener<K>[] = (listeners[kind] ??= []);
  known.push(listener);
}

/** Who has grown in the meantime, while that is announced only at the end. */
let growing: Set<Player> | null = null;

/** Does something that makes players grow step by step; their attributes, which take a while, follow once. */
export function growOnce(work: () => void): void {
  const grown = new Set<Player>();
  const outer = growing;
  growing = grown;
  try {
    work();
  } finally {
    growing = outer;
    for (const player of grown) announce(player, 'grown', {});
  }
}

/** Call it once the state has changed. */
export function announce<K extends keyof Deeds>(player: Player, kind: K, deed: Deeds[K]): void {
  if (kind === 'grown' && growing) {
    growing.add(player);
    return;
  }
  for (const listener of listeners[kind] ?? []) listener(player, deed);
}
