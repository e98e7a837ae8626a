import type { Incoming } from '@/core/net/messages';
import { type Provided, provide } from '@/core/registry';
import { serviceWith } from '@/core/services/requests';

/** The level of the home, and the placed buildings by uid. */
export interface HomeInfo {
  level: number;
  jz: Record<string, unknown>;
}

declare module '@/core/net/messages' {
  interface Messages {
    12480: { answer: HomeInfo; notice: [home: HomeInfo] };
  }
}

// TODO(home): a stand-in with only the requests and records that other features need so far.
/** The home base. */
export class _SmallGameService extends serviceWith({ req_12480: [12480] }) {
  constructor() {
    super();
    this.listenSocketCmd(12480, 12481, 12482, 12488, 12494, 12495, 12496, 12502, 12641, 12642);
  }

  override parseData(...[cmd, , data]: Incoming<12480>): void {
    if (cmd === 12480) this.announce(cmd, data);
  }
}

const classes = provide({ _SmallGameService });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
