/*
 * Builds the lights of the abyss as a map from effect id to a circle or sparkle of `uiEffect`.
 */
import { uiEffect } from '#content/art/uiEffects';

/**
 * Every pair becomes the same circle of 100 by 30, so floors differ in tone alone.
 */
const floors = [
  [7089, 'ruby'],
  [7091, 'sapphire'],
  [7087, 'violet'],
  [7088, 'aqua'],
  [7092, 'amber'],
  [7090, 'jade'],
] as const;

/** Cleared floors, the shaft, the element's banner and the weekly box. */
export default {
  7086: uiEffect('circle', [50, 32, 150, 44], 'ruby'),
  ...Object.fromEntries(floors.map(([id, tone]) => [id, uiEffect('circle', [27, -10, 100, 30], tone)])),
  7093: uiEffect('sparkle', [-50, -20, 180, 170], 'violet'),
  7102: uiEffect('sparkle', [0, -8, 70, 56], 'gold'),
  7103: uiEffect('sparkle', [-10, -10, 80, 50], 'frost'),
  7101: uiEffect('circle', [67, 11, 180, 50], 'violet'),
};
