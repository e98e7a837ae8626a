/*
 * Collects the lights that point a player onward, by effect id; all but the tapping hand come from
 * `uiEffect`.
 */
import { tappingHand } from '#content/art/guides';
import { uiEffect } from '#content/art/uiEffects';

/**
 * Three taps make 42 frames; the remainder restarts the hand at frames 14 and 28.
 */
const FRAMES_A_TAP = 14;

export default {
  4000: uiEffect('circle', [-80, -40, 160, 80], 'aqua'),
  7053: uiEffect('burst', [0, 0, 60, 60], 'gold'),
  7082: uiEffect('sparkle', [31, 49, 205, 107], 'gold'),
  7083: uiEffect('sweep', [27, 37, 380, 180], 'gold'),
  7095: uiEffect('sparkle', [0, 0, 320, 180], 'gold'),
  7188: {
    size: [426, 466],
    center: [213, 201],
    frames: Array.from({ length: 3 * FRAMES_A_TAP }, (_, i) => tappingHand((i % FRAMES_A_TAP) / FRAMES_A_TAP)),
  },
};
