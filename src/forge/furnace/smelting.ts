import { gettext } from '@/core/text/GetTextUtil';
import { itemRow } from '@/ui/widgets';
import type { Piece } from '../picker/target';

export interface FurnaceRow {
  id: number;
  name: string;
  /** Price of one fruit: item;count|… */
  gold: string;
  /** What unlocks it: kind;value|… */
  condition: string;
  /** Smelt value per fruit. */
  furnace_num: number;
  /** Most fruits per smelt. */
  furnace_max: number;
  /** Number of fruit slots; read from the first row. */
  furnacename_max: number;
}

const ABYSS_CONDITION = 1;
/** A press that ends before this is a tap. */
export const HOLD = 500;
/** After how many milliseconds of holding the count moves by how much per millisecond. */
const HOLD_SPEEDS = [
  [5000, Number.POSITIVE_INFINITY],
  [3000, 1],
  [2000, 0.5],
  [1000, 0.1],
  [HOLD, 0.02],
] as const;

export const smeltValue = (entry: number): number => Number(itemRow(entry)?.pobai) || 0;

/** The text of the last unmet condition; empty for an open furnace. */
export function lockText({ condition }: Pick<FurnaceRow, 'condition'>, abyssFloor: number, fruitsMade: number): string {
  let text = '';
  for (const part of String(condition ?? '').split('|')) {
    const [kind, value = 0] = part.split(';').map(Number);
    if (kind === ABYSS_CONDITION) text = abyssFloor < value ? gettext('通关无光深渊{0}层后开启', value) : text;
    else if (fruitsMade < value) text = gettext('获得果实数量{0}后开启', value);
  }
  return text;
}

/** The item ids that can be smelted, the most valuable first. */
export function smeltable(records: readonly Piece[], types: ReadonlySet<number>): number[] {
  return [...new Set(records.map(({ entry }) => entry))]
    .filter((entry) => types.has(Number(itemRow(entry)?.type)) && smeltValue(entry) > 0)
    .sort((a, b) => smeltValue(b) - smeltValue(a) || a - b);
}

/** By how much a button that has been held that long moves the count within `elapsed`. */
export function holdStep(heldFor: number, elapsed: number): number {
  const speed = HOLD_SPEEDS.find(([after]) => heldFor > after)?.[1] ?? 0;
  return elapsed > 0 ? speed * elapsed : 0;
}
