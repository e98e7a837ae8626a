import { type Provided, provide } from '@/core/registry';
import { serviceWith } from '@/core/services/requests';
import { BgActivityData } from './BgActivityData';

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
