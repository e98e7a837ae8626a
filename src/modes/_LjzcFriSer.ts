import { BaseDataMgr } from '@/core/chat/BaseDataMgr';
import { DefConst } from '@/core/const/DefConst';
import { GEvent } from '@/core/events/GEvent';

// biome-ignore format: one block
const IDS = [
  12700, 12701, 12702, 12703, 12704, 12705, 12706, 12707, 12708, 12709, 12853, 12854, 12950, 12951, 12952, 12953, 12954,
  12955, 12956, 12957, 12958, 12959,
] as const;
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
