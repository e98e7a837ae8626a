import { type Provided, provide } from '@/core/registry';
import { serviceWith } from '@/core/services/requests';

// TODO(home): a stand-in with only the requests and records that other features need so far.
/** The home base. */
export class _SmallGameService extends serviceWith({}) {
  constructor() {
    super();
    this.listenSocketCmd(12480, 12481, 12482, 12488, 12494, 12495, 12496, 12502, 12641, 12642);
  }
}

const classes = provide({ _SmallGameService });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
