/*
 * Draws reward cells through OtherUtil and picks the tip's mode on a tap; the base class reads the
 * entries, finds the item rows and calls both methods.
 */
import { type Provided, provide, use } from '@/core/registry';
import type { ItemRow } from '@/core/widgets/ItemCells';
import type { UIComponent } from '@/engine/ui';
import { explain } from './explain';
import { ItemListBase } from './ItemListBase';

/** Rewards whose tips open in the mode of the item's type. */
export class CommonItem extends ItemListBase {
  protected fill(cell: UIComponent, row: ItemRow, count: string): void {
    use('OtherUtil').SetCommonItem(cell, row, count);
  }

  protected override showTip(item: object, row: ItemRow): void {
    const type = Number(row.type);
    // Type 101 gives mode 1 and type 16 mode 4, while 100 and NaN fall through to 2.
    const mode = type > 100 ? 1 : type >= 10 && type <= 16 ? 4 : 2;
    explain(item, { mode });
  }
}

const classes = provide({ CommonItem });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
