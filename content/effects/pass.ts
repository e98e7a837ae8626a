import { uiEffect } from '#content/art/uiEffects';

/** The battle pass: lights of the background, the showcase, the golden book, grand prizes and the button to buy. */
export default {
  7100: uiEffect('sparkle', [0, 0, 30, 300], 'amber'),
  7220: uiEffect('sparkle', [0, 0, 200, 30], 'frost'),
  7221: uiEffect('sparkle', [0, -30, 140, 190], 'gold'),
  7222: uiEffect('frame', [-9, 18, 70, 91], 'gold'),
  7223: uiEffect('sparkle', [0, 90, 280, 60], 'amber'),
  7224: uiEffect('sparkle', [0, 10, 130, 36], 'frost'),
  7225: uiEffect('sparkle', [34, 28, 40, 40], 'gold'),
  /** Over the next big prize of an event pass, and on big prizes. */
  7228: uiEffect('sparkle', [-43, -61, 68, 212], 'gold'),
  7229: uiEffect('sparkle', [10, 6, 40, 40], 'gold'),
  7227: uiEffect('sweep', [5, 1, 150, 36], 'gold'),
};
