import { LocalConfig } from '@/config/archive/LocalConfig';
import type { L_Item } from '@/config/tables/L_Item';
import type { ItemRow } from '@/core/widgets/ItemCells';
import type { UIComponent } from '@/engine/ui';
import { giftItems } from '@/ui/pass/passRewards';
import { explain } from '@/ui/widgets/explain';
import { fillCell } from '@/ui/widgets/fillCell';

/** The first item of a gift; an entry without ";" is one piece. */
export function firstOf(gift: number | string): { entry: number; num: number; row: L_Item | null } {
  const [entry = 0, num = 1] = String(giftItems(gift)[0] ?? '')
    .split(';')
    .map(Number);
  return { entry, num, row: (entry && LocalConfig.getItemLInfo(entry)) || null };
}

export const showTip = (entry: number, num: number): void => {
  if (LocalConfig.getItemLInfo(entry)) explain({ entry, num });
};

/** Shows an item with its count; without a row the cell stays as it was. */
export function showItem(cell: UIComponent, entry: number, num: number): void {
  const row = LocalConfig.getItemLInfo(entry) as ItemRow | null;
  if (row) fillCell(cell, row, { text: num });
}
