import { provide } from '@/core/registry';
import { serviceWith } from '@/core/services/requests';

declare module '@/core/registry' {
  interface Registry {
    _GongFangService: typeof _GongFangService;
  }
}

// TODO(shop): a stand-in with only the requests and records that other features need so far.
/** The potion workshop. */
export class _GongFangService extends serviceWith({}) {
  constructor() {
    super();
    this.listenSocketCmd(12500);
  }
}

provide({ _GongFangService });
