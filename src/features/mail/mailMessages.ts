import { int } from '@/core/net/kinds';
import { type Declared, is, messages } from '@/core/net/messages';

export const MailState = { UNREAD: 0, READ: 1, CLAIMED: 2 } as const;
export const MailAction = { READ: 1, CLAIM: 2 } as const;
/** The `flag` of a single mail. */
export const MailChange = { INSERT: 0, UPDATE: 1 } as const;

export interface MailHead {
  id: number;
  title: string;
  /** A `MailState`. */
  type: number;
  /** 0 without attachments. */
  icon: number;
  time: string;
  /** When it was sent, in milliseconds. */
  ntime?: number;
  /** item;count|… */
  reward?: string;
}

export interface MailDetail extends Pick<MailHead, 'title' | 'type' | 'reward'> {
  detail?: string;
  author?: string;
}

export const mailMessages = messages({
  /** Tells the server, once the main city stands, that the client can show letters. */
  2700: { request: {} },
  /** Lists the letters; the list also comes after letters were deleted. */
  reqAllMail: { id: 2701, answer: is<{ list: MailHead[] }>(), notice: is<[]>() },
  /** Marks a letter as read, or claims its goods; comes unasked with a new letter and with each change of one. */
  2702: {
    request: { id: int, type: int },
    answer: is<MailHead & MailDetail & { flag?: number }>(),
    notice: is<[]>(),
    once: true,
    asks: { type: 1 },
  },
  /** Claims the goods of all letters. */
  reqGetAll: { id: 2703, answer: is<unknown>(), once: [2701, 2702, 2703] },
  /** Reads the text and the goods of a letter. */
  reqMailDetail: { id: 2704, request: (id = int) => ({ id }), answer: is<MailDetail | null>() },
  /** Deletes all letters that were read and have no goods left. */
  reqdelete: { id: 2705 },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof mailMessages> {}
}
