import { int } from '@/core/net/kinds';
import { type Declared, is, messages } from '@/core/net/messages';

export const giftMessages = messages({
  /** `type` 0 asks and 1 takes the gift; `status` is 0 while it waits. */
  req12724: { request: (type = int) => ({ type }), answer: is<{ status: number }>() },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof giftMessages> {}
}
