import { toNumber, toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { sortItems } from '@/config/rules/equipment';
import type { L_Item } from '@/config/tables/L_Item';
import type { BagItem } from '../BagItem';
import { rowOf } from '../service/itemRows';
import { Page } from '../service/pages';

/** The types of the first and the last tab; those between have no rules of their own. */
export const TabType = { EQUIPMENT: 1, BUILDINGS: 6 } as const;

export interface Filters {
  /** Item type and suit id; 0 keeps all. */
  type: number;
  suit: number;
  attributes: readonly number[];
}

export const NO_FILTERS: Filters = { type: 0, suit: 0, attributes: [] };

/** Tests each item row once, however many records there are of it. */
function ofKind(records: readonly BagItem[], test: (row: L_Item) => boolean): BagItem[] {
  const verdicts = new Map<number, boolean>();
  return records.filter((record) => {
    let passes = verdicts.get(record.entry);
    if (passes === undefined) verdicts.set(record.entry, (passes = test(rowOf(record))));
    return passes;
  });
}

function sortBuildings(records: readonly BagItem[], placed: ReadonlySet<number>): BagItem[] {
  const isPlaced = ({ id }: BagItem) => Number(placed.has(id));
  const level = (record: BagItem) => toNumber(rowOf(record).level);
  const firstTrait = (record: BagItem) => toNumber(toParts(rowOf(record).jzsx)[0]) || 0;
  return records.toSorted(
    (a, b) => isPlaced(b) - isPlaced(a) || level(b) - level(a) || firstTrait(b) - firstTrait(a) || a.entry - b.entry,
  );
}

/** The records of a tab in display order. `placed` holds the uids of the buildings that stand in the home base. */
export function listTab(
  owned: readonly BagItem[],
  tab: number,
  { type, suit, attributes }: Filters,
  placed: ReadonlySet<number>,
): BagItem[] {
  if (!(tab >= TabType.EQUIPMENT && tab <= TabType.BUILDINGS)) return [];
  const ofType = ofKind(owned, (row) => Number(row.cangku) === tab && (!type || row.type === type));
  if (tab === TabType.BUILDINGS) return sortBuildings(ofType, placed);
  const worn = ofType.filter(({ page }) => page === Page.WORN);
  const stored = ofType.filter(({ page }) => page !== Page.WORN);
  const sorted = sortItems(worn).concat(sortItems(stored));
  return LocalConfig.ScreenAtt(LocalConfig.ScreenSuit(sorted, suit), attributes);
}
