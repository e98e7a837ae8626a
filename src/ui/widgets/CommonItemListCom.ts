/*
 * Draws reward cells and registers each icon under one module key, which destroy then gives up.
 * The list is cached as a bitmap once its entries are set, and taps are ignored during some steps
 * of newer1001.
 */
import { type Provided, provide, use } from '@/core/registry';
import type { ItemRow } from '@/core/widgets/ItemCells';
import type { UIComponent } from '@/engine/ui';
import { ResManager } from '@/res/pools/ResManager';
import { ItemListBase } from './ItemListBase';

/** The icons of all these lists are held together. */
const MODULE = 'CommonItemListCom';

/** Rewards that always show their count. */
export class CommonItemListCom extends ItemListBase {
  override setArray(rewards: readonly string[] | null | undefined): void {
    super.setArray(rewards);
    if (this._list) this._list.cacheAsBitmap = true;
  }

  override destroy(): void {
    super.destroy();
    ResManager.instance.deleteModulePicDic(MODULE);
  }

  protected fill(cell: UIComponent, row: ItemRow, count: string): void {
    use('OtherUtil').SetCommonItemCom(cell, row, count);
    ResManager.instance.SaveMosulePicDic(MODULE, row.getIconUrl_110());
  }

  protected override tapItem(cell: UIComponent): void {
    const step = Number(use('NGManager').I.newer1001);
    // Steps 3 to 5 swallow the tap. The range is negated as a whole so that NaN, which fails both
    // comparisons, still opens the tip.
    if (!(step >= 3 && step <= 5)) super.tapItem(cell);
  }
}

const classes = provide({ CommonItemListCom });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
