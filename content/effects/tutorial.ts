import { uiEffect } from '#content/art/uiEffects';

/** A card of the skip question, seen from (-100, -50) at a scale of 2.5. */
const CARD = [40, 20, 152, 184] as const;

export default { 7152: uiEffect('frame', CARD, 'gold'), 7153: uiEffect('frame', CARD, 'frost') };
