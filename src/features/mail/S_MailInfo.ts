import type { S_Mail } from './S_Mail';

/** The mailbox. */
export class S_MailInfo {
  /** Newest first. Windows read it in place. */
  readonly list: S_Mail[] = [];
}
