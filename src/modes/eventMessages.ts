import { type Declared, is, partyMessages, type Senders } from '@/core/net/messages';

export const eventMessages = partyMessages({
  /** The timed events: 0 closed, 1 open, 2 only their lasting form. Comes before 1400 and with each change. */
  12000: { answer: is<{ list: readonly { id: number; type: number }[] }>() },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof eventMessages> {}
  interface PartySenders extends Senders<typeof eventMessages> {}
}
