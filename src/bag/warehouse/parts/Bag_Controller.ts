/*
 * Supplies bag records by category and draws item cells. Records come from the bag service, and
 * their item type, looked up in the item table, is compared with the ranges of a category. Cells
 * are drawn either from a plain gain of id and count or from a full record; the second way adds
 * the marks that the first one hides. The instance holds no data of its own, so dropping it loses
 * nothing.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GameService } from '@/core/services/GameService';
import { StringUtil } from '@/core/text/StringUtil';
import { ItemCells } from '@/core/widgets/ItemCells';
import { view } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import type { ShownBy } from '@/ui/windows';
import type { BagContainer, BagItem } from '../../BagItem';
import { IsUpper } from '../../IsUpper';
import { rowOf } from '../../service/itemRows';
import { Page } from '../../service/pages';
import { isExpired } from '../../tips/itemState';

export const BAG_CELL = view('cangku', 'bag_cell');
type Cell = ShownBy<typeof BAG_CELL>;
export type Gain = readonly [entry: number, count: number];

/** The item types of each category, as ranges with both ends. Categories overlap. */
// biome-ignore format: a table
const CATEGORIES: Readonly<Record<number, readonly (readonly [number, number])[]>> = {
  1: [[151, 160], [1001, 1010], [3001, 3008], [3101, 3108]],
  2: [[401, 405]],
  4: [[10001, 10008]],
  5: [[1, 1000], [1010, 3000], [3009, 3100], [3109, 10000], [10009, Number.POSITIVE_INFINITY]],
};
/**
 * Type runs upwards, quality downwards; an unknown mode leaves the list as it is.
 */
const ORDERS: Readonly<Record<number, (a: BagItem, b: BagItem) => number>> = {
  1: (a, b) => rowOf(a).type - rowOf(b).type,
  2: (a, b) => b.quality - a.quality,
};
/** The strengthen level is the last three digits of `mogai`. */
const MOGAI_LEVELS = 1000;

/** Sorts the bag into categories and draws cells with strengthen level, arrow and expiry. */
export class Bag_Controller {
  private static made: Bag_Controller | null = null;

  static get Ins(): Bag_Controller {
    return (Bag_Controller.made ??= new Bag_Controller());
  }

  static destroyIns(): void {
    Bag_Controller.made = null;
  }

  /** A missing container is requested. */
  getBagTyList(page: number = Page.BAG): BagContainer | undefined {
    // The request does not wait: this call still returns undefined, and the caller has to ask
    // again once the container has arrived.
    const container = GameService.bag.getContainer(page);
    if (!container) GameService.bag.reqBag(page);
    return container;
  }

  getTyItemList(category: number): BagItem[] {
    // A bag that has not arrived counts as empty. A category without ranges, such as 3, also gives
    // an empty list. Type 1010 lies in both 1 and 5, so such a record appears in either.
    return Object.values(this.getBagTyList() ?? {}).filter((record) => {
      const { type } = rowOf(record);
      return CATEGORIES[category]?.some(([from, to]) => type >= from && type <= to);
    });
  }

  /** Sorts in place: mode 1 by item type, mode 2 by quality. */
  itemSortTyAry(list: BagItem[], mode: number): BagItem[] {
    return ORDERS[mode] ? list.sort(ORDERS[mode]) : list;
  }

  litemRenderingHander(gain: Gain | null | undefined, cell: Cell): void {
    // Clears the data and the four marks first, so that a cell which showed a record before keeps
    // nothing of it.
    cell.data = null;
    for (const mark of [cell.m_up, cell.m_strength, cell.m_corner, cell.m_txt_time]) mark.visible = false;
    if (gain) ItemCells.SetCommonItem(cell, LocalConfig.getItemLInfo(gain[0]), StringUtil.getWanFont_Fixed(gain[1]));
    else ItemCells.SetCommonItemGrid(cell, null);
  }

  /**
   * An empty place is passed to the simpler drawing method, which resets the marks. For a record,
   * each mark is set explicitly to shown or hidden, so the cell needs no reset beforehand.
   */
  itemRenderingVoHander(record: BagItem | null | undefined, cell: Cell): void {
    if (!record) {
      this.litemRenderingHander(null, cell);
      return;
    }
    const { num, quality, l, att2, mogai = 0, t1 = 0 } = record;
    cell.data = record;
    ItemCells.SetCommonItem(cell, rowOf(record), StringUtil.getWanFont_Fixed(num), quality, l, true, att2);
    cell.m_strength.visible = mogai > 0;
    // The remainder drops the higher digits: a `mogai` of 2015 gives +15. Visibility depends on
    // the whole value, so 1000 shows +0.
    cell.m_strength.text = `+${mogai % MOGAI_LEVELS}`;
    cell.m_up.visible = IsUpper.isUpperThanWear(record) === IsUpper.BETTER;
    cell.m_corner.visible = t1 > 0;
    cell.m_corner.url = t1 > 0 ? cacheCDN.common().markUrl(`${t1}.png`) : '';
    cell.m_txt_time.visible = isExpired(record);
  }
}
