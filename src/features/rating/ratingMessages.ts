import { int, text } from '@/core/net/kinds';
import { type Declared, is, messages } from '@/core/net/messages';

export const ratingMessages = messages({
  /** Reports that the player has rated the game; comes too when a customer-service pop-up is unlocked. */
  req12720: { answer: is<{ status_1: number; status_2: number; status_3: number; type: number }>() },
  /** Asks not to show a customer-service pop-up again. */
  req12721: { request: (type = int) => ({ type }), lasting: true },
  /** Sends the player's stars with a comment and a phone number. */
  12722: { request: { xing: int, text: text, phone: text } },
  /** Reports that a customer-service pop-up has opened. */
  req12723: { request: (type = int) => ({ type }), lasting: true },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof ratingMessages> {}
}
