import { BaseDataMgr } from '@/core/chat/BaseDataMgr';
import { Gsocket } from '@/core/chat/Gsocket';
import { DefConst } from '@/core/const/DefConst';
import { GEvent } from '@/core/events/GEvent';
import type { Command } from '@/core/net/messages';
import { type Operations, type Request, requestTable } from '@/core/services/requests';
import { storeReply } from '@/core/services/shared';

// biome-ignore format: one block
const IDS = [
  12700, 12701, 12702, 12703, 12704, 12705, 12706, 12707, 12708, 12709, 12853, 12854, 12950, 12951, 12952, 12953, 12954,
  12955, 12956, 12957, 12958, 12959,
] as const;
type Num = number | string;

/** `delete` is 0 while the partner can't be removed yet. */
export interface Partner {
  name: string;
  uid: string;
  killTime: Num;
  totalNum: Num;
  shareNum: Num;
  delete: Num;
}

export interface Invitation {
  name: string;
  uid: string;
  killTime: Num;
  num: Num;
}

/** Players go by their ids as texts. */
type OfPlayer = { request: { uid: Num } };
type List = { answer: { getNum: Num; getLimit: Num; friends: Readonly<Record<number, Partner>> } };
type Removal = OfPlayer & { answer: Num };
type Invitations = { answer: { invite: Num; list: Readonly<Record<number, Invitation>> } };
type Search = OfPlayer & { answer: { name: string; uid: string; level: Num; killTime: Num; friends: Num } };
type Invite = OfPlayer & { answer: object };
type Acceptance = OfPlayer & { answer: { uid: string } };
type Switch = { request: { invite: number }; answer: { invite: Num } };
/** `res` is 1 for news on the list of partners, 2 for an invitation. */
type News = { answer: { res: Num } };

declare module '@/core/net/messages' {
  // The boss events, and the board.
  interface Messages {
    12700: List;
    12701: Removal;
    12702: Invitations;
    12703: Search;
    12704: Invite;
    12705: Acceptance;
    12706: Removal;
    12707: Switch;
    12708: { answer: object };
    12709: News;
    12950: List;
    12951: Removal;
    12952: Invitations;
    12953: Search;
    12954: Invite;
    12955: Acceptance;
    12956: Removal;
    12957: Switch;
    12958: { answer: object };
    12959: News;
  }
}

/** News of partners, from the boss events and from the board. */
const NEWS = [12709, 12959];
const PARTNERS = 1;
const INVITATION = 2;

const REQUESTS = requestTable({
  req12700: [12700],
  req12701: [12701, 'uid'],
  req12702: [12702],
  req12703: [12703, 'uid'],
  req12704: [12704, 'uid'],
  req12705: [12705, 'uid'],
  req12706: [12706, 'uid'],
  req12707: [12707, 'invite'],
  req12708: [12708],
  req12950: [12950],
  req12951: [12951, 'uid'],
  req12952: [12952],
  req12953: [12953, 'uid'],
  req12954: [12954, 'uid'],
  req12955: [12955, 'uid'],
  req12956: [12956, 'uid'],
  req12957: [12957, 'invite'],
  req12958: [12958],
  req_12853: [12853],
  req_12854: [12854, 'uid'],
});

class PartnerRequests extends BaseDataMgr {}
for (const [name, [cmd, member]] of Object.entries<Request>(REQUESTS)) {
  const value = (argument: unknown) => {
    const data = member ? { [member]: member === 'uid' ? String(argument) : argument } : {};
    Gsocket.ins().sendJson(cmd as Command, data as never);
  };
  Object.defineProperty(PartnerRequests.prototype, name, { value, writable: true, configurable: true });
}
const Requests = PartnerRequests as new () => BaseDataMgr & Operations<typeof REQUESTS>;

/** Bonded partners of the timed events: hands every message on, and remembers what the player hasn't seen. */
export class _LjzcFriSer extends Requests {
  /** News on the list of partners, and a new invitation; the tabs that show them clear them. */
  friMissRed = false;
  newMsgRed = false;

  constructor() {
    super();
    this.listenSocketCmd(...IDS);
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
