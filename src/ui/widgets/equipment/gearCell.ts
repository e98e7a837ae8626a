import { BasicRule } from '@/config/rules/BasicRule';
import type { L_Item } from '@/config/tables/L_Item';
import { StringUtil } from '@/core/text/StringUtil';
import { ItemCells } from '@/core/widgets/ItemCells';
import { view } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import type { ShownBy } from '../../windows/createView';
import type { ShownItem } from '../ItemGrid2';

/** The cell of the warehouse and the equipment picker: an item cell with worn marks and a selection frame. */
export const GEAR_CELL = view('common', 'gear_cell');
export type GearCell = ShownBy<typeof GEAR_CELL>;

interface Look {
  /** Shown on everything but equipment, which shows its requirement. */
  count: number;
  /** In place of the record's quality. */
  frame?: number;
  inUse: boolean;
  selected: boolean;
}

export function fillGearCell(
  cell: GearCell,
  item: ShownItem & { index?: number },
  row: L_Item,
  { count, frame = Number(item.quality ?? 0), inUse, selected }: Look,
): void {
  const gems = ItemCells.getBaoshiArr(item);
  ItemCells.SetCommonItemGrid(cell, row, '', frame, true, item.l, item.att2, gems, item.att1);
  if (!BasicRule.isType_Equip(row.type)) cell.m_n2.text = StringUtil.getWanFont_Fixed(count);
  const mark = BasicRule.INDEX_WEAR_MOWANG(item.index ?? 0) ? 'img_cd1.png' : 'img_cd.png';
  cell.m_cd.visible = inUse;
  cell.m_cd.url = inUse ? cacheCDN.common().markUrl(mark) : '';
  cell.m_img_xz.visible = selected;
}
