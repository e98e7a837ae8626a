import { WebParamInfo } from '@/core/launch/WebParamInfo';
import type { ItemRow } from '@/core/widgets/ItemCells';
import type { UIComponent } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';
import { explain } from '@/ui/widgets/explain';
import { fillCell } from '@/ui/widgets/fillCell';
import { ItemListBase } from '@/ui/widgets/ItemListBase';

/** The rewards of one row of a pact, ticked once they are collected. */
export class PactRewards extends ItemListBase {
  isCollected = false;
  comparesWithWorn = false;

  protected fill(cell: UIComponent, row: ItemRow, count: string): void {
    fillCell(cell, row, { text: count, smallIcon: WebParamInfo.getInfo().releaseType === 'ios' });
    const tick = cell.getChild('img_s1')!;
    tick.visible = this.isCollected;
    if (this.isCollected) tick.icon = UrlManager.getMView_Skin('common', 's2.png');
  }

  protected override showTip(item: { entry: string; num: string | undefined }, row: ItemRow): void {
    if (this.comparesWithWorn) explain(item, { besideWorn: true });
    else super.showTip(item, row);
  }
}
