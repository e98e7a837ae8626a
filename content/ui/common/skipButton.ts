import { component } from '@/engine/ui/author';
import { button } from '../kit';

export const skipButton = {
  /** Between the boss's bar and the minimap, which the room at its right keeps free: that takes no touches. */
  Button100117: component([330, 60], { btn_skip: button([24, -22, 96, 60], '跳过', 'dark') }),
};
