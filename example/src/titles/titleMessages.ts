import { int } from '@/core/net/kinds';
import { type Declared, is, messages } from '@/core/net/messages';

export interface Title {
  id: number;
  kind: number;
  name: string;
  owned: 0 | 1;
}

export const titleMessages = messages({
  /** TODO */
  reqTitles: { id: 9001, answer: is<{ list: Title[] }>(), notice: is<[]>() },
  /** TODO */
  reqBuy: { id: 9002, request: (id = int) => ({ id }) },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof titleMessages> {}
}
