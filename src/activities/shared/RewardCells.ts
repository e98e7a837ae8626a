import { CommonItemList_restrict } from '@/ui/widgets/CommonItemList_restrict';
import { explain } from '@/ui/widgets/explain';

/** The rewards of activities: small icons in the builds for iOS, and plain tips. */
export class RewardCells extends CommonItemList_restrict {
  protected override showTip(item: object): void {
    explain(item);
  }
}
