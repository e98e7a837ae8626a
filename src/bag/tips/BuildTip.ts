/*
 * Hands a building's tip arguments to a new BuildItemTip panel, which the shared base fits to its
 * content, centres in the view and later disposes of.
 */
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { PanelTip } from './PanelTip';
import { BuildItemTip } from './panels/BuildItemTip';
import type { TipArguments } from './TipActions';

const VIEW = view('Tips', 'tips_build');

/** The tip of a building. */
export class BuildTip extends PanelTip<ShownBy<typeof VIEW>> {
  constructor() {
    super(VIEW);
  }

  override showMessage(...args: TipArguments): void {
    this.showAlone(BuildItemTip, this.view.m_panel, args);
  }
}
