/*
 * Declares a 1280 by 720 component that holds four empty groups.
 */
import { component, group } from '@/engine/ui/author';

/** TODO(dungeon): the skill bar. */
export const skillBarComponents = {
  com_skill: component([1280, 720], { dj_3: group(), n43: group(), n48: group(), n54: group() }),
};

export const skillBarSkins = {};
