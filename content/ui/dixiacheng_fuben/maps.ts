import { component } from '@/engine/ui/author';
import { bar, panel } from '../kit';

/** TODO(dungeon): the minimap and the full map. */
export const mapComponents = {
  minimap: component([222, 176], { bg: panel([0, 0, 222, 148], 'plain'), n69: bar([0, 152, 222, 24], 'boss') }),
};

export const mapSkins = {};
