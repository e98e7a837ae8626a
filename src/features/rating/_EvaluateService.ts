import { Cmd, type Incoming } from '@/core/net/messages';
import { send, serviceWith } from '@/core/services/requests';
import { gettext } from '@/core/text/GetTextUtil';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { EvaluateData } from './EvaluateData';
import { ratingMessages } from './ratingMessages';

/** The `type` of the state that answers a rating. */
const REWARDED = 3;

/** Ratings, feedback and the state of the customer-service pop-ups. */
export class _EvaluateService extends serviceWith(ratingMessages) {
  /** Sends the player's stars, with a comment and a phone number. */
  req12722(xing: number, text = '', phone = ''): void {
    const isNumber = Number.isFinite(Number(phone));
    if (!isNumber) SystemAlert.showTip(gettext('填写的手机号异常'));
    send(Cmd[12722], { xing, text, phone: isNumber ? phone : '' });
  }

  override parseData(...[cmd, , data]: Incoming<12720>): void {
    const state = EvaluateData.I;
    state.pjSts = Number(data.status_1);
    state.unlockPop1 = Number(data.status_2);
    state.unlockPop2 = Number(data.status_3);
    if (Number(data.type) === REWARDED) state.getItem = false;
    this.announce(cmd, data);
  }
}
