/*
 * Lets the player move items between the bag and the tool slots. The two lists share one way of
 * drawing a cell and are linked by the selected slot: a tap on a bag item, or a second tap on a
 * filled slot, leads to offer, which words the tip's button by what that slot holds. The button
 * sends a request and leaves the lists alone; the goods events then redraw both from the service's
 * data.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GEvent } from '@/core/events/GEvent';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import { explain } from '@/ui/widgets/explain';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import { countOf } from '../EndlessBag';
import type { EndlessGoods } from '../endlessMessages';

const VIEW = view('common', 'cangku_ty');
const CELL = view('common', 'fruitCell');
/** The item tip's mode in which a fruit has a button. */
const WITH_BUTTON = 0;

type Slot = EndlessGoods | undefined;
type Cell = ShownBy<typeof CELL>;

/** The bag of the endless mode over its five tool slots. */
export class EndlessGoodsView extends PopUpWin<ShownBy<typeof VIEW>> {
  private readonly tools = new BoundList<Slot, Cell>(this._viewComp.m_n3, CELL, this, {
    draw: this.drawCell,
    tap: this.tapTool,
  });
  private readonly bag = new BoundList<EndlessGoods, Cell>(this._viewComp.m_n4, CELL, this, {
    draw: this.drawBagCell,
    tap: this.offer,
  });
  /**
   * Counts from 0 like the list's index, whereas the requests take slot + 1; it is -1 until mStart
   * sets it.
   */
  private slot = -1;
  private onClose: (() => void) | undefined;

  constructor() {
    super(VIEW);
    this._isUseOpenEffect = false;
    this._viewComp.m_cangku_ty.url = this.loadUIPng('common', 'cangku_ty1');
    this.closeBy(this._viewComp.m_n6, this._viewComp.m_n1);
  }

  mStart(slot: number, onClose?: () => void, owner?: object): void {
    // A call while the window is showing is dropped whole, its slot and callback included.
    if (this.isShowing) return;
    this.onClose = onClose?.bind(owner);
    this.slot = slot;
    this.open();
    this.redraw();
  }

  override initEvent(): void {
    super.initEvent();
    const { m_t0: entry } = this._viewComp;
    entry.play();
    this.eL.atStop(() => entry.stop());
    for (const event of [GEvent.ENDLESS_GOODSUP, GEvent.ENDLESS_GOODSDOWN, GEvent.ENDLESS_GOODSINFO]) {
      this.eL.addNotifyEvent(event, this.redraw);
    }
  }

  override close(): void {
    // The callback is taken out before closing and run last, so a repeated close can't run it
    // twice, and one that calls mStart again keeps the new callback.
    const { onClose } = this;
    this.onClose = undefined;
    super.close();
    onClose?.();
  }

  private redraw(): void {
    const { endless } = GameService;
    this.tools.show([...endless.getToolData()]);
    this.tools.list.selectedIndex = this.slot;
    this.bag.show(Object.values(endless.getBagData()));
    this._viewComp.m_empty.visible = endless.getBagLength() === 0;
  }

  private drawCell(item: Slot, { m_y1: icon, m_n5: count, m_n6: emptyMark }: Cell): void {
    const row = item && LocalConfig.getItemLInfo(item.entry);
    icon.visible = count.visible = !!item;
    emptyMark.visible = !item;
    icon.url = row ? this.loadMiddleIcon(row.displayid) : '';
    count.text = item ? String(countOf(item)) : '';
  }

  private drawBagCell(item: EndlessGoods, cell: Cell): void {
    this.drawCell(item, cell);
    cell.m_n8.visible = Number(item.pos) > 0;
  }

  /** The first tap selects a slot, the second offers to take its item off. */
  private tapTool(item: Slot, _cell: Cell, slot: number): void {
    // The comparison has to come before the slot is updated, or the first tap would already count
    // as the second.
    if (item && slot === this.slot) this.offer(item);
    this.slot = slot;
  }

  private offer(item: EndlessGoods): void {
    const { endless } = GameService;
    const { entry } = item;
    // Position and held item are fixed when the tip opens. If slot 2 holds entry 7, tapping entry
    // 7 offers reqGoodsDown(3, 7), and tapping entry 9 offers to replace it by reqGoodsUp(3, 9).
    const pos = this.slot + 1;
    const held = endless.getToolGoodsByIndex(this.slot);
    // For an empty slot this compares with NaN, which equals nothing, so the item is offered for
    // carrying.
    const isHeld = Number(held?.entry) === Number(entry);
    const label = isHeld ? gettext('卸下') : held ? gettext('替换') : gettext('携带');
    const move = () => (isHeld ? endless.reqGoodsDown(pos, entry) : endless.reqGoodsUp(pos, entry));
    explain({ entry, num: countOf(item) }, { mode: WITH_BUTTON, first: label, onFirst: move });
  }
}
