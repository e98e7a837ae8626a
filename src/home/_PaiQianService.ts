import { type Provided, provide } from '@/core/registry';
import { serviceWith } from '@/core/services/requests';

// TODO(home): a stand-in with only the requests and records that other features need so far.
/** Dispatch missions. */
export class _PaiQianService extends serviceWith({ req12483: [12483], req12487: [12487, 'type'] }) {
  constructor() {
    super();
    this.listenSocketCmd(12483, 12484, 12485, 12486, 12487);
  }
}

const classes = provide({ _PaiQianService });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
