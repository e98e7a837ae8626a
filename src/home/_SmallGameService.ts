import { Cmd, type IncomingOf } from '@/core/net/messages';
import { send, serviceWith } from '@/core/services/requests';
import { tsUtils } from '@/core/util/tsUtils';
import { HouseData } from './HouseData';
import { homeMessages } from './homeMessages';

/** Carries the messages of the home base; `HouseData` keeps what they say. */
export class _SmallGameService extends serviceWith(homeMessages) {
  static DEBUG_LOG_SGS = false;

  /** Asks for the home base: its level, the layout in use, and who lives there. */
  req_12480(): void {
    if (_SmallGameService.DEBUG_LOG_SGS) {
      console.log('= > [_SmallGameService] req ', tsUtils.I.showCallerAtStack(), 12480);
    }
    send(Cmd[12480], {});
  }

  override parseData(...[cmd, type, data]: IncomingOf<typeof homeMessages>): void {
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
