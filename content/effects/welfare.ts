import { uiEffect } from '#content/art/uiEffects';

export default {
  /** Over the pictures of the two month cards, and around their buttons to claim and to buy. */
  7078: uiEffect('sparkle', [60, 10, 90, 110], 'frost'),
  7079: uiEffect('sparkle', [76, 38, 90, 110], 'gold'),
  7205: uiEffect('frame', [56, 37, 124, 34], 'gold'),
  7206: uiEffect('frame', [56, 33, 124, 34], 'gold'),
  7207: uiEffect('sparkle', [12, 6, 240, 64], 'gold'),
  /** The three potions: charged, then switched on. */
  7210: uiEffect('sparkle', [102, 95, 150, 150], 'ruby'),
  7211: uiEffect('ring', [122, 126, 150, 150], 'ruby'),
  7212: uiEffect('sparkle', [196, 167, 150, 150], 'jade'),
  7213: uiEffect('ring', [96, 114, 150, 150], 'jade'),
  7214: uiEffect('sparkle', [103, 100, 150, 150], 'sapphire'),
  7215: uiEffect('ring', [110, 94, 150, 150], 'sapphire'),
  /** Over the cauldron, and on the workshop's button to the month cards. */
  7216: uiEffect('sparkle', [20, -70, 140, 130], 'jade'),
  7241: uiEffect('sparkle', [4, 2, 92, 28], 'gold'),
};
