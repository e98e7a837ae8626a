import { provide } from '@/core/registry';
import { serviceWith } from '@/core/services/requests';

declare module '@/core/registry' {
  interface Registry {
    _TrialTowerService: typeof _TrialTowerService;
  }
}

// TODO(modes): a stand-in with only the requests and records that other features need so far.
/** The trial tower. */
export class _TrialTowerService extends serviceWith({
  req12432: [12432],
  req12434: [12434, 'id'],
  req12435: [12435, 'sjid'],
  req12439_0: [12439, 'type'],
}) {
  private readonly buffData: unknown = null;

  getBuffData(): unknown {
    return this.buffData;
  }

  constructor() {
    super();
    this.listenSocketCmd(12430, 12433, 12434, 12438, 12439);
  }
}

provide({ _TrialTowerService });
