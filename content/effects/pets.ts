import { uiEffect } from '#content/art/uiEffects';

/** The pet windows. */
export default {
  /** A level gained, from the pet's feet up. */
  7035: uiEffect('levelUp', [-60, -130, 120, 150], 'gold'),
  /** Over the card of a pet that has just been summoned. */
  7042: uiEffect('burst', [-10, 12, 140, 140], 'gold'),
  /** An awakening, around the pet. */
  7061: uiEffect('burst', [-130, -130, 260, 260], 'violet'),
};
