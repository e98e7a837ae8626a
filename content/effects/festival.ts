import { uiEffect } from '#content/art/uiEffects';

/** Lights of the festival boxes. */
export default {
  /** Over the wishing well. */
  8017: uiEffect('glow', [0, 0, 180, 120], 'aqua'),
  /** A box that is about to be drawn, twice as large. */
  8034: uiEffect('burst', [8, -20, 75, 76], 'gold'),
};
