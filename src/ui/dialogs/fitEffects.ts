import { view } from '@/engine/ui';
import type { ShownBy } from '../windows/createView';

export const EFFECTS = view('dixiacheng_fuben', 'buff_ty');
const MOST = 4;

/** Makes the panel of effects as high as its rows; more than it has room for scroll. */
export function fitEffects(panel: ShownBy<typeof EFFECTS>): void {
  const { m_list: list, m_none: none } = panel;
  none.visible = list.numItems === 0;
  list.resizeToFit(MOST, none.height);
  panel.height = list.height + 2 * list.y;
}
