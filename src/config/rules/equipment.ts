import { use } from '@/core/registry';
import { toNumber } from '../archive/cells';
import { BasicRule } from './BasicRule';

// Rules of equipment that the warehouse, the in-dungeon bag, the picker and the presets share.

interface Piece {
  entry: number;
  quality?: number;
}

const WORN_KEY = 10_000_000;
/** Above every quality. */
const QUALITY_RANGE = 100;

/** The key under which the worn page holds the piece in a slot (1001 to 1018). */
export const wornKey = (slot: number): number => WORN_KEY + slot;

export const slotOfKey = (key: number): number => key % WORN_KEY;

export const isPairedType = (type: number): boolean => type in BasicRule.accessEquip;

/** The slot of its pair that a piece goes to: the first that is free or holds the same item. Null when there is none. */
export function pairedSlot(
  worn: Readonly<Record<number, Piece | undefined>> | undefined,
  type: number,
  entry: number,
): { slot: number; replaces: boolean } | null {
  for (const slot of [type, type + 1]) {
    const piece = worn?.[wornKey(slot)];
    if (!piece || toNumber(piece.entry) === toNumber(entry)) return { slot, replaces: piece !== undefined };
  }
  return null;
}

/** A record's own quality, else that of its row. */
export const qualityOf = ({ entry, quality }: Piece): number =>
  toNumber(quality) || toNumber(use('LocalConfig').getItemLInfo(entry)?.quality ?? 0);

/** The order of item lists: higher quality first, then higher stage, then by type and goods id. */
export function compareItems(a: Piece, b: Piece): number {
  const rowA = use('LocalConfig').getItemLInfo(a.entry);
  const rowB = use('LocalConfig').getItemLInfo(b.entry);
  return (
    qualityOf(b) - qualityOf(a) ||
    (rowB?.jieshu ?? 0) - (rowA?.jieshu ?? 0) ||
    (rowA?.type ?? 0) - (rowB?.type ?? 0) ||
    a.entry - b.entry
  );
}

/** A stable sort by `compareItems`. A bag holds many pieces of few kinds, so only the kinds are compared. */
export function sortItems<T extends Piece>(items: readonly T[]): T[] {
  const kinds = new Map<number, T[]>();
  for (const item of items) {
    const kind = item.entry * QUALITY_RANGE + (item.quality ?? 0);
    const same = kinds.get(kind);
    if (same) same.push(item);
    else kinds.set(kind, [item]);
  }
  return ([] as T[]).concat(...[...kinds.values()].sort((a, b) => compareItems(a[0]!, b[0]!)));
}
