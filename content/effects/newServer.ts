import { uiEffect } from '#content/art/uiEffects';

/** Gifts that can be claimed, goals that were reached, and the chest of the trial. */
export default {
  1001: uiEffect('frame', [16, 18, 76, 76], 'gold'),
  7080: uiEffect('burst', [71, 70, 54, 52], 'gold'),
  7081: uiEffect('frame', [2, 2, 50, 46], 'gold'),
  7084: uiEffect('frame', [14, -9, 55, 55], 'gold'),
  7094: uiEffect('frame', [33, 33, 453, 107], 'gold'),
  7209: uiEffect('sparkle', [40, 30, 50, 50], 'sapphire'),
};
