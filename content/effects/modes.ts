import { uiEffect } from '#content/art/uiEffects';

/** A gift that can be claimed. */
export default { 7142: uiEffect('frame', [35, 35, 73, 73], 'gold') };
