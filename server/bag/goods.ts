import { AFFIX_GRADES, AFFIX_KINDS } from '#content/tables/kit/attributes';
import type { GoodsRow } from '@/config/tables/rows';
import { randomInt } from '@/engine/random';
import type { Good, NewGood } from '../Player';
import { rows } from '../tables';

export const WORN = 0;
export const BAG = 1;
export const RUN_BAG = 9;
export const HOME_BAG = 10;

/** A worn piece lies under this plus its slot code. */
export const WORN_KEY = 10_000_000;
/** The common types of equipment; each is also the code of its (first) slot. */
export const EQUIPMENT_TYPES: readonly number[] = [1001, 1002, 1003, 1004, 1005, 1006, 1007, 1008, 1009, 1015, 1017];
export const GEM_TYPES: readonly number[] = [401, 402, 403, 404, 405];
export const FURNITURE = 203;

export const HOLES = ['baoshi_1', 'baoshi_2', 'baoshi_3'] as const;
/** Its pieces have the best affixes. */
const BEST_QUALITY = 7;
export const EMPTY_HOLE = 0;
export const CLOSED_HOLE = -1;

export type Goods = Partial<GoodsRow>;

let byId: Map<number, Goods> | undefined;

export function goodsRow(entry: number): Goods | undefined {
  if (!byId?.size) byId = new Map(rows('mBaseGoods').map((row) => [Number(row.id), row]));
  return byId.get(entry);
}

/** The item type of a goods id; 0 for an unknown one. */
export const typeOf = (entry: number): number => Number(goodsRow(entry)?.type ?? 0);

export const isEquipment = (entry: number): boolean => EQUIPMENT_TYPES.includes(typeOf(entry));

/** The goods ids of the gems in a piece. */
export const gemsOf = (piece: Good): number[] => HOLES.map((hole) => Number(piece[hole])).filter((gem) => gem > 0);

/** The gem type that fits the holes of a piece, and how many holes it comes with. */
export function socketsOf(entry: number): { gemType: number; count: number } {
  const [gemType = 0, count = 0] = String(goodsRow(entry)?.baoshi ?? '')
    .split('|')
    .map(Number);
  return { gemType, count };
}

/** The id of an affix by its kind, counted from 0, and its grade from 1 on. */
export const affixOf = (kind: number, grade: number): number => AFFIX_KINDS * (grade - 1) + kind + 1;

/** A new piece of equipment, or null for goods that lie in stacks. The same `roll` gives the same attributes. */
export function newEquipment(entry: number, roll?: number): NewGood | null {
  if (!isEquipment(entry)) return null;
  const seed = roll ?? randomInt(1, 600);
  const { att1: suit, att2: element, ...row } = goodsRow(entry)!;
  const quality = Number(row.quality);
  const { count } = socketsOf(entry);
  const affixes = Array.from({ length: Math.min(4, Math.ceil(quality / 2)) }, (_, i) => {
    const grade = quality === BEST_QUALITY ? AFFIX_GRADES : 1 + ((seed + 2 * i) % AFFIX_GRADES);
    return affixOf((seed + 5 * i) % AFFIX_KINDS, grade);
  });
  return {
    entry,
    num: 1,
    quality,
    l: 0,
    t1: 0,
    t2: 0,
    att1: String(suit || ''),
    att2: String(element || (quality > 3 ? 1 + (seed % 8) : '')),
    att3: affixes.join(';'),
    att3_lock: '',
    ...Object.fromEntries(HOLES.map((hole, i) => [hole, i < count ? EMPTY_HOLE : CLOSED_HOLE])),
    mogai: 0,
    isDrop: 0,
    isjiaoyi: 1,
  };
}
