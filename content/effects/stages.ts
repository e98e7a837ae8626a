import { uiEffect } from '#content/art/uiEffects';
import { CHAPTER } from '#content/ui/modes/kit/stages/sizes';

/** The map of the fog island; the glow around the chapter's reward is that of both events. */
export default {
  8018: uiEffect('frame', [30, 33, ...CHAPTER], 'gold'),
  8019: uiEffect('sparkle', [-240, 20, 480, 200], 'frost'),
  8020: uiEffect('sparkle', [-50, 10, 120, 90], 'rose'),
  8021: uiEffect('sparkle', [0, 0, 200, 90], 'gold'),
};
