import { uiEffect } from '#content/art/uiEffects';

/** All are played at twice their size. */
export default {
  7033: uiEffect('burst', [-80, -80, 160, 160], 'amber'),
  7040: uiEffect('burst', [123, 122, 120, 120], 'aqua'),
  7041: uiEffect('sparkle', [29, 26, 180, 180], 'amber'),
  7077: uiEffect('frame', [1, 13, 174, 29], 'gold'),
};
