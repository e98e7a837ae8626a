import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { type Provided, provide, use } from '@/core/registry';
import type { ItemRow } from '@/core/widgets/ItemCells';
import type { UIComponent } from '@/engine/ui';
import { CommonNewItemList } from './CommonNewItemList';
import { explain } from './explain';

/** Rewards in cells of `itemNew`, with small icons in the builds for iOS; equipment is compared with what is worn. */
export class CommonItemList_restrict extends CommonNewItemList {
  protected override fill(cell: UIComponent, row: ItemRow, count: string): void {
    const large = WebParamInfo.getInfo().releaseType !== 'ios';
    use('OtherUtil').SetNewCommonItem(cell, row, count, 0, -1, true, 0, [], false, '', false, large);
  }

  protected override showTip(item: object): void {
    explain(item, { besideWorn: true });
  }
}

const classes = provide({ CommonItemList_restrict });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
