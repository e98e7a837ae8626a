import type { Cell } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { L_Item } from '@/config/tables/L_Item';

/** What a tip shows: a bag record, or a preview with only an item id and a count. */
export interface TipItem {
  entry: Cell;
  num?: Cell;
  id?: Cell;
  quality?: number;
  index?: number;
  l?: number;
  t1?: number;
  t2?: number;
  att1?: Cell;
  att2?: Cell;
  att3?: Cell;
  baoshi_1?: number;
  baoshi_2?: number;
  baoshi_3?: number;
  mogai?: number;
  /** The rolled factor on the base attributes, in ten-thousandths. */
  equip_float_per?: number;
  /** Above 0: the server time at which it expires. */
  count?: number;
  isjiaoyi?: number;
}

/** Modes from `ACTION` upward show the two action buttons. */
export const TipMode = { ACTION: 0, CHOOSE: -1, VIEW: -2, SETTLEMENT: -3, SYNTHESIS: -4, ACQUISITION: -5 } as const;

export const isRecord = (item: TipItem): boolean => item.quality !== undefined || item.id !== undefined;

/** Present, not empty and not 0. */
export const isSet = (cell: Cell | null | undefined): cell is Cell => Boolean(cell) && cell !== '0';

/** Null for an unknown item, whose placeholder row has no type. */
export function itemRow(entry: Cell): L_Item | null {
  const row = LocalConfig.getItemLInfo(entry);
  return row?.type ? row : null;
}
