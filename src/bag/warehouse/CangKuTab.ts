/*
 * Fills the warehouse page and connects its parts: toolbar, list, detail panels and decomposer. A
 * tab enters through setData, which sets up the layout and ends in initContainer; that method
 * requests missing containers one at a time and, once all three are there, turns their records
 * into the list. The list reports its selection to the details, whose buttons lead to the actions.
 * Bag messages return through onBagChange, which schedules initContainer again after a short
 * delay.
 */
import type { WarehouseTabRow } from '@/config/tables/rows';
import { Cmd } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { ItemCells } from '@/core/widgets/ItemCells';
import { LazyPage } from '@/ui/windows';
import type { BagItem } from '../BagItem';
import { Page } from '../service/pages';
import { Decomposer } from './Decomposer';
import { ItemActions } from './ItemActions';
import { ItemDetails } from './ItemDetails';
import { listTab, TabType } from './listing';
import { PAGE, type PageView } from './views';
import { WarehouseList } from './WarehouseList';
import { WarehouseToolbar } from './WarehouseToolbar';

const REBUILD_DELAY = 60;
/**
 * The order counts: initContainer requests the first of these that is missing, and the next one
 * only after that has come.
 */
const CONTAINERS = [Page.WORN, Page.BAG, Page.FURNITURE];
/** The red dot of a full warehouse, from the upper right corner of the decompose button. */
const FULL_DOT = { left: 13, up: 5 };

/** The page of the warehouse. It lists the bag service's records anew after every burst of changes. */
export class CangKuTab extends LazyPage<PageView, WarehouseTabRow> {
  /**
   * Null until the first setData. A bag message can come earlier, and initContainer then returns
   * at once.
   */
  private bagData: WarehouseTabRow | null = null;
  /** The uids of the buildings placed in the home base. */
  private buildArr: ReadonlySet<number> = new Set();
  /** The missing container that has been requested. */
  private awaited: number | undefined;
  private list!: WarehouseList;
  private toolbar!: WarehouseToolbar;
  private details!: ItemDetails;
  private actions!: ItemActions;
  private decomposer!: Decomposer;

  constructor() {
    super(PAGE);
  }

  protected initComp(view: PageView): void {
    // Reads the field at each call, so that cells drawn later see the set that get12480 has put in
    // its place.
    const isPlaced = ({ id }: BagItem) => this.buildArr.has(id);
    this.list = new WarehouseList(view, {
      isPlaced,
      // The details are created further down, because they need the actions and these need the
      // list. The arrow looks them up only when something is selected.
      onSelect: (record) => this.details.showMessage(record),
    });
    this.decomposer = new Decomposer(view, this.list);
    this.actions = new ItemActions(this.list, this.decomposer);
    this.details = new ItemDetails(view, this.actions);
    this.toolbar = new WarehouseToolbar(view, {
      onFilter: () => this.initContainer(true),
      onDecompose: (quality) => this.decomposer.recycleGoods(quality),
    });
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addServicCommand(Cmd.reqBag, this.onBagChange, GameService.bag);
    this.eL.addServicCommand(Cmd[12480], this.get12480, GameService.smallGame);
    this.eL.include(this.list, this.toolbar, this.details, this.decomposer);
  }

  /**
   * The toolbar comes before initContainer, which reads its filters. Switching the list empties it
   * and thereby clears the details, so nothing of the old tab stays while containers are still on
   * their way.
   */
  override setData(tab: WarehouseTabRow): void {
    this.bagData = tab;
    this.toolbar.showTab(tab);
    // Uses the house data that is already there; otherwise the answer to the request reaches
    // get12480 through the command registered in initEvent.
    const home = use('HouseData').I.get12480();
    if (home) this.get12480(home);
    else GameService.smallGame.req_12480();
    this.list.switchTab(Number(tab.type));
    this.layOut(this.list.isPaged || Number(tab.type) === TabType.EQUIPMENT);
    this.initContainer();
  }

  override destroy(): void {
    // The parts exist only after initComp has run, so a page without its view has none to destroy.
    if (this._comp) {
      this.stopEvent();
      for (const part of [this.list, this.toolbar, this.details, this.actions]) part.destroy();
    }
    super.destroy();
  }

  /** Without capacity and page controls, the list takes the footer's room. */
  private layOut(hasFooter: boolean): void {
    const { m_footer: footer, m_list: list, m_capacity, m_tip } = this.view;
    m_capacity.visible = m_tip.visible = false;
    footer.visible = hasFooter;
    // With a footer at y 900, 80 high, and a list at y 100, the list is 800 high above the footer
    // and 880 without it.
    list.height = footer.y + (hasFooter ? 0 : footer.height) - list.y;
  }

  private get12480({ jz }: { jz?: object }): void {
    // The keys of `jz` are uids as strings: { "7": …, "12": … } becomes the set of 7 and 12.
    // Without `jz` the set is empty.
    this.buildArr = new Set(Object.keys(jz ?? {}).map(Number));
  }

  private onBagChange(page: number): void {
    if (page === this.awaited) this.awaited = undefined;
    // While a requested container is outstanding, messages about other pages start no rebuild; the
    // one that brings it does.
    if (this.awaited === undefined) this.eL.after(REBUILD_DELAY, this.initContainer);
  }

  private initContainer(selectFirst = false): void {
    const { bag } = GameService;
    if (!this.bagData) return;
    // If the worn items are there but bag and furniture are not, this requests the bag, returns,
    // and comes to the furniture on the next run.
    this.awaited = CONTAINERS.find((page) => !bag.getContainer(page));
    if (this.awaited !== undefined) {
      bag.reqBag(this.awaited);
      return;
    }
    const owned = bag.records(Page.WORN).concat(bag.records(Page.BAG), bag.records(Page.FURNITURE));
    const records = listTab(owned, Number(this.bagData.type), this.toolbar.filters, this.buildArr);
    this.view.m_tip.visible = records.length === 0;
    this.showCapacity(this.bagData, records.length);
    // A changed filter starts at the top. Other rebuilds keep the selection, and the lookup tries
    // the equipment first and then the furniture, whose container is keyed by uid.
    if (selectFirst) this.list.showFromStart(records);
    else this.list.show(records, (uid) => bag.getEquipByUid(uid) ?? bag.getContainer(Page.FURNITURE)?.[uid]);
  }

  private showCapacity({ type, capacity1 }: WarehouseTabRow, count: number): void {
    const { m_capacity: text, m_btn_decompose: button } = this.view;
    // With a capacity of 200, 199 records are not full and 200 are. A capacity that is not a
    // number never counts as full.
    const isFull = count >= Number(capacity1);
    text.visible = Number(type) === TabType.EQUIPMENT;
    text.text = isFull
      ? gettext('容量：[color=#ff8048]{0}[/color]/{1}', [count, capacity1])
      : gettext('容量：{0}/{1}', [count, capacity1]);
    ItemCells.addredPoint(button, isFull, button.width - FULL_DOT.left, -FULL_DOT.up);
  }
}
