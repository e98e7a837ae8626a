/*
 * Routes an ordinary item's arguments into a CangKuItemTip panel that replaces the one before;
 * sizing, centring and closing come from the shared base.
 */
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { PanelTip } from './PanelTip';
import { CangKuItemTip } from './panels/CangKuItemTip';
import type { TipArguments } from './TipActions';

const VIEW = view('Tips', 'tip_wupin');

/** The tip of an ordinary item. */
export class ItemTip extends PanelTip<ShownBy<typeof VIEW>> {
  constructor() {
    super(VIEW);
  }

  override showMessage(...args: TipArguments): void {
    this.showAlone(CangKuItemTip, this.view.m_panel, args);
  }
}
