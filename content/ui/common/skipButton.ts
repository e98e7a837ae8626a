import { component } from '@/engine/ui/author';
import { button } from '../kit';

export const skipButton = {
  /** Stands in the screen's top right corner. The room at its right takes no touches: it keeps the minimap free. */
  Button100117: component([330, 60], { btn_skip: button([6, -22, 104, 60], '跳过', 'dark') }),
};
