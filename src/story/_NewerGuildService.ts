import { provide } from '@/core/registry';
import { serviceWith } from '@/core/services/requests';

declare module '@/core/registry' {
  interface Registry {
    _NewerGuildService: typeof _NewerGuildService;
  }
}

// TODO(story): a stand-in with only the requests and records that other features need so far.
/** The newcomer guide. */
export class _NewerGuildService extends serviceWith({}) {
  constructor() {
    super();
    this.listenSocketCmd(1001, 1002, 1420, 1421, 1422);
  }
}

provide({ _NewerGuildService });
