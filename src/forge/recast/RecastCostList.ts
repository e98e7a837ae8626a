/*
 * Fills a cost cell with the item and the count owned, read from the bag service at each fill, so
 * redrawing the list is enough to bring the counts up to date.
 */
import { GameService } from '@/core/services/GameService';
import { ColorConst } from '@/core/text/ColorConst';
import { StringUtil } from '@/core/text/StringUtil';
import type { ItemRow } from '@/core/widgets/ItemCells';
import { view } from '@/engine/ui';
import { fillCell } from '@/ui/widgets';
import { ItemListBase, type RewardCell } from '@/ui/widgets/ItemListBase';
import type { ShownBy } from '@/ui/windows/createView';

const CELL = view('zhuangbei', 'costCell');

/** What a recast costs: what is owned of what is needed, in green or red. */
export class RecastCostList extends ItemListBase {
  protected fill(cell: ShownBy<typeof CELL>, row: ItemRow, needed: string): void {
    const owned = GameService.bag.getItemcountByid(row.baseid);
    fillCell(cell.m_item, row);
    cell.data = { itemid: String(row.baseid), num: String(owned) } satisfies RewardCell;
    cell.m_txt.text = `${StringUtil.getWanFont_Fixed(owned)}/${needed}`;
    // Compares the plain count, not the formatted text; 3 of 3 is green, 2 of 3 red.
    cell.m_txt.color = owned >= Number(needed) ? ColorConst.G : ColorConst.RED;
  }
}
