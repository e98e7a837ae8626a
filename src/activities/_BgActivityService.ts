import { type Provided, provide } from '@/core/registry';
import { serviceWith } from '@/core/services/requests';
import { BgActivityData } from './BgActivityData';

type Rows<Row> = { list: Record<string, Row> };

declare module '@/core/net/messages' {
  interface Messages {
    /** The activities by id; one with `status` 1 runs. */
    2037: { answer: Rows<{ status: number }> };
    12530: { answer: Rows<number> & { single_num: number; muti_num: number } };
    12565: { request: { type: number; id: number }; answer: Rows<number> };
    /** Rewards for charging on consecutive days: 1 is taken. */
    12567: { request: { type: number; id: number }; answer: Rows<number> & { day: number } };
    13034: { request: { type: number }; answer: Rows<{ status: number; num: number }> };
    13036: { answer: Rows<{ num: number }> };
  }
}

// TODO(activities): a stand-in with only the requests and records that other features need so far.
/** Activities that the server switches on. */
export class _BgActivityService extends serviceWith({
  req2037: [2037],
  req12361: [12361],
  req12362: [12362, 'id', 'level'],
  req12530: [12530],
  req12565: [12565, 'type', 'id'],
  req12567: [12567, 'type', 'id'],
  req13034: [13034, 'type'],
  req13036: [13036],
}) {
  constructor() {
    super();
    this.listenSocketCmd(2037, 12361, 12362, 12530, 12565, 12567, 13034, 13036);
  }

  // biome-ignore lint/suspicious/noExplicitAny: one shape a command
  override parseData(cmd: number, type: number, data: any): void {
    if (cmd === 2037) BgActivityData.I.set2037(data);
    super.parseData(cmd, type, data);
  }
}

const classes = provide({ _BgActivityService });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
