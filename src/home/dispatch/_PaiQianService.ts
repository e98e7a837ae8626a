import type { Incoming } from '@/core/net/messages';
import { serviceWith } from '@/core/services/requests';
import { PaiQianData } from './PaiQianData';
import './messages';

type Replies = 12483 | 12484 | 12485 | 12486 | 12487;

/** Carries the messages of the dispatch; `PaiQianData` keeps what they say. */
export class _PaiQianService extends serviceWith({
  req12483: [12483],
  req12484: [12484, 'jd_id', 'js'],
  req12485: [12485, 'jd_id'],
  req12486: [12486, 'jd_id'],
  req12487: [12487, 'type'],
}) {
  static DEBUG_LOG = false;

  constructor() {
    super();
    this.listenSocketCmd(12483, 12484, 12485, 12486, 12487);
  }

  override parseData(...[cmd, , data]: Incoming<Replies>): void {
    if (_PaiQianService.DEBUG_LOG) console.log('= > [_PaiQianService]', cmd, data);
    const state = PaiQianData.Ins;
    if (cmd === 12483) state.updateJuDian(data);
    else if (cmd === 12484) state.setRenWu(data);
    else if (cmd === 12485) state.cancelRenWu(data);
    else if (cmd === 12486) state.getGift(data);
    else state.setClick(data);
  }
}
