import { uiEffect } from '#content/art/uiEffects';

export default {
  7053: uiEffect('burst', [0, 0, 60, 60], 'gold'),
  7082: uiEffect('sparkle', [31, 49, 205, 107], 'gold'),
  7083: uiEffect('sweep', [27, 37, 380, 180], 'gold'),
  7095: uiEffect('sparkle', [0, 0, 320, 180], 'gold'),
  7188: uiEffect('ring', [177, 197, 72, 72], 'gold'),
};
