import type { PetRow } from '@/config/tables/petRows';
import type { PetRecord } from '../petMessages';

/** A pet of the list; `pet` is null for a kind that the player lacks. */
export interface PetEntry {
  kind: Pick<PetRow, 'id' | 'quality' | 'judge'>;
  pet: Pick<PetRecord, 'level' | 'jinhua' | 'juexing' | 'mark'> | null;
}

/** In the order of the sort menu. */
const SORT_KEYS: readonly ((entry: PetEntry) => number | undefined)[] = [
  ({ pet }) => pet?.level,
  ({ kind }) => kind.quality,
  ({ pet }) => pet?.jinhua,
  ({ pet }) => pet?.juexing,
];

/** Favourites, then the player's other pets, then the missing kinds by the contracts that he holds for them. */
export function petSort<T extends PetEntry>(entries: readonly T[], key: number, held: (item: number) => number): T[] {
  const keyOf = SORT_KEYS[key] ?? SORT_KEYS[0]!;
  const ranks = (entry: T): number[] => {
    const { kind, pet } = entry;
    return pet ? [pet.mark === 1 ? 2 : 1, Number(keyOf(entry)), pet.level, kind.id] : [0, held(kind.judge), 0, 0];
  };
  return entries
    .map((entry) => ({ entry, ranks: ranks(entry) }))
    .sort((a, b) => b.ranks.map((rank, i) => rank - a.ranks[i]!).find(Boolean) ?? 0)
    .map(({ entry }) => entry);
}
