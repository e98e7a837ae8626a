import { provide } from '@/core/registry';
import { serviceWith } from '@/core/services/requests';

declare module '@/core/registry' {
  interface Registry {
    _PartyService: typeof _PartyService;
  }
}

// TODO(modes): a stand-in with only the requests and records that other features need so far.
/** Teams and event modes. */
export class _PartyService extends serviceWith({
  req_12855: [12855, 'type'],
}) {
  constructor() {
    super();
    this.listenSocketCmd(12855);
  }
}

provide({ _PartyService });
