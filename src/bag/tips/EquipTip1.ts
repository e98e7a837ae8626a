/*
 * Puts two CangkuItemNewTip panels into one view. The first message must come before the second,
 * because showMessage clears the panels while showMessage1 only adds one.
 */
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { PanelTip } from './PanelTip';
import { CangkuItemNewTip } from './panels/CangkuItemNewTip';
import type { TipArguments } from './TipActions';

const VIEW = view('Tips', 'tip_zb_new_tc1');

/** A piece of equipment beside the worn one that it would replace. */
export class EquipTip1 extends PanelTip<ShownBy<typeof VIEW>> {
  constructor() {
    super(VIEW);
  }

  override showMessage(...args: TipArguments): void {
    this.clear();
    this.addPanel(CangkuItemNewTip, this.view.m_panel, args);
  }

  /**
   * Gives both buttons the same label and passes no callbacks, so the opener's actions do not
   * reach this panel.
   */
  override showMessage1(...[mode, item, page]: TipArguments): void {
    const label = gettext('当前装备信息');
    this.addPanel(CangkuItemNewTip, this.view.m_worn, [mode, item, page, label, label]);
  }
}
