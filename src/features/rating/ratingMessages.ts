import { int, text } from '@/core/net/kinds';
import { type Declared, is, messages } from '@/core/net/messages';

export const ratingMessages = messages({
  /** The player has rated; customer-service pop-ups 1 and 2 are unlocked. */
  req12720: { answer: is<{ status_1: number; status_2: number; status_3: number; type: number }>() },
  /** A customer-service pop-up shall not come again. */
  req12721: { request: (type = int) => ({ type }) },
  /** TODO */
  12722: { request: { xing: int, text: text, phone: text } },
  /** A customer-service pop-up has opened. */
  req12723: { request: (type = int) => ({ type }) },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof ratingMessages> {}
}
