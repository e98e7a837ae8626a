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

declare module '@/core/net/messages' {
  interface Messages {
    2700: { request: Record<string, never> };
    2701: { answer: { list: MailHead[] }; notice: [] };
    2702: { request: { id: number; type: number }; answer: MailHead & MailDetail & { flag?: number }; notice: [] };
    2703: { request: Record<string, never> };
    2704: { request: { id: number }; answer: MailDetail | null };
    2705: { request: Record<string, never> };
  }
}
