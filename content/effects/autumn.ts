import { uiEffect } from '#content/art/uiEffects';

/** Lights of the autumn festival. */
export default {
  /** Around the weapon that can be taken. */
  8001: uiEffect('frame', [14, 14, 140, 140], 'gold'),
  /** The card that leads on; the stamps that are taken from the album, and what comes for them. */
  8002: uiEffect('ring', [0, 0, 150, 150], 'violet'),
  8004: uiEffect('burst', [0, 320, 500, 370], 'amber'),
  8005: uiEffect('burst', [95, 100, 150, 176], 'gold'),
  /** Over the harvest, and around it. */
  8006: uiEffect('sparkle', [85, 78, 400, 360], 'gold'),
  8008: uiEffect('sparkle', [0, 0, 150, 150], 'amber'),
  /** A card that turns, one with a grand prize, and a new layer. */
  8009: uiEffect('burst', [0, 0, 116, 116], 'violet'),
  8012: uiEffect('burst', [0, 0, 140, 140], 'gold'),
  8013: uiEffect('burst', [0, 0, 280, 280], 'violet'),
  /** The piece whose task shows, and a task that can be claimed: it is drawn half as wide again. */
  8010: uiEffect('frame', [50, 52, 148, 148], 'gold'),
  8011: uiEffect('frame', [10, 15, 672, 112], 'gold'),
};
