import { use } from '@/core/registry';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { type Cell, isPositive, isSame, toNumber, toParts } from '../archive/cells';
import { groupBy, isValid, list } from '../archive/store';
import { BasicRule } from '../rules/BasicRule';
import type { AttributeRow } from './forgeRows';
import type { FilterRow, SuitRow } from './rows';

/** What the filters read of an owned item. */
export interface OwnedItem {
  entry: number;
  /** 0 for worn equipment. */
  page?: number | null;
  /** Suit. */
  att1?: Cell | null;
  /** Extra attributes joined by ";". */
  att3?: Cell | null;
}

/** The slots that have a choice of their own: weapon to belt. */
const SLOTS = [1001, 1002, 1003, 1004, 1005, 1006, 1007, 1008];

/** The fixed lists of the demon-king slots: everything, and one choice for each slot. */
function demonKingLists(): Record<string, FilterRow[]> {
  return {
    0: [{ id: 1, type: 0, type_1: 0, name: GetTextUtil.gettext('全部'), png: 0 }],
    1: SLOTS.map((slot, i) => ({ id: i + 2, type: 1, type_1: slot, name: BasicRule.equip_name(slot), png: i + 1 })),
  };
}

function withShared(lists: Readonly<Record<string, readonly FilterRow[] | undefined>>, key: Cell): FilterRow[] {
  if (!lists[key]) console.log('= > [LocalConfig] CangkuSxArr type is null ', key);
  return [...(lists[0] ?? []), ...(lists[key] ?? [])];
}

/** The drop-down list of a warehouse tab. */
export function getCangkuSxArr(tab: Cell): FilterRow[] {
  return withShared(groupBy(list(use('LocalConfig').cangkuSxData, isValid), 'type'), tab);
}

/** A drop-down list of the demon-king slots. */
export function getMoWangSxArr(key: Cell): FilterRow[] {
  return withShared(demonKingLists(), key);
}

/** Narrows by warehouse tab and item type, 0 for any; worn equipment comes first on tab 1. */
export function dealCangkuSx<T extends OwnedItem>(items: readonly T[], tab: Cell, itemType: Cell): T[] {
  const row = (item: T) => use('LocalConfig').getItemLInfo(item.entry);
  const isWorn = (item: T) => isSame(tab, 1) && item.page != null && toNumber(item.page) === 0;
  const worn = items.filter(isWorn);
  const others = items.filter((item) => !isWorn(item) && (!isPositive(tab) || isSame(row(item)?.cangku, tab)));
  const all = [...worn, ...others];
  return isPositive(itemType) ? all.filter((item) => isSame(row(item)?.type, itemType)) : all;
}

/** Narrows by suit, 0 for any. */
export function ScreenSuit<T extends OwnedItem>(items: readonly T[], suitId: Cell): T[] {
  return isPositive(suitId) ? items.filter((item) => toNumber(item.att1) === toNumber(suitId)) : [...items];
}

/** Keeps the items that carry every one of the attributes. */
export function ScreenAtt<T extends OwnedItem>(items: readonly T[], attributeIds: readonly Cell[]): T[] {
  if (!attributeIds.length) return [...items];
  return items.filter((item) => {
    const extras = toParts(String(item.att3 ?? '').trim());
    return extras.length > 0 && attributeIds.every((id) => extras.some((extra) => isSame(GetAtt3(extra)?.id, id)));
  });
}

/** The attribute behind an extra attribute of equipment. */
export function GetAtt3(extraId: Cell): AttributeRow | undefined {
  const config = use('LocalConfig');
  const extra = config.goods_att3[extraId];
  if (!extra) {
    console.warn('出错了！');
    return undefined;
  }
  const parts = toParts(config.mStove.getChuanshiInfo(toNumber(extra.att_eff))?.shuxing_type);
  if (parts.length > 2) console.log('特殊数据');
  return parts[0] ? config.mStove.getAttrIdDataByid(toNumber(parts[0])) : undefined;
}

/** The attributes that the attribute filter offers, each once, by id. */
export function GetAtt3SpecialBuffList(): AttributeRow[] {
  const table = use('LocalConfig').goods_att3;
  const found: Record<string, AttributeRow> = {};
  for (let key = 1; key <= Object.keys(table).length - 2; key++) {
    const row = table[key];
    const attribute = row && GetAtt3(row.id);
    if (attribute) found[attribute.id] ??= attribute;
  }
  return Object.values(found);
}

/** The suits that the suit filter offers. */
export function GetSuitDataArr(): SuitRow[] {
  const table = use('LocalConfig').goods_att1;
  const keys = Array.from({ length: Math.max(0, Object.keys(table).length - 1) }, (_, i) => i + 1);
  return keys.flatMap((key) => table[key] ?? []);
}
