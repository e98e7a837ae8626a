import type { ItemRow } from '@/core/widgets/ItemCells';
import type { UIComponent } from '@/engine/ui';
import { fillCell } from '@/ui/widgets/fillCell';
import { ItemListBase } from '@/ui/widgets/ItemListBase';

/** The paid rewards of a row, under locks until their tier is bought. */
export class PaidRewards extends ItemListBase {
  isLocked = true;

  protected fill(cell: UIComponent, row: ItemRow, count: string): void {
    fillCell(cell, row, { text: count, locked: this.isLocked, lockOnImage: true });
  }
}
