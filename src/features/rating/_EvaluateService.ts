import type { Incoming } from '@/core/net/messages';
import { send, serviceWith } from '@/core/services/requests';
import { gettext } from '@/core/text/GetTextUtil';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { EvaluateData } from './EvaluateData';

declare module '@/core/net/messages' {
  interface Messages {
    /** The player has rated; customer-service pop-ups 1 and 2 are unlocked. */
    12720: { answer: { status_1: number; status_2: number; status_3: number; type: number } };
    /** A customer-service pop-up shall not come again. */
    12721: { request: { type: number } };
    12722: { request: { xing: number; text: string; phone: string } };
    /** A customer-service pop-up has opened. */
    12723: { request: { type: number } };
  }
}

/** The `type` of the state that answers a rating. */
const REWARDED = 3;

/** Ratings, feedback and the state of the customer-service pop-ups. */
export class _EvaluateService extends serviceWith({
  req12720: [12720],
  req12721: [12721, 'type'],
  req12723: [12723, 'type'],
}) {
  constructor() {
    super();
    this.listenSocketCmd(12720);
  }

  req12722(xing: number, text = '', phone = ''): void {
    const isNumber = Number.isFinite(Number(phone));
    if (!isNumber) SystemAlert.showTip(gettext('填写的手机号异常'));
    send(12722, { xing, text, phone: isNumber ? phone : '' });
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
