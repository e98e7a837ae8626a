import { BaseDataMgr } from '@/core/chat/BaseDataMgr';
import { DefConst } from '@/core/const/DefConst';
import { GEvent } from '@/core/events/GEvent';
import '@/core/net/messages';

// biome-ignore format: one block
const IDS = [
  12700, 12701, 12702, 12703, 12704, 12705, 12706, 12707, 12708, 12709, 12853, 12854, 12950, 12951, 12952, 12953, 12954,
  12955, 12956, 12957, 12958, 12959,
] as const;
type Num = number | string;

/** `delete` is 0 while the partner can't be removed yet. */
interface Partner {
  name: string;
  uid: string;
  killTime: Num;
  totalNum: Num;
  shareNum: Num;
  delete: Num;
}

interface Invitation {
  name: string;
  uid: string;
  killTime: Num;
  num: Num;
}

type OfPlayer = { request: { uid: Num } };
type List = { answer: { getNum: Num; getLimit: Num; friends: readonly Partner[] } };
type Removal = OfPlayer & { answer: Num };
type Invitations = { answer: { invite: Num; list: readonly Invitation[] } };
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
    12853: { answer: object };
    12854: Invite;
  }
}

/** News of partners, from the boss events and from the board. */
const NEWS = [12709, 12959];
const PARTNERS = 1;
const INVITATION = 2;

// TODO(modes): a stand-in with only the requests and records that other features need so far.
/** Bonded partners of the timed events: hands every message on, and remembers what the player hasn't seen. */
export class _LjzcFriSer extends BaseDataMgr {
  /** News on the list of partners, and a new invitation; the tabs that show them clear them. */
  friMissRed = false;
  newMsgRed = false;

  constructor() {
    super();
    this.listenSocketCmd(...IDS);
  }

  override parseData(cmd: number, data: { res?: number | string }): boolean {
    if (NEWS.includes(cmd)) this.markNews(Number(data.res));
    this.notify(`get${cmd}`, cmd, data);
    return false;
  }

  private markNews(kind: number): void {
    if (kind === PARTNERS) this.friMissRed = true;
    if (kind === INVITATION) this.newMsgRed = true;
    GEvent.event.notifyEvent(GEvent.RED_POINT_CHANGE, DefConst.XINGHONG_WIN);
  }
}
