import { uiEffect } from '#content/art/uiEffects';

export default {
  /** Around a day's reward that can be claimed, and over the grand prize of the last day. */
  1102: uiEffect('frame', [0, 0, 108, 108], 'gold'),
  1103: uiEffect('sparkle', [0, 0, 224, 258], 'gold'),
};
