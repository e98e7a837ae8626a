import { type Provided, provide } from '@/core/registry';
import { serviceWith } from '@/core/services/requests';
import { storeReply } from '@/core/services/shared';
import { BgActivityData } from './BgActivityData';
import { backendRequests } from './backendMessages';

// biome-ignore format: one block
const LISTENED = [
  2037, 12361, 12362, 12530, 12531, 12532, 12550, 12565, 12567, 12710, 12713, 12715, 13020, 13022, 13023, 13032, 13034,
  13035, 13036, 13037, 13050, 13051, 13100, 13101, 13102, 13105, 13106, 13107, 13108, 13109, 13111, 13112, 13114, 13221,
  13222, 13224,
];

/** Activities that the server switches on. What it answers is stored before the windows hear of it. */
export class _BgActivityService extends serviceWith(backendRequests) {
  constructor() {
    super();
    this.listenSocketCmdArry(LISTENED);
  }

  override parseData(cmd: number, type: number, data: unknown): void {
    if (BgActivityData.keeps(cmd)) BgActivityData.I.keep(cmd, data as never);
    storeReply(cmd, data);
    super.parseData(cmd, type, data);
  }
}

const classes = provide({ _BgActivityService });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
