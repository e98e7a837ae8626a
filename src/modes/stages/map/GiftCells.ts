/*
 * Fills the item cells of a gift and marks them as taken, with `show` storing the mark that `fill`
 * applies to the cells as they are drawn.
 */
import type { ItemRow } from '@/core/widgets/ItemCells';
import type { UIComponent, view } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';
import { CommonNewItemList } from '@/ui/widgets/CommonNewItemList';
import type { ShownBy } from '@/ui/windows/createView';

type Cell = ShownBy<ReturnType<typeof view<'common', 'itemNew_84'>>>;

/** What a gift grants; grey and ticked off once it is taken. */
export class GiftCells extends CommonNewItemList {
  private isTaken = false;

  show(items: readonly string[] | undefined, isTaken: boolean): void {
    // Has to precede `setArray`, or cells could be drawn with the mark of the previous gift.
    this.isTaken = isTaken;
    this.setArray(items);
  }

  protected override fill(cell: UIComponent, row: ItemRow, count: string): void {
    super.fill(cell, row, count);
    const { m_n16: tick } = cell as Cell;
    cell.grayed = tick.visible = this.isTaken;
    tick.url = this.isTaken ? UrlManager.getMView_Skin('common', 's4.png') : '';
  }
}
