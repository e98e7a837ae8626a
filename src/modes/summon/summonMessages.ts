import { int, listOf } from '@/core/net/kinds';
import { type Declared, is, partyMessages, type Senders } from '@/core/net/messages';
import type { RankBoard } from '@/core/player/rankBoards';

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

export const summonMessages = partyMessages({
  /** `type` 0 asks, 1 the opening was seen, 2 claims the daily gift, 4 the event's window opens. */
  req_12570: { request: (type = int) => ({ type }), answer: is<XingHongState>() },
  /** TODO */
  req_12770: { request: (type = int) => ({ type }), answer: is<LingJianState>() },
  /** * Calls a boss with a ticket of that kind (1 normal, 2 gold), also in place of the one that is there. A new state follows; only a refusal is answered here. */
  req_12571: { request: (type = int, nandu = int) => ({ type, nandu }), answer: is<object>() },
  /** TODO */
  req_12771: { request: (type = int, nandu = int) => ({ type, nandu }), answer: is<object>() },
  /** Draws the boss's affixes anew; answered like a summon. */
  req_12572: { answer: is<object>() },
  /** TODO */
  req_12772: { answer: is<object>() },
  /** Begins the fight. */
  req_12573: { answer: is<undefined>() },
  /** TODO */
  req_12773: { answer: is<undefined>() },
  /** `type` is above 0 once the fight is over. */
  req_12574: { answer: is<{ type: number }>() },
  /** TODO */
  req_12774: { answer: is<{ type: number }>() },
  /** The result of the last fight. */
  req_12575: { answer: is<SummonResult>() },
  /** TODO */
  req_12775: { answer: is<SummonResult & { baoqi: number }>() },
  /** Sent after a state request of type 4, once for each day that has ended. */
  12576: { answer: is<SummonDay>() },
  /** TODO */
  12776: { answer: is<SummonDay>() },
  /** Treasures: `type` 0 asks, 1 wears, 2 appraises, 3 recycles, 4 marks as seen, 5 takes off. */
  req_12777: {
    request: (type = int, ids = listOf(int)) => ({ type, ids }),
    answer: is<{ type: number; list: Record<number, Treasure>; baoqi_id: number }>(),
  },
  /** The events' shops. */
  req_12590: { answer: is<Stock>() },
  /** TODO */
  req_12790: { answer: is<Stock>() },
  /** TODO */
  req_12591: { request: (type = int, id = int, num = int) => ({ type, id, num }), answer: is<unknown>() },
  /** TODO */
  req_12791: { request: (type = int, id = int, num = int) => ({ type, id, num }), answer: is<unknown>() },
  /** The event's window has opened. */
  req_12592: { request: (type = int) => ({ type }), answer: is<object>() },
  /** TODO */
  req_12792: { request: (type = int) => ({ type }), answer: is<object>() },
  /** Their rankings. */
  req_12601: { answer: is<RankBoard>() },
  /** TODO */
  req_12751: { answer: is<RankBoard>() },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof summonMessages> {}
  interface PartySenders extends Senders<typeof summonMessages> {}
}
