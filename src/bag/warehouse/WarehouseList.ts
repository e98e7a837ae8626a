import { BasicRule } from '@/config/rules/BasicRule';
import { GConst } from '@/core/const/GConst';
import { ResManager } from '@/res/pools/ResManager';
import { BoundList, fillGearCell, GEAR_CELL, type GearCell, playUISound } from '@/ui/widgets';
import { ScreenPart } from '@/ui/windows';
import type { BagItem } from '../BagItem';
import { rowOf } from '../service/itemRows';
import { Page } from '../service/pages';
import { Pager } from './Pager';
import type { PageView } from './views';

const PER_PAGE = 20;
const ICON_GROUP = 'cangku';
/** Items of this `sylx` have the frame of the demon king. */
const DEMON_KING = { sylx: 10, frame: 11 };

interface Listeners {
  isPlaced(building: BagItem): boolean;
  onSelect(record: BagItem | undefined): void;
}

/** The cells of the warehouse and their selection, as one virtual list or in pages. */
export class WarehouseList extends ScreenPart {
  readonly isPaged = GConst.CANGKU_PAGE === 1;
  itemList: readonly BagItem[] = [];
  private selected: BagItem | undefined;
  /** The position that is selected when the selected record is gone. */
  private curIndex = 0;
  private tab = 0;
  /** The name under which the shown icons are retained. */
  private groupKey = ICON_GROUP;
  private readonly cells: BoundList<BagItem, GearCell>;
  private readonly pager: Pager;

  constructor(
    view: PageView,
    private readonly listeners: Listeners,
  ) {
    super();
    view.m_list.setVirtual();
    this.cells = new BoundList(view.m_list, GEAR_CELL, this, { draw: this.itemRender, tap: this.clickItem });
    this.pager = new Pager(view, (page) => this.selectAt(Math.max(0, page - 1) * PER_PAGE));
  }

  override initEvent(): void {
    super.initEvent();
    if (this.isPaged) this.pager.start(this.eL);
  }

  /** Empties the list. Without pages, the next one opens at the same position. */
  switchTab(tab: number): void {
    this.tab = tab;
    this.itemList = [];
    this.selectAt(this.isPaged ? 0 : this.curIndex);
  }

  showFromStart(records: readonly BagItem[]): void {
    this.itemList = records;
    this.selectAt(0);
    this.cells.list.scrollPane?.scrollTop();
  }

  /** Keeps the selected record while the player owns it, even when it is not listed; `find` gives its newest version. */
  show(records: readonly BagItem[], find: (uid: number) => BagItem | undefined): void {
    const kept = this.selected && find(this.selected.id);
    const wasEmpty = this.itemList.length === 0;
    this.itemList = records;
    if (this.isPaged) this.curIndex = Math.max(0, Math.min(this.curIndex, records.length - 1));
    if (!kept) {
      this.selectAt(Math.max(0, this.curIndex));
      if (wasEmpty && this.selected && !this.isPaged) this.cells.list.scrollToView(this.curIndex);
      return;
    }
    const position = records.indexOf(kept);
    // A record that has moved to another page does not turn the page.
    if (!this.isPaged || pageOf(position) === pageOf(this.curIndex)) this.curIndex = position;
    this.select(kept);
  }

  /** Called after a request that will remove the selected record, so that the index stays inside the shorter list. */
  checkIndex(): void {
    const last = this.itemList.length - 1;
    if (last < 1) this.curIndex = 0;
    else if (this.curIndex === last) this.curIndex--;
  }

  destroy(): void {
    ResManager.instance.deleteModuleIcon(this.groupKey);
  }

  private selectAt(index: number): void {
    this.curIndex = index;
    this.select(this.itemList[index]);
  }

  private select(record: BagItem | undefined): void {
    this.selected = record;
    if (this.isPaged) this.showPage();
    else this.cells.show(this.itemList);
    this.listeners.onSelect(record);
  }

  private showPage(): void {
    const total = Math.ceil(this.itemList.length / PER_PAGE);
    const page = Math.min(pageOf(this.curIndex), total);
    const previous = this.groupKey;
    this.groupKey = [ICON_GROUP, this.tab, total, page].join('-');
    this.pager.show(page, total);
    this.cells.show(this.itemList.slice((page - 1) * PER_PAGE, page * PER_PAGE));
    // Releases the icons of the previous page last, so that those on both pages aren't loaded again.
    if (previous !== this.groupKey) ResManager.instance.deleteModuleIcon(previous);
  }

  private itemRender(record: BagItem, cell: GearCell): void {
    const row = rowOf(record);
    const isPlaced = !this.isPaged && BasicRule.isType_House(row.type) && this.listeners.isPlaced(record);
    ResManager.instance.SaveMosuleIconDic_110(this.groupKey, row.baseid, row.getIconUrl_110());
    fillGearCell(cell, record, row, {
      count: record.num,
      frame: !this.isPaged && Number(row.sylx) === DEMON_KING.sylx ? DEMON_KING.frame : undefined,
      inUse: record.page === Page.WORN || isPlaced,
      selected: record.id === this.selected?.id,
    });
  }

  private clickItem(record: BagItem): void {
    playUISound('CLICK_GOODS_EFFECT');
    this.selectAt(this.itemList.indexOf(record));
  }
}

/** From 1; 0 for the position -1 of a record that is not listed. */
const pageOf = (position: number): number => Math.floor(position / PER_PAGE) + 1;
