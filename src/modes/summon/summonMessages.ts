import { requestTable } from '@/core/services/requests';
import { type Operations, partyRequests } from '@/core/services/shared';
import type { RankBoard } from '../shared/rank/rankRecords';

interface Amount {
  id: number;
  num: number;
}

/** What both boss events tell of the player. */
export interface SummonState {
  /** The request that is answered, see 12570. */
  type: number;
  /** 0 until the opening has been seen. */
  click: number;
  /** Tickets that dropped today, and 0 while the daily gift for them waits. */
  diaoluo_daily: number;
  jinfu_duihuan: number;
}

/** The boss that was called, by the event's prefix. Without one, its health is 0. */
export type BossState<P extends string> = Record<
  | `${P}_boss_hp`
  | `${P}_xingji`
  | `${P}_nandu`
  | `${P}_lunhuan_id`
  | `${P}_citiao_daily`
  | `${P}_boss_frist`
  | `${P}_kill_daily`
  | `${P}_kill`
  | `${P}_gp_daily`
  | `${P}_gp`,
  number
> &
  Record<`${P}_citiao`, readonly number[] | null>;

export type XingHongState = SummonState & BossState<'gwhd'>;
export type LingJianState = SummonState &
  BossState<'ljzc'> & {
    ljzc_boss_num: number;
    /** The treasure that is worn, -1 for none. */
    ljzc_baoqi_id: number;
  };

export interface SummonResult {
  /** -1 not beaten, 0 still counting, 1 beaten, 2 beaten for the first time. */
  kill: number;
  hurt: number;
  /** Milliseconds. */
  time: number;
  /** Row of the rating. */
  pingjia: number;
  jiangli: readonly Amount[];
  /** From partners. */
  jiangli_tz: readonly Amount[];
}

/** What the day before has brought. */
export interface SummonDay {
  kill: number;
  gp: number;
  gp_tq: number;
  jiesuan: number;
}

export interface Treasure {
  id: number;
  open: number;
  quality: number;
  damage: number;
  /** 0 until the player has looked at it. */
  new: number;
}

/** `num` is what is left, 0 is sold out and less is without limit; `open` 1 is unlocked. */
type Stock = { list: readonly { id: number; num: number; open: number }[] };
type Exchange = { type: number; id: number; num: number };

declare module '@/core/net/messages' {
  interface Messages {
    /** `type` 0 asks, 1 the opening was seen, 2 claims the daily gift, 4 the event's window opens. */
    12570: { request: { type: number }; answer: XingHongState };
    12770: { request: { type: number }; answer: LingJianState };
    /**
     * Calls a boss with a ticket of that kind (1 normal, 2 gold), also in place of the one that is there. A new state
     * follows; only a refusal is answered here.
     */
    12571: { request: { type: number; nandu: number }; answer: object };
    12771: { request: { type: number; nandu: number }; answer: object };
    /** Draws the boss's affixes anew; answered like a summon. */
    12572: { answer: object };
    12772: { answer: object };
    /** Begins the fight. */
    12573: { answer: undefined };
    12773: { answer: undefined };
    /** `type` is above 0 once the fight is over. */
    12574: { answer: { type: number } };
    12774: { answer: { type: number } };
    /** The result of the last fight. */
    12575: { answer: SummonResult };
    12775: { answer: SummonResult & { baoqi: number } };
    /** Sent after a state request of type 4, once for each day that has ended. */
    12576: { answer: SummonDay };
    12776: { answer: SummonDay };
    /** Treasures: `type` 0 asks, 1 wears, 2 appraises, 3 recycles, 4 marks as seen, 5 takes off. */
    12777: {
      request: { type: number; ids: readonly number[] };
      answer: { type: number; list: Record<number, Treasure>; baoqi_id: number };
    };
    /** The events' shops. */
    12590: { answer: Stock };
    12790: { answer: Stock };
    12591: { request: Exchange };
    12791: { request: Exchange };
    /** The event's window has opened. */
    12592: { request: { type: number }; answer: object };
    12792: { request: { type: number }; answer: object };
    /** Their rankings. */
    12601: { answer: RankBoard };
    12751: { answer: RankBoard };
  }
}

const requests = requestTable({
  req_12570: [12570, 'type'],
  req_12571: [12571, 'type', 'nandu'],
  req_12572: [12572],
  req_12573: [12573],
  req_12574: [12574],
  req_12575: [12575],
  req_12590: [12590],
  req_12591: [12591, 'type', 'id', 'num'],
  req_12592: [12592, 'type'],
  req_12601: [12601],
  req_12751: [12751],
  req_12770: [12770, 'type'],
  req_12771: [12771, 'type', 'nandu'],
  req_12772: [12772],
  req_12773: [12773],
  req_12774: [12774],
  req_12775: [12775],
  req_12777: [12777, 'type', 'ids'],
  req_12790: [12790],
  req_12791: [12791, 'type', 'id', 'num'],
  req_12792: [12792, 'type'],
});

partyRequests(requests);
declare module '@/core/services/shared' {
  interface PartyRequests extends Operations<typeof requests> {}
}
