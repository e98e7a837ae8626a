import type { Incoming, Opaque } from '@/core/net/messages';
import { type Provided, provide } from '@/core/registry';
import { serviceWith } from '@/core/services/requests';
import { HouseData } from './HouseData';
import { StreelSet } from './StreelSet';

/** The level of the home, the placed buildings by uid, and the building plan in use. */
export interface HomeInfo {
  level: number;
  jz: Record<string, unknown>;
  jiayuan_jz_id?: number;
}

type Layout = { type: number; list: object; id: number };

declare module '@/core/net/messages' {
  interface Messages extends Record<12481 | 12488 | 12494 | 12495 | 12496 | 12641 | 12642, Opaque> {
    12480: { answer: HomeInfo };
    12482: { request: Layout };
    /** `type` 0 reads the buildings of all plans, 1 sets those of plan `id`. */
    12502: { request: Layout; answer: { old_jiayuan_jz_set?: Record<number, object> } };
  }
}

// TODO(home): a stand-in with only the requests and records that other features need so far.
/** The home base. */
export class _SmallGameService extends serviceWith({
  req_12480: [12480],
  req_12482: [12482, 'type', 'list', 'id'],
  req_12502: [12502, 'type', 'list', 'id'],
}) {
  constructor() {
    super();
    this.listenSocketCmd(12480, 12481, 12482, 12488, 12494, 12495, 12496, 12502, 12641, 12642);
  }

  override parseData(...[cmd, type, data]: Incoming<12480 | 12502>): void {
    if (cmd === 12480) HouseData.I.parse_data_12480(data);
    super.parseData(cmd, type, data);
  }
}

const classes = provide({ _SmallGameService, StreelSet });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
