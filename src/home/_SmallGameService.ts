import type { Incoming } from '@/core/net/messages';
import { send, serviceWith } from '@/core/services/requests';
import { tsUtils } from '@/core/util/tsUtils';
import { HouseData } from './HouseData';
import './messages';

type Replies = 12480 | 12481 | 12482 | 12488 | 12494 | 12495 | 12496 | 12502 | 12641 | 12642;

/** Carries the messages of the home base; `HouseData` keeps what they say. */
export class _SmallGameService extends serviceWith({
  req_12481: [12481, 'name'],
  req_12482: [12482, 'type', 'list', 'id'],
  req_12488: [12488, 'type'],
  req_12494: [12494, 'type'],
  req_12495: [12495, 'type'],
  req_12496: [12496, 'type'],
  req_12502: [12502, 'type', 'list', 'id'],
  req_12641: [12641],
  req_12642: [12642, 'type'],
}) {
  static DEBUG_LOG_SGS = false;

  constructor() {
    super();
    this.listenSocketCmd(12480, 12481, 12482, 12488, 12494, 12495, 12496, 12502, 12641, 12642);
  }

  req_12480(): void {
    if (_SmallGameService.DEBUG_LOG_SGS) {
      console.log('= > [_SmallGameService] req ', tsUtils.I.showCallerAtStack(), 12480);
    }
    send(12480, {});
  }

  override parseData(...[cmd, type, data]: Incoming<Replies>): void {
    const home = HouseData.I;
    if (cmd === 12480) home.parse_data_12480(data);
    else if (cmd === 12482) home.parse_data_12482(data);
    else if (cmd === 12488) home.parse_12488(data);
    else if (cmd === 12494) home.parse_12494(data);
    else if (cmd === 12495) home.parse_12495(data);
    else if (cmd === 12496) home.parse_12496(data);
    else if (cmd === 12641) home.parse_data_12641(data);
    else if (cmd === 12642) home.parse_data_12642(data);
    super.parseData(cmd, type, data);
  }
}
