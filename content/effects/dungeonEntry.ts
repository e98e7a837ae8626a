import { uiEffect } from '#content/art/uiEffects';

/** The dungeon window: lights over the map, and the marks of the chosen chapter and stage. */
export default {
  7010: uiEffect('sparkle', [-70, 10, 100, 80], 'amber'),
  7011: uiEffect('sparkle', [-70, 0, 110, 80], 'frost'),
  7012: uiEffect('sparkle', [-150, 70, 240, 180], 'violet'),
  7051: uiEffect('ring', [84, 56, 122, 122], 'gold'),
  7074: uiEffect('ring', [-2, -2, 72, 72], 'gold'),
};
