/*
 * Supplies only the drawing of a cell; the base class splits each entry, calls fill when the
 * item's row is known, and opens the plain tip on a tap.
 */
import { type Provided, provide, use } from '@/core/registry';
import type { ItemRow } from '@/core/widgets/ItemCells';
import type { UIComponent } from '@/engine/ui';
import { ItemListBase } from './ItemListBase';

/** Rewards in cells of the layout `item`. */
export class CommonItemList extends ItemListBase {
  protected fill(cell: UIComponent, row: ItemRow, count: string): void {
    use('OtherUtil').SetCommonItem(cell, row, count);
  }
}

const classes = provide({ CommonItemList });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
