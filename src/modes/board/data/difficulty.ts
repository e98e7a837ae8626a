import { toInt, toParts } from '@/config/archive/cells';
import type { DifficultyRow, UnlockTaskRow } from './BoardTables';

/** A task whose number isn't a count. */
const ONCE = 103;

/** The gift that a fight on a node of this kind brings. */
export function fightGift(row: DifficultyRow, kind: number): number {
  if (kind === 3) return row.gift3;
  return kind === 4 || kind === 5 ? row.gift4 : row.gift1;
}

/** How often an unlock task has to be done. */
export const targetOf = ({ type, renwu_num }: UnlockTaskRow): number =>
  Number(type) === ONCE ? 1 : toInt(toParts(renwu_num)[1]);
