const HOLES = [1, 2, 3] as const;

/** A hole holds a gem's item id, 0 when empty, or -1 when the piece doesn't have it. */
type Socketed = { id: number } & Partial<Record<`baoshi_${(typeof HOLES)[number]}`, number>>;

const gemIn = (piece: Socketed, pos: (typeof HOLES)[number]): number => Number(piece[`baoshi_${pos}`] ?? -1);

/** The entries of a request that takes all gems out of a piece. */
export const removals = (piece: Socketed, is_equip: 0 | 1) =>
  HOLES.filter((pos) => gemIn(piece, pos) > 0).map((pos) => ({ uid: piece.id, pos, is_equip }));

/** The gems of both pieces, highest tier first; among equals hole by hole, the worn piece's first. */
export const pooledGems = (worn: Socketed, incoming: Socketed, tierOf: (gem: number) => number): number[] =>
  HOLES.flatMap((pos) => [gemIn(worn, pos), gemIn(incoming, pos)])
    .filter((gem) => gem > 0)
    .sort((a, b) => tierOf(b) - tierOf(a));

/** The entries of a request that puts the first gems into the empty holes of the same number. */
export const inlays = (piece: Socketed, gems: readonly number[]) =>
  HOLES.flatMap((pos) => {
    const entry = gems[pos - 1];
    return entry && gemIn(piece, pos) === 0 ? { uid: piece.id, entry, pos, is_equip: 1 as const } : [];
  });
