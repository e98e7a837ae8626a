import { uiEffect } from '#content/art/uiEffects';

/** The home base: the card that isn't owned yet, a dormitory that has grown, and the wood by its height. */
export default {
  10401: uiEffect('ring', [96, 80, 80, 80], 'gold'),
  10301: uiEffect('levelUp', [0, 0, 330, 250], 'gold'),
  10411: uiEffect('sparkle', [0, 0, 150, 60], 'jade'),
  10412: uiEffect('sparkle', [0, 0, 170, 90], 'gold'),
  10413: uiEffect('sparkle', [0, 0, 186, 120], 'amber'),
};
