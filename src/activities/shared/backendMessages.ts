import { digits, int, listOf, type Num, recordOf, text } from '@/core/net/kinds';
import { type Declared, is, messages } from '@/core/net/messages';
import type { MilestoneRecord } from '@/core/player/rankBoards';
/** An activity that the server switches; times in seconds, -1 for none. */
export interface ServerActivity {
  /** 1: switched on. */
  status: number;
  start: number;
  end: number;
}

/** 0 goes on, 1 can be claimed, 2 is claimed. */
export interface Claim {
  id: number;
  status: number;
}
/** By row, 1 for what is claimed. */
export type Claimed = Record<number, number>;

/** A reward for recharging; `num` is what is left of the free row. */
export interface ChargeLadder {
  /** 1 all recharges together, 2 day by day. */
  type: number;
  list: Record<number, Claim & { num?: number }>;
  price: number;
  day: number;
}

/** What is left of each pack. */
export type Packs = { list: Record<number, { id: number; num: number }> };

/** Goods of an exchange shop: 0 left is sold out and less is without limit; `open` 1 is unlocked. */
export type Goods = { id: number; num: number; open: number };

/** A box of a draw board: what is left of it (-1 without limit), and the draws that count towards its guarantee. */
export interface DrawBox {
  num: number;
  getnum: number;
}

export interface DrawBoard {
  /** Draws so far. */
  count: number;
  list: readonly DrawBox[];
  /** Rewards for a number of draws. */
  count_list: readonly Claim[];
}

/** `conid` is the box that it came from. */
export interface Prize {
  id: number;
  num: number;
  conid: number;
}

/** A pass with several tracks, which goes up by tasks. */
export interface TrackPass {
  level: number;
  /** In this level, and what the next one takes. */
  exp: number;
  needexp: number;
  /** Progress by kind of task and its row. */
  task: Record<number, Record<number, number>>;
  /** By level and track: 0 for unclaimed. */
  reward: Record<number, Record<number, number>>;
  /** By track: 1 when it is bought. */
  payid: Record<number, number>;
}

export const backendMessages = messages({
  /** The activities by number. */
  req2037: { answer: is<{ list: Record<number, ServerActivity> }>() },
  /** `startTime` in seconds; the records by milestone floor. */
  req12361: { answer: is<{ startTime: Num; ranklist?: Record<number, MilestoneRecord> }>() },
  /** `id` 0 asks; 1 to 3 claims that reward. */
  req12362: {
    request: (id = int, level = digits) => ({ id, level }),
    answer: is<{ level: Num; status?: Record<number, Num> }>(),
  },
  /** The bounties: what the player and what all players have beaten. */
  req12530: { answer: is<{ single_num: number; muti_num: number; list: Claimed }>() },
  /** TODO */
  req12531: { request: (id = int) => ({ id }), answer: is<object>() },
  /** `type` 1 marks the page as visited. */
  req12532: { request: (type = int) => ({ type }), answer: is<{ open: number }>() },
  /** The sign-in: 0 asks, -1 marks the page as opened, a row claims it. */
  req12550: { request: (id = int) => ({ id }), answer: is<{ day: number; click: number; list: Claimed }>() },
  /** Daily packs and what is left of them: `type` 0 asks, 1 takes a free one. */
  req12565: {
    request: (type = int, id = int) => ({ type, id }),
    answer: is<{ list: Record<number, { count: number }> }>(),
  },
  /** What a pack that is paid for shall hold. */
  req12566: { request: (id = int, list = listOf(int)) => ({ id, list }) },
  /** Recharging on days in a row: `type` 0 asks, 1 claims. */
  req12567: { request: (type = int, id = int) => ({ type, id }), answer: is<{ day: number; list: Claimed }>() },
  /** Players who have come back. */
  req12710: {
    answer: is<{
      huiliu: number;
      list: Record<number, Claim & { jindu: number }>;
      friends: Record<number, { name: string; huiliu: number; level: number }>;
      huiliu_num_pf: number;
    }>(),
  },
  /** TODO */
  req12711: { request: (id = int) => ({ id }) },
  /** Looks a code up, and confirms it. */
  req12713: {
    request: (code = int) => ({ code }),
    answer: is<{ name: string; level: number; uid: number; huiliu: number }>(),
  },
  /** TODO */
  req12715: { request: (code = text) => ({ code }), answer: is<object>() },
  /** The wish pool. */
  req13020: {
    answer: is<{
      count: number;
      /** Times won, by the chosen prizes. */
      type_1_pick: Record<number, number>;
      type_2_pick: Record<number, number>;
      pick2Arr: readonly { id: number; value: number }[];
      reward: Claimed;
      biggest: number;
    }>(),
  },
  /** TODO */
  req13021: { request: (type = int, list = recordOf(int)) => ({ type, list }) },
  /** TODO */
  req13022: { request: (num = int) => ({ num }), answer: is<{ list: readonly number[] }>() },
  /** TODO */
  req13023: { request: (id = int) => ({ id }), answer: is<object>() },
  /** TODO */
  req13032: { answer: is<{ list: readonly Goods[]; ydhd_gp_1: number; ydhd_gp_2: number }>() },
  /** TODO */
  req13033: { request: (type = int, id = int, num = int) => ({ type, id, num }) },
  /** TODO */
  req13034: { request: (type = int) => ({ type }), answer: is<ChargeLadder>() },
  /** TODO */
  req13035: { request: (id = int) => ({ id }), answer: is<object>() },
  /** TODO */
  req13036: { answer: is<Packs>() },
  /** TODO */
  req13037: { request: (id = int) => ({ id }), answer: is<object>() },
  /** The event return: its tasks, and 1 for each pass that is bought. */
  req13050: {
    request: (type = int) => ({ type }),
    answer: is<{ renwu: Record<number, { jindu: number; statu: number }>; pay: Record<number, number> }>(),
  },
  /** TODO */
  req13051: { request: (id = int) => ({ id }), answer: is<object>() },
  /** The anniversary: `ht_round` is the round, `big` the grand prizes taken. */
  req13221: { answer: is<DrawBoard & { ht_round: number; big: number }>() },
  /** TODO */
  req13222: { request: (type = int) => ({ type }), answer: is<readonly Prize[]>() },
  /** TODO */
  req13223: { request: (id = int) => ({ id }) },
  /** TODO */
  req13224: { answer: is<{ list: readonly { id: number; open: number; cishu: number }[]; bxshop_times: number }>() },
  /** Exchanges the good at that place of the list, from 0 on. */
  req13225: { request: (id = int) => ({ id }) },
  /** TODO */
  req13226: {},
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof backendMessages> {}
}
