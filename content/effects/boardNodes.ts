import { uiEffect } from '#content/art/uiEffects';

/** Blessings on offer appear: the first two, then the others. Both start up and left of the card. */
export default {
  8015: uiEffect('sweep', [183, 100, 272, 484], 'gold'),
  8016: uiEffect('sweep', [183, 100, 272, 484], 'rose'),
};
