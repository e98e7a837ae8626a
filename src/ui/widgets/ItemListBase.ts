import { LocalConfig } from '@/config/archive/LocalConfig';
import type { ItemRow } from '@/core/widgets/ItemCells';
import type { UIComponent, UIList } from '@/engine/ui';
import { explain } from './explain';

/** What a cell of a reward list shows: both parts of its entry as they were written. */
export interface RewardCell {
  itemid: string;
  num: string | undefined;
}

/** The entries of a text such as "210001;500|171001;2". */
export const rewardEntries = (text: string): string[] => text.split('|').filter(Boolean);

const fillers = new WeakMap<UIList, ItemListBase>();

/** Fills a UI list with item cells from reward entries ("id;count"), and opens the tip of the item that is tapped. */
export abstract class ItemListBase {
  protected _rewards: readonly string[] = [];

  constructor(protected _list: UIList | null) {}

  /** The filler of a list that lies in a row: rows are drawn again and again. It goes with the list. */
  static of<T extends ItemListBase>(this: new (list: UIList) => T, list: UIList): T {
    const known = fillers.get(list);
    if (known instanceof this) return known;
    const made = new this(list);
    fillers.set(list, made);
    return made;
  }

  /** Null, such as the items of a gift that isn't there, empties the list. */
  setArray(rewards: readonly string[] | null | undefined): void {
    const { _list: list } = this;
    this._rewards = rewards ?? [];
    if (!list) return;
    list.setRenderer(this.renderItem, this);
    list.onClickItem(this.tapItem, this);
    list.numItems = this._rewards.length;
  }

  setList(list: UIList | null): void {
    this._list = list;
  }

  /** Before the list is disposed. */
  destroy(): void {
    this._list?.setRenderer(null);
    this._list?.offClickItem(this.tapItem, this);
    this._list = null;
    this._rewards = [];
  }

  protected renderItem(index: number, cell: UIComponent): void {
    const [itemid = '', num] = String(this._rewards[index]).split(';');
    cell.data = { itemid, num } satisfies RewardCell;
    const row = LocalConfig.getItemLInfo(itemid);
    if (row) this.fill(cell, row, num ?? '');
  }

  protected tapItem(cell: UIComponent): void {
    const { itemid, num } = cell.data as RewardCell;
    const row = LocalConfig.getItemLInfo(itemid);
    if (row) this.showTip({ entry: itemid, num }, row);
  }

  protected abstract fill(cell: UIComponent, row: ItemRow, count: string): void;

  protected showTip(item: { entry: string; num: string | undefined }, _row: ItemRow): void {
    explain(item);
  }
}
