import { uiEffect } from '#content/art/uiEffects';

export default {
  /** Around the strip of a finished main quest. */
  7204: uiEffect('frame', [-192, -48, 384, 96], 'gold'),
  /** Over the emblem of a feature that has opened. */
  7076: uiEffect('burst', [30, 30, 160, 160], 'gold'),
};
