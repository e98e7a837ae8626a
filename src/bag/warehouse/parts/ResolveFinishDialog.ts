/*
 * Lists the items gained by a decomposition in one shared window. showDialog binds the events,
 * turns the flat number list into pairs and shows them; closeWindow undoes this but keeps the
 * instance for the next time, until destroyIns drops it.
 */
import { App } from '@/core/App';
import { uiPkgUtils } from '@/core/util/uiPkgUtils';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets';
import { GameWindowE, type ShownBy } from '@/ui/windows';
import { BAG_CELL, Bag_Controller, type Gain } from './Bag_Controller';

const VIEW = view('cangku', 'ResolveFinishDialog');

/** Shows what a decomposition has yielded. The opener loads the resources of the package "cangku". */
export class ResolveFinishDialog extends GameWindowE<ShownBy<typeof VIEW>> {
  private static made: ResolveFinishDialog | null = null;
  private readonly gains = new BoundList<Gain, ShownBy<typeof BAG_CELL>>(this._viewComp.m_list_item, BAG_CELL, this, {
    draw: (gain, cell) => Bag_Controller.Ins.litemRenderingHander(gain, cell),
  });

  private constructor() {
    // Comes before super, which is given the view from this package.
    uiPkgUtils.addPackage('cangku');
    super(VIEW);
    this.viewComp().m_bg.url = this.loadUIPng('cangku', 'bg4');
    this.sortingOrder = App.FUI_LAYER_ALERT;
  }

  static get Ins(): ResolveFinishDialog {
    return (ResolveFinishDialog.made ??= new ResolveFinishDialog());
  }

  static destroyIns(): void {
    ResolveFinishDialog.made?.destroy();
    ResolveFinishDialog.made = null;
  }

  /** Takes item id, count, item id, count and so on. */
  showDialog(flat: readonly number[]): void {
    this.initEvent();
    this.eL.addClick(this._viewComp.m_btn_sure, this.closeWindow);
    // Halving rounds down, so a last id without a count is dropped: five numbers give two pairs.
    this.gains.show(Array.from({ length: flat.length >> 1 }, (_, i): Gain => [flat[2 * i]!, flat[2 * i + 1]!]));
    this.show();
  }

  override closeWindow(): void {
    this.stopEvent();
    // Empties the list so that the next opening does not start with old gains.
    this.gains.show([]);
    this.hide();
  }
}
