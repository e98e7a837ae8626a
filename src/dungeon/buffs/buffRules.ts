import type { BuffList } from '@/battle/service/battleMessages';
import { LocalConfig } from '@/config/archive/LocalConfig';

/** The end time that the server sends for a permanent buff. */
export const TIME_1641_FOREVER = 9_999_999_999_999;
export const UNTIMED = -1;

/** Buff types from left to right. */
const TYPE_ORDER = [2, 4, 1, 3];
const NOT_STACKING = [1, 3];

export const isTimed = (time: number): boolean => time >= 0 && time !== TIME_1641_FOREVER;

export const showsStacks = (type: number, num: number): boolean => num > 1 && !NOT_STACKING.includes(type);

/** By type, then by falling stack count, then by id. Ids without a known type are left out. */
export function sortdataButt(ids: readonly number[], list?: BuffList | null): number[] {
  const typeOf = (id: number) => Number(LocalConfig.buff[id]?.type);
  const stacks = (id: number) => Number(list?.[id]?.num ?? 0);
  for (const id of ids) {
    if (typeOf(id) && !TYPE_ORDER.includes(typeOf(id))) console.log('= > [Skillview] 有个未知种类的buff', id);
  }
  const sorted = [...ids].sort((a, b) => stacks(b) - stacks(a) || a - b);
  return TYPE_ORDER.flatMap((type) => sorted.filter((id) => typeOf(id) === type));
}
