import { uiEffect } from '#content/art/uiEffects';

/** Marks the item whose look the weapon has. */
export default { 7146: uiEffect('sparkle', [46, 66, 120, 120], 'gold') };
