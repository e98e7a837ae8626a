import { provide } from '@/core/registry';
import { serviceWith } from '@/core/services/requests';

declare module '@/core/registry' {
  interface Registry {
    _NewerGuildService: typeof _NewerGuildService;
  }
}

/** The newcomer guide. */
export class _NewerGuildService extends serviceWith({}) {
  constructor() {
    super();
    this.listenSocketCmd(1001, 1002, 1420, 1421, 1422);
  }
}

provide({ _NewerGuildService });
