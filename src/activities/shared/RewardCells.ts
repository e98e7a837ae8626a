import { moduleLoader } from '@/core/openModule';
import { CommonItemList_restrict } from '@/ui/widgets/CommonItemList_restrict';

/** The rewards of activities: small icons in the builds for iOS, and plain tips. */
export class RewardCells extends CommonItemList_restrict {
  protected override showTip(item: object): void {
    moduleLoader().showItemTips(1, item, -1);
  }
}
