/*
 * A reward list that also registers the icon of each cell it fills under a module key, if it was
 * given one. `setArray` stores the key, `fill` reads it, and `destroy` clears it.
 */
import { type Provided, provide } from '@/core/registry';
import type { ItemRow } from '@/core/widgets/ItemCells';
import type { UIComponent } from '@/engine/ui';
import { ResManager } from '@/res/pools/ResManager';
import { CommonItemList } from './CommonItemList';

/** A rank row's prizes; with a module key their icons are held until the module lets them go. */
export class Rank101Item extends CommonItemList {
  protected modulename = '';

  override setArray(rewards: readonly string[] | null | undefined, moduleKey = ''): void {
    // Set before the parent's call, so that cells filled during it already find this key.
    this.modulename = moduleKey;
    super.setArray(rewards);
  }

  override destroy(): void {
    super.destroy();
    this.modulename = '';
  }

  protected override fill(cell: UIComponent, row: ItemRow, count: string): void {
    super.fill(cell, row, count);
    if (this.modulename) {
      ResManager.instance.SaveMosuleIconDic(this.modulename, row.baseid, row.getIconUrl_300());
    }
  }
}

const classes = provide({ Rank101Item });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
