/*
 * Shows one piece of equipment in a CangkuItemNewTip panel; a new message replaces the panel
 * before it, and the base then sizes and centres the holder.
 */
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { PanelTip } from './PanelTip';
import { CangkuItemNewTip } from './panels/CangkuItemNewTip';
import type { TipArguments } from './TipActions';

const VIEW = view('Tips', 'tip_zb_new_tc');

/** The tip of a piece of equipment. */
export class EquipTip extends PanelTip<ShownBy<typeof VIEW>> {
  constructor() {
    super(VIEW);
  }

  override showMessage(...args: TipArguments): void {
    this.showAlone(CangkuItemNewTip, this.view.m_panel, args);
  }
}
