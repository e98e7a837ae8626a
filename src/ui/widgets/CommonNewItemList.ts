/*
 * Draws reward cells with SetNewCommonItem, plays a sound on each tap and lets one filler move
 * from list to list.
 */
import { type Provided, provide, use } from '@/core/registry';
import type { ItemRow } from '@/core/widgets/ItemCells';
import type { UIComponent, UIList } from '@/engine/ui';
import { ItemListBase } from './ItemListBase';
import { playUISound } from './uiSound';

/** Rewards in cells of the layout `itemNew`: what most windows show them with. */
export class CommonNewItemList extends ItemListBase {
  override setList(list: UIList | null): void {
    // Must run before the new list is stored, since it unhooks the old one. It also clears the
    // rewards, so setArray has to follow setList.
    this.destroy();
    super.setList(list);
  }

  protected fill(cell: UIComponent, row: ItemRow, count: string): void {
    use('OtherUtil').SetNewCommonItem(cell, row, count);
  }

  protected override tapItem(cell: UIComponent): void {
    playUISound('CLICK_GOODS_EFFECT');
    super.tapItem(cell);
  }
}

const classes = provide({ CommonNewItemList });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
