import { Purse } from '@/core/player/Purse';
import { ItemCells, type ItemRow } from '@/core/widgets/ItemCells';
import type { UIComponent } from '@/engine/ui';
import { ItemListBase, type RewardCell, rewardEntries } from './ItemListBase';

/** A cost in cells of the layout `itemCost`: what is held of what is needed. A tap opens the item's tip. */
export class CostList extends ItemListBase {
  /** Whether the player holds all of the cost that is shown. */
  get affordable(): boolean {
    return this._rewards.length === 0 || Purse.CompareItemNum(this._rewards.join('|'));
  }

  /** Shows a cost of "id;count|id;count"; without an argument, the same cost against what is held now. */
  show(cost: string = this._rewards.join('|')): void {
    this.setArray(rewardEntries(cost));
  }

  protected fill(cell: UIComponent, row: ItemRow, count: string): void {
    const { itemid } = cell.data as RewardCell;
    ItemCells.SetNewItemXh(cell, row, Purse.getCoin(itemid), Number(count));
  }
}
