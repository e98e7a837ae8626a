import { uiEffect } from '#content/art/uiEffects';

/** The boards. */
export default {
  /** The light in which a run begins; shown at four times its size. */
  8014: uiEffect('sweep', [0, 0, 320, 180], 'gold'),
};
