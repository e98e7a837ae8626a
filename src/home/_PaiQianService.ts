import { provide } from '@/core/registry';
import { serviceWith } from '@/core/services/requests';

declare module '@/core/registry' {
  interface Registry {
    _PaiQianService: typeof _PaiQianService;
  }
}

// TODO(home): a stand-in with only the requests and records that other features need so far.
/** Dispatch missions. */
export class _PaiQianService extends serviceWith({}) {
  constructor() {
    super();
    this.listenSocketCmd(12483, 12484, 12485, 12486, 12487);
  }
}

provide({ _PaiQianService });
