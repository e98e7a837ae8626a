import { uiEffect } from '#content/art/uiEffects';

/** On the slots of worn equipment: a piece was put on, and a demon-king piece is worn. */
export default {
  7036: uiEffect('burst', [29, 36, 44, 44], 'gold'),
  7192: uiEffect('frame', [0, 0, 78, 78], 'violet'),
};
