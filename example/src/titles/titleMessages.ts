import { int } from '@/core/net/kinds';
import { type Declared, is, messages } from '@/core/net/messages';

export interface Title {
  id: number;
  kind: number;
  name: string;
  owned: 0 | 1;
}

export const titleMessages = messages({
  /** Asks for the player's titles; also comes when one was bought. */
  reqTitles: { id: 9001, answer: is<{ list: Title[] }>(), notice: is<[]>() },
  /** Buys a title; the new list follows as 9001. */
  reqBuy: { id: 9002, request: (id = int) => ({ id }), once: 9001 },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof titleMessages> {}
}
