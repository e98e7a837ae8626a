import { type Declared, is, partyMessages, type Senders } from '@/core/net/messages';

export const eventMessages = partyMessages({
  /** * Every timed event with its state: 0 closed, 1 open, 2 only its lasting form, which the realm hub opens. Sent before the answer to each 1400, and when one changes. */
  12000: { answer: is<{ list: readonly { id: number; type: number }[] }>() },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof eventMessages> {}
  interface PartySenders extends Senders<typeof eventMessages> {}
}
