/*
 * Wraps one cell of the common item layout so that an item can be shown outside a list. setData
 * keeps the shown record in _info and draws it, and a tap hands that same record to the callback
 * given at construction. The cell listens for taps only after initEvent, until stopEvent.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { type Provided, provide, use } from '@/core/registry';
import type { Callback } from '@/engine/events';
import { UIComponent, view } from '@/engine/ui';

const CELL = view('common', 'item');

/** A bag item as a cell shows it. */
export interface ShownItem {
  entry: number | string;
  quality?: number | string;
  l?: number;
  att1?: string;
  att2?: number | string;
  baoshi_1?: number;
  baoshi_2?: number;
  baoshi_3?: number;
}

/** One item cell that stands alone, such as a slot of worn equipment. */
export class ItemGrid2 extends UIComponent {
  private readonly _comp = CELL.createInstance();
  private _info: ShownItem | null = null;
  private _comp_EFF: UIComponent | null = null;

  constructor(
    private _thisTarg: object | null,
    private _callBack: Callback | null,
  ) {
    super();
    this.setUISize(this._comp.width, this._comp.height);
    this.addChild(this._comp);
  }

  /** An item of the player, or one by its id; an empty cell without both. */
  setData(item: ShownItem | null, key = 0, _ignored = false, normal = true): void {
    const util = use('OtherUtil');
    if (item) {
      this._info = item;
      const { entry, quality = 0, l, att1, att2 } = item;
      const row = LocalConfig.getItemLInfo(entry);
      const gems = util.getBaoshiArr(item);
      util.SetCommonItemGrid(this._comp, row, '', Number(quality), normal, l, att2, gems, att1);
      return;
    }
    // A bare id is wrapped as a record, so that a tap still reports an entry. With a key of 0 or
    // less _info is null, and the && below passes null on as the row.
    this._info = key > 0 ? { entry: key } : null;
    util.SetCommonItemGrid(this._comp, this._info && LocalConfig.getItemLInfo(key), '', 0, normal);
  }

  setPosition(x: number, y: number): void {
    this.setXY(x, y);
  }

  initEvent(): void {
    this._comp.onClick(this.tapped, this);
  }

  stopEvent(): void {
    this._comp.offClick(this.tapped, this);
  }

  /** The place of effects on the cell. */
  getNode_markEFF(): UIComponent {
    // Made on first use and then kept, so later calls return the same node with its effects and
    // only place it anew.
    this._comp_EFF ??= new UIComponent();
    const place = this._comp_EFF;
    place.touchable = false;
    // A cell of 101 by 101 gives 50 and 45: whole pixels, slightly above the middle.
    place.setXY(Math.trunc(0.5 * this._comp.width), Math.trunc(0.45 * this._comp.height));
    if (!place.parent) this.addChild(place);
    return place;
  }

  protected override disposing(): void {
    super.disposing();
    // A tap that still arrives after this finds no callback and does nothing.
    this._thisTarg = this._callBack = this._info = this._comp_EFF = null;
  }

  private tapped(): void {
    // An empty cell passes null, so the callback must accept it.
    this._callBack?.call(this._thisTarg, this._info);
  }
}

const classes = provide({ ItemGrid2 });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
