import { uiEffect } from '#content/art/uiEffects';

/** Errands under way, by grade, and the traits that a party answers. */
export default {
  1107: uiEffect('ring', [-14, -14, 96, 96], 'jade'),
  1108: uiEffect('ring', [-14, -14, 96, 96], 'sapphire'),
  1109: uiEffect('ring', [-14, -14, 96, 96], 'gold'),
  7242: uiEffect('ring', [8, 8, 64, 64], 'gold'),
};
