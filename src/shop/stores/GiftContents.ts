import { moduleLoader } from '@/core/openModule';
import { CommonNewItemList } from '@/ui/widgets/CommonNewItemList';

export const showGiftItemTip = (item: object): void => moduleLoader().showItemTips(0, item, -1);

/** The items of a gift that a store sells. */
export class GiftContents extends CommonNewItemList {
  protected override showTip(item: object): void {
    showGiftItemTip(item);
  }
}
