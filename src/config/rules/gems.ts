import { use } from '@/core/registry';

// How gems move from a worn piece to the one that replaces it.

const HOLES = [1, 2, 3] as const;
const EMPTY = 0;
const NO_HOLE = -1;

type Hole = (typeof HOLES)[number];
type TierOf = (gem: number) => number;

/** A hole holds a gem's item id, 0 when empty, or -1 when the piece doesn't have it. */
export type Socketed = { id: number } & Partial<Record<`baoshi_${Hole}`, number>>;

/** The gems for each piece, highest tier first. */
export interface GemPlan {
  forNew: number[];
  forOld: number[];
}

const gemTier: TierOf = (gem) => Number(use('LocalConfig').getItemLInfo(gem)?.jieshu ?? 0);

export const gemIn = (piece: Socketed, pos: number): number => Number(piece[`baoshi_${pos as Hole}`] ?? NO_HOLE);

/** The entries of a request that takes all gems out of a piece. */
export const removals = (piece: Socketed, is_equip: 0 | 1) =>
  HOLES.filter((pos) => gemIn(piece, pos) > EMPTY).map((pos) => ({ uid: piece.id, pos, is_equip }));

/** The gems of both pieces, highest tier first; among equals hole by hole, the worn piece's first. */
export const pooledGems = (worn: Socketed, incoming: Socketed, tierOf: TierOf): number[] =>
  HOLES.flatMap((pos) => [gemIn(worn, pos), gemIn(incoming, pos)])
    .filter((gem) => gem > EMPTY)
    .sort((a, b) => tierOf(b) - tierOf(a));

/** The entries of a request that puts the gems, in order, into the empty holes. */
export const fillings = (piece: Socketed, gems: readonly number[], is_equip: 0 | 1) =>
  HOLES.filter((pos) => gemIn(piece, pos) === EMPTY)
    .slice(0, gems.length)
    .map((pos, i) => ({ uid: piece.id, entry: gems[i]!, pos, is_equip }));

/** Null when the incoming piece would gain nothing. */
export function planGems(worn: Socketed, incoming: Socketed, tierOf = gemTier): GemPlan | null {
  const wornGems = HOLES.map((pos) => gemIn(worn, pos)).filter((gem) => gem > EMPTY);
  const holes = HOLES.map((pos) => gemIn(incoming, pos)).filter((gem) => gem >= EMPTY);
  if (wornGems.length === 0) return null;
  const best = Math.max(...wornGems.map(tierOf));
  if (holes.every((gem) => gem > EMPTY && tierOf(gem) >= best)) return null;
  const gems = pooledGems(worn, incoming, tierOf);
  return { forNew: gems.slice(0, holes.length), forOld: gems.slice(holes.length) };
}
