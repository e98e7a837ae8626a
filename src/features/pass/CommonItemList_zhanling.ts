import { moduleLoader } from '@/core/openModule';
import { projUtils } from '@/core/util/projUtils';
import type { UIComponent } from '@/engine/ui';
import { CommonNewItemList } from '@/ui/widgets/CommonNewItemList';

/** Reward cells from texts "item;count;canGet;level row"; their tips compare with what is worn. */
export class CommonItemList_zhanling extends CommonNewItemList {
  protected override renderItem(index: number, cell: UIComponent): void {
    const [itemid = '', num, canGet, id] = String(this._rewards[index]).split(';');
    projUtils.kvl_commonItem(cell, Number(itemid), Number(num));
    cell.data = { itemid, num, canGet, id };
  }

  protected override showTip(item: object): void {
    moduleLoader().showItemTips_withWear(1, item, -1);
  }
}
