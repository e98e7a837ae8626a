import { idList, int } from '@/core/net/kinds';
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

export interface FightStatus {
  type: number;
  /** Milliseconds: what is left of the fight's time, and all of it. */
  left?: number;
  limit?: number;
  /** 1 from the first blow on: until then the time stands still. */
  runs?: number;
}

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
  /** The crimson abyss: `type` 0 asks, 1 the opening was seen, 2 claims the daily gift, 4 its window opens. */
  req_12570: { request: (type = int) => ({ type }), answer: is<XingHongState>(), once: true, asks: { type: 0 } },
  /** The event of the gods: `type` 0 asks, 1 the opening was seen, 2 claims the daily gift, 4 it opens. */
  req_12770: { request: (type = int) => ({ type }), answer: is<LingJianState>(), once: true, asks: { type: 0 } },
  /** Summons a boss of the crimson abyss with a ticket, 1 normal, 2 gold; its state follows as 12570. */
  req_12571: { request: (type = int, nandu = int) => ({ type, nandu }), answer: is<object>() },
  /** Summons a boss of the gods' event with a ticket, 1 normal, 2 gold; its state follows as 12770. */
  req_12771: { request: (type = int, nandu = int) => ({ type, nandu }), answer: is<object>() },
  /** Draws the affixes of the crimson abyss's boss anew; its state follows as 12570. */
  req_12572: { answer: is<object>() },
  /** Draws the affixes of the gods' boss anew; its state follows as 12770. */
  req_12772: { answer: is<object>() },
  /** Begins the fight against the boss of the crimson abyss. */
  req_12573: { answer: is<undefined>() },
  /** Begins the fight against the boss of the gods' event. */
  req_12773: { answer: is<undefined>() },
  /** Asks how the fight in the crimson abyss stands; `type` is above 0 once it is over. */
  req_12574: { answer: is<FightStatus>() },
  /** Asks how the fight in the gods' event stands; `type` is above 0 once it is over. */
  req_12774: { answer: is<FightStatus>() },
  /** Asks for the result of the last fight in the crimson abyss. */
  req_12575: { answer: is<SummonResult>() },
  /** Asks for the result of the last fight in the gods' event, with the treasure that it gave. */
  req_12775: { answer: is<SummonResult & { baoqi: number }>() },
  /** What a day of the crimson abyss has brought; comes once after it, when the window opens. */
  12576: { answer: is<SummonDay>() },
  /** What a day of the gods' event has brought; comes once after it, when the window opens. */
  12776: { answer: is<SummonDay>() },
  /** The gods' treasures: `type` 0 asks, 1 wears, 2 appraises, 3 recycles, 4 marks as seen, 5 takes off. */
  req_12777: {
    request: (type = int, ids = idList) => ({ type, ids }),
    answer: is<{ type: number; list: Record<number, Treasure>; baoqi_id: number }>(),
    once: true,
    asks: { type: 0 },
  },
  /** Asks for the goods of the crimson abyss's shop. */
  req_12590: { answer: is<Stock>() },
  /** Asks for the goods of the shop of the gods' event. */
  req_12790: { answer: is<Stock>() },
  /** Exchanges `num` times a good of the crimson abyss's shop; its state follows as 12590. */
  req_12591: {
    request: (type = int, id = int, num = int) => ({ type, id, num }),
    answer: is<unknown>(),
    once: 12590,
  },
  /** Exchanges `num` times a good of the shop of the gods' event; its state follows as 12790. */
  req_12791: {
    request: (type = int, id = int, num = int) => ({ type, id, num }),
    answer: is<unknown>(),
    once: 12790,
  },
  /** Reports that the window of the crimson abyss has opened. */
  req_12592: { request: (type = int) => ({ type }), answer: is<object>(), asks: false },
  /** Reports that the window of the gods' event has opened. */
  req_12792: { request: (type = int) => ({ type }), answer: is<object>(), asks: false },
  /** Asks for the ranking of the crimson abyss. */
  req_12601: { answer: is<RankBoard>() },
  /** Asks for the ranking of the gods' event. */
  req_12751: { answer: is<RankBoard>() },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof summonMessages> {}
  interface PartySenders extends Senders<typeof summonMessages> {}
}
