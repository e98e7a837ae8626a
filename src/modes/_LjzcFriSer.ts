import { BaseDataMgr } from '@/core/chat/BaseDataMgr';
import { Gsocket } from '@/core/chat/Gsocket';
import { DefConst } from '@/core/const/DefConst';
import { GEvent } from '@/core/events/GEvent';
import { type Command, heardIn, type Senders } from '@/core/net/messages';
import { defineSenders } from '@/core/services/requests';
import { storeReply } from '@/core/services/shared';
import { partnerMessages } from './partnerMessages';

/** News of partners, from the boss events and from the board. */
const NEWS = [12709, 12959];
const PARTNERS = 1;
const INVITATION = 2;

class PartnerRequests extends BaseDataMgr {}
/** Players go by their ids as texts. */
defineSenders(PartnerRequests.prototype, partnerMessages, (cmd, data) => {
  const sent = data as { uid?: number | string };
  Gsocket.ins().sendJson(cmd, (sent.uid === undefined ? sent : { uid: String(sent.uid) }) as typeof data);
});
const Requests = PartnerRequests as new () => BaseDataMgr & Senders<typeof partnerMessages>;

/** Bonded partners of the timed events: hands every message on, and remembers what the player hasn't seen. */
export class _LjzcFriSer extends Requests {
  /** News on the list of partners, and a new invitation; the tabs that show them clear them. */
  friMissRed = false;
  newMsgRed = false;

  constructor() {
    super();
    this.listenSocketCmd(...(heardIn(partnerMessages) as Command[]));
  }

  /** The player has news to look at. */
  hasNews(...kinds: readonly ('friMissRed' | 'newMsgRed')[]): boolean {
    return kinds.some((kind) => this[kind]);
  }

  override parseData(cmd: number, data: { res?: number | string }): boolean {
    if (NEWS.includes(cmd)) this.markNews(Number(data.res));
    storeReply(cmd, data);
    this.notify(`get${cmd}`, cmd, data);
    return false;
  }

  private markNews(kind: number): void {
    if (kind === PARTNERS) this.friMissRed = true;
    if (kind === INVITATION) this.newMsgRed = true;
    GEvent.event.notifyEvent(GEvent.RED_POINT_CHANGE, DefConst.XINGHONG_WIN);
  }
}
