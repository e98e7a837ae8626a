import { uiEffect } from '#content/art/uiEffects';

export default {
  /** Over the goods of a small pack card, and of limited packs. */
  7137: uiEffect('sparkle', [130, 140, 250, 200], 'gold'),
  /** Over the picture and the name of a tall pack card. */
  7138: uiEffect('sparkle', [40, 300, 190, 190], 'gold'),
  7139: uiEffect('sparkle', [30, 10, 190, 50], 'frost'),
  /** Around the title of the gift-pack window, and below its tabs. */
  7140: uiEffect('sparkle', [10, 4, 120, 30], 'gold'),
  7141: uiEffect('sparkle', [10, 0, 80, 50], 'aqua'),
};
