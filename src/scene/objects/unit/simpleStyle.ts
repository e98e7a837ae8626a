import type { MonsterRow } from '@/config/tables/BossConfig';

const FIRST_STYLES: Readonly<Record<string, number | undefined>> = { xiaoguai: 21000, boss: 40000 };
/** The styles of two elements are numbered the other way round. */
const SWAPPED: Readonly<Record<number, number>> = { 2: 3, 3: 2 };

/** The one style that stands for all monsters of a rank and an element. */
export function simpleStyle({ type2, element, clothtid }: MonsterRow): number {
  const first = FIRST_STYLES[type2];
  return first === undefined ? Number(clothtid) : first + (SWAPPED[element] ?? Number(element));
}
