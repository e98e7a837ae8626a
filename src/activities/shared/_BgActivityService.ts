import { type Provided, provide } from '@/core/registry';
import { serviceWith } from '@/core/services/requests';
import { storeReply } from '@/core/services/shared';
import { festivalMessages } from './festivalMessages';
import './BgActivityData';
import { backendMessages } from './backendMessages';

/** Activities that the server switches on. What it answers is stored before the windows hear of it. */
export class _BgActivityService extends serviceWith({ ...backendMessages, ...festivalMessages }) {
  override parseData(cmd: number, type: number, data: unknown): void {
    storeReply(cmd, data);
    super.parseData(cmd, type, data);
  }
}

const classes = provide({ _BgActivityService });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
