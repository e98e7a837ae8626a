import { CommonNewItemList } from '@/ui/widgets/CommonNewItemList';
import { explain } from '@/ui/widgets/explain';

export const showGiftItemTip = (item: object): void => explain(item, { mode: 0 });

/** The items of a gift that a store sells. */
export class GiftContents extends CommonNewItemList {
  protected override showTip(item: object): void {
    showGiftItemTip(item);
  }
}
