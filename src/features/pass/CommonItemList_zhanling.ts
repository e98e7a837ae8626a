/*
 * Draws reward cells from packed texts and keeps the split parts on each cell as its data.
 */
import { projUtils } from '@/core/util/projUtils';
import type { UIComponent } from '@/engine/ui';
import { CommonNewItemList } from '@/ui/widgets/CommonNewItemList';
import { explain } from '@/ui/widgets/explain';

/** Reward cells from texts "item;count;canGet;level row"; their tips compare with what is worn. */
export class CommonItemList_zhanling extends CommonNewItemList {
  protected override renderItem(index: number, cell: UIComponent): void {
    // "1001;5;1;3" gives item 1001, count 5, canGet "1" and id "3"; `cell.data` keeps all four as
    // strings.
    const [itemid = '', num, canGet, id] = String(this._rewards[index]).split(';');
    projUtils.kvl_commonItem(cell, Number(itemid), Number(num));
    cell.data = { itemid, num, canGet, id };
  }

  protected override showTip(item: object): void {
    explain(item, { besideWorn: true });
  }
}
