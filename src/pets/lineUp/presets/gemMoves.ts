import { gemIn, type Socketed } from '@/config/rules/gems';

export { pooledGems, removals } from '@/config/rules/gems';

/** The entries of a request that puts the first gems into the empty holes of the same number. */
export const inlays = (piece: Socketed, gems: readonly number[]) =>
  gems.flatMap((entry, i) =>
    entry && gemIn(piece, i + 1) === 0 ? { uid: piece.id, entry, pos: i + 1, is_equip: 1 as const } : [],
  );
