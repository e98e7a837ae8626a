import { provide } from '@/core/registry';
import { serviceWith } from '@/core/services/requests';

declare module '@/core/registry' {
  interface Registry {
    _MailService: typeof _MailService;
  }
}

// TODO(features): a stand-in with only the requests and records that other features need so far.
/** Mail. */
export class _MailService extends serviceWith({
  reqAllMail: [2701],
  req2700: [2700],
}) {
  /** Mail may be opened for this account. */
  reqCanMail(): void {
    console.log('允许开启邮件 ');
    this.req2700();
  }

  constructor() {
    super();
    this.listenSocketCmd(2701, 2702, 2703, 2704);
  }
}

provide({ _MailService });
