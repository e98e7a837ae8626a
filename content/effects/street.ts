import { uiEffect } from '#content/art/uiEffects';

/** The glow around the boxes of the home's residents. */
export default { 10201: uiEffect('glow', [0, 0, 96, 96], 'gold') };
