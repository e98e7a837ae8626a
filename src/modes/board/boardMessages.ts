import { int, recordOf } from '@/core/net/kinds';
import { type Declared, is, partyMessages, type Senders } from '@/core/net/messages';
import type { EventRankBoard } from '../shared/rank/rankRecords';

/** Characters by place, from 1 on; the first is the main character. */
type BoardParty = Record<number, number>;
interface Amount {
  id: number;
  num: number;
}
interface Progress {
  id: number;
  num: number;
}
/** A blessing and its suit, 0 for none. */
interface Blessing {
  id: number;
  tz: number;
}

/** A node of a board map, which its index names. */
export interface BoardNode {
  /** The kind of node. */
  id: number;
  /** 1: a fight with doubled rewards. */
  type: number;
  /** Gift of a gift node. */
  gift: number;
  /** 1: the gift's amount is shown. */
  road: number;
}

// Health is in ten-thousandths.

export const boardMessages = partyMessages({
  /** Asks for the dice board: points in all and this week, difficulties, the one in play, the last party. */
  req12900: {
    answer: is<{
      jifen: number;
      jifen_week: number;
      /** `status` 0 is locked; `shoutong` 1 has been cleared. */
      nandu_list: readonly { id: number; status: number; shoutong: number }[];
      now: number;
      task_list: readonly Progress[];
      zuzhou: number;
      role_list: BoardParty;
    }>(),
  },
  /** Starts a run on the board, or goes on with it; `msg` 1 says that it is set up. */
  req12901: {
    request: (nandu = int, role_list = recordOf(int)) => ({ nandu, role_list }),
    answer: is<{ msg: number }>(),
    once: true,
  },
  /** Asks for the map of the run: its nodes, where the piece stands, and the party's health. */
  req12902: {
    answer: is<{
      /** Board map. */
      id: number;
      grid_list: Record<number, BoardNode>;
      /** Row of the node that the piece stands on. */
      position: number;
      hp_per: number;
      maxhp_per: number;
      boss_citiao: readonly number[];
      zuzhou: number;
      role_list: BoardParty;
      fengyin: number;
    }>(),
  },
  /** Rolls the normal die (`type` 1), or moves `step` nodes with the advanced one (2); `cha` 1 turns off. */
  req12903: {
    request: (type = int, step = int) => ({ type, step }),
    answer: is<{ step: number; step_ex: number; cha: number }>(),
    once: true,
  },
  /** Settles what waits on the node where the piece stands; `msg` 1 says that it is done. */
  req12904: { answer: is<{ msg: number }>() },
  /** Asks for the blessings that are carried (`type` 0) or on offer (1). */
  req12905: {
    request: (type = int) => ({ type }),
    answer: is<{ type: number; buff_list: readonly Blessing[] }>(),
    notice: is<[type: number]>(),
  },
  /** Renews the offered blessings (`type` 1), takes one (2), drops one (3) or declines (4) for `daibi`. */
  req12906: {
    request: (type = int, id = int) => ({ type, id }),
    answer: is<{ msg: number; daibi: number }>(),
    once: true,
  },
  /** Asks for the shop on the way; `type` 1 renews its goods. */
  req12907: {
    request: (type = int) => ({ type }),
    answer: is<{ goos_list: readonly { id: number; buynum: number }[] }>(),
    once: true,
    asks: { type: 0 },
  },
  /** Buys `num` times what lies at a place of the shop on the way, from 0 on. */
  req12908: { request: (index = int, num = int) => ({ index, num }), answer: is<object>(), once: true },
  /** Asks for the bag of the run. */
  req12909: { answer: is<{ list: readonly Amount[] }>() },
  /** Opens the gift of the node; answers with what was in it. */
  req12910: { answer: is<{ gift_list: readonly Amount[] }>(), once: true },
  /** The fight on the node: `type` 0 asks, 1 starts it, 2 flees. In the answer it is the kind of the fight. */
  req12911: {
    request: (type = int) => ({ type }),
    answer: is<{
      role_list?: BoardParty;
      hp_per: number;
      maxhp_per: number;
      type: number;
      is_up: number;
      /** The fight's task. */
      task: number;
      buff_list: readonly number[];
    }>(),
    once: [12911, 12904],
    asks: { type: 0 },
  },
  /** Asks how the fight's task stands: `status` 0 runs, 1 failed, 2 achieved; `time` in milliseconds. */
  req12912: { answer: is<{ taskid: number; taskvalue: number; type: number; time: number; status: number }>() },
  /** The result of a fight on the board. */
  12913: {
    answer: is<{
      /** 1 lost, 2 won. */
      status: number;
      type: number;
      nandu: number;
      bossid: number;
      /** Row of the rating. */
      pingjia: number;
      /** Milliseconds. */
      time: number;
      jiangli: readonly Amount[];
      /** The finds from before the fight, by their ids. Without it the rewards are all that was found. */
      equip_set?: Readonly<Record<string, unknown>>;
    }>(),
  },
  /** The end of the run: `type` 0 settles it, 1 gives its rewards up, 2 takes them. */
  req12914: {
    request: (type = int) => ({ type }),
    answer: is<{
      jifen: number;
      is_new: number;
      jiangli: Record<number, number>;
      tz_jiangli: Record<number, number>;
    }>(),
  },
  /** Asks for the ranking of the event (`type` 0) or of the week (1). */
  req_12915: { request: (type = int) => ({ type }), answer: is<EventRankBoard>() },
  /** Asks for the event's shop: `num` is what is left, -1 without a limit; `open` 1 is unlocked. */
  req12920: { answer: is<{ list: readonly { id: number; num: number; open: number }[] }>() },
  /** Exchanges `num` times a good of the event's shop; its state follows as 12920. */
  req12921: { request: (type = int, id = int, num = int) => ({ type, id, num }), once: 12920 },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof boardMessages> {}
  interface PartySenders extends Senders<typeof boardMessages> {}
}
