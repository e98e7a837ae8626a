import { int } from '@/core/net/kinds';
import { type Declared, is, messages } from '@/core/net/messages';

export const giftMessages = messages({
  /** The gift of the mini-game host: `type` 0 asks, 1 takes it. `status` is 0 while it waits. */
  req12724: { request: (type = int) => ({ type }), answer: is<{ status: number }>(), once: true, asks: { type: 0 } },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof giftMessages> {}
}
