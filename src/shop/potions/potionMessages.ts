/*
 * Declares the potion message for sending and typing at once: the shapes given here also extend
 * the shared message interface, so a changed field reaches the types of its callers.
 */
import { int } from '@/core/net/kinds';
import { type Declared, is, messages } from '@/core/net/messages';
import { PotionRequest, type Privilege } from './potionRules';

export const potionMessages = messages({
  /** Asks for the potion privilege, or changes it, see `PotionRequest`. */
  12500: {
    request: { type: int, id: int },
    answer: is<Privilege>(),
    lasting: { type: [PotionRequest.VISITED, PotionRequest.UNLOCK] },
    asks: { type: PotionRequest.REFRESH },
  },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof potionMessages> {}
}
