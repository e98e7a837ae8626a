import { type MailHead, MailState } from './mailMessages';

/** One mail of the mailbox. */
export class S_Mail {
  id = 0;
  title = '';
  /** A `MailState`. */
  type: number = MailState.UNREAD;
  /** 0 without attachments. */
  icon = 0;
  /** When it was sent, as the server writes it. */
  time = '';
  /** The same in milliseconds; 0 when unknown. */
  time_clip = 0;
  reward = '';
  detail = '';
  author = '';

  get isClaimable(): boolean {
    return this.icon > 0 && this.type < MailState.CLAIMED;
  }

  get needsAttention(): boolean {
    return this.type === MailState.UNREAD || this.isClaimable;
  }

  /** A message without a time keeps the known one. */
  parse(head: MailHead): this {
    this.id = Number(head.id);
    this.title = String(head.title ?? '');
    this.type = Number(head.type);
    this.icon = Number(head.icon) || 0;
    this.time = head.time;
    this.time_clip = Number(head.ntime ?? this.time_clip) || 0;
    this.reward = String(head.reward ?? '');
    return this;
  }
}
