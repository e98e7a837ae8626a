import { provide } from '@/core/registry';
import { serviceWith } from '@/core/services/requests';

declare module '@/core/registry' {
  interface Registry {
    _EndlessService: typeof _EndlessService;
  }
}

/** The endless mode. */
export class _EndlessService extends serviceWith({
  req12450: [12450, 'id'],
  /** TODO(modes): at most once a second. */
  reqExit: [12453],
}) {
  reqLevelInfo(): void {
    this.req12450(0);
  }

  constructor() {
    super();
    this.listenSocketCmd(12450, 12454, 12459, 12461);
  }
}

provide({ _EndlessService });
