import { uiEffect } from '#content/art/uiEffects';

export default {
  /** Behind the choices of a campaign plot. */
  7116: uiEffect('sparkle', [0, -60, 256, 84], 'frost'),
  /** On the hand that is held out. */
  7127: uiEffect('ring', [0, 0, 40, 40], 'gold'),
  7128: uiEffect('sparkle', [0, 0, 90, 70], 'gold'),
};
