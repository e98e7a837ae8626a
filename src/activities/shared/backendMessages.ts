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
  /** Asks which activities the server has switched on, by number; also comes when that changes. */
  req2037: { answer: is<{ list: Record<number, ServerActivity> }>() },
  /** Asks when the season of the abyss began, and who was the first to clear each milestone floor. */
  req12361: { answer: is<{ startTime: Num; ranklist?: Record<number, MilestoneRecord> }>() },
  /** The rewards for a milestone floor of the abyss: `id` 0 asks for those of `level`, 1 to 3 claims one. */
  req12362: {
    request: (id = int, level = digits) => ({ id, level }),
    answer: is<{ level: Num; status?: Record<number, Num> }>(),
    once: true,
    asks: { id: 0 },
  },
  /** Asks for the bounties: what the player and what all players have beaten, and 1 by reward taken. */
  req12530: { answer: is<{ single_num: number; muti_num: number; list: Claimed }>() },
  /** Claims the reward of a bounty; 12530 is then asked for again. */
  req12531: { request: (id = int) => ({ id }), answer: is<object>(), once: true },
  /** Whether the player has opened the page of bounties: `type` 0 asks, 1 reports it. */
  req12532: {
    request: (type = int) => ({ type }),
    answer: is<{ open: number }>(),
    lasting: { type: 1 },
    asks: { type: 0 },
  },
  /** The fourteen login days of the activity window: `id` 0 asks, -1 marks the page as opened, a row claims. */
  req12550: {
    request: (id = int) => ({ id }),
    answer: is<{ day: number; click: number; list: Claimed }>(),
    once: true,
    lasting: { id: -1 },
    asks: { id: 0 },
  },
  /** The daily packs: `type` 0 asks how many of each are left, 1 takes the free one. */
  req12565: {
    request: (type = int, id = int) => ({ type, id }),
    answer: is<{ list: Record<number, { count: number }> }>(),
    once: true,
    asks: { type: 0 },
  },
  /** Chooses what a daily pack holds, before it is paid for; 12565 is then asked for. */
  req12566: { request: (id = int, list = listOf(int)) => ({ id, list }), answeredBy: 12565, lasting: true },
  /** Rewards for recharging on days in a row: `type` 0 asks, 1 claims. */
  req12567: {
    request: (type = int, id = int) => ({ type, id }),
    answer: is<{ day: number; list: Claimed }>(),
    once: true,
    asks: { type: 0 },
  },
  /** Asks for the tasks and friends of a returning player; also comes when one makes progress. */
  req12710: {
    answer: is<{
      huiliu: number;
      list: Record<number, Claim & { jindu: number }>;
      friends: Record<number, { name: string; huiliu: number; level: number }>;
      huiliu_num_pf: number;
    }>(),
  },
  /** Claims a reward of the event for returning players. */
  req12711: { request: (id = int) => ({ id }), once: 12710 },
  /** Looks up the player with that code, whom a returning player wants to invite. */
  req12713: {
    request: (code = int) => ({ code }),
    answer: is<{ name: string; level: number; uid: number; huiliu: number }>(),
    once: true,
  },
  /** Invites the player with that code into the returning player's team. */
  req12715: { request: (code = text) => ({ code }), answer: is<object>() },
  /** Asks for the wish pool: wishes made, chosen prizes, rewards; also comes when its tokens change. */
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
  /** Chooses the prizes of the wish pool that `type` names, by their rows. */
  req13021: { request: (type = int, list = recordOf(int)) => ({ type, list }), lasting: true },
  /** Makes that many wishes; answers with the rows of the prizes. */
  req13022: { request: (num = int) => ({ num }), answer: is<{ list: readonly number[] }>(), once: true },
  /** Claims the reward for a number of wishes. */
  req13023: { request: (id = int) => ({ id }), answer: is<object>(), once: 13020 },
  /** Asks for the goods of the new-year shop, and how much of its currencies the player has earned. */
  req13032: { answer: is<{ list: readonly Goods[]; ydhd_gp_1: number; ydhd_gp_2: number }>() },
  /** Exchanges goods of the new-year shop; the new state follows as 13032. */
  req13033: { request: (type = int, id = int, num = int) => ({ type, id, num }), once: 13032 },
  /** Asks for the recharge rewards of the new-year box: for all recharges (`type` 1), day by day (2). */
  req13034: { request: (type = int) => ({ type }), answer: is<ChargeLadder>() },
  /** Claims a recharge reward of the new-year box. */
  req13035: { request: (id = int) => ({ id }), answer: is<object>(), once: 13034 },
  /** Asks how many of each pack of the new-year box are left. */
  req13036: { answer: is<Packs>() },
  /** Takes a pack of the new-year box for stones or for free. */
  req13037: { request: (id = int) => ({ id }), answer: is<object>(), once: 13036 },
  /** Asks for the event that has returned: its tasks, and 1 for each pass that is bought. */
  req13050: {
    request: (type = int) => ({ type }),
    answer: is<{ renwu: Record<number, { jindu: number; statu: number }>; pay: Record<number, number> }>(),
  },
  /** Claims the reward of a task of the event that has returned. */
  req13051: { request: (id = int) => ({ id }), answer: is<object>(), once: 13050 },
  /** Asks for the draw board of the anniversary: `ht_round` is the round, `big` the grand prizes taken. */
  req13221: { answer: is<DrawBoard & { ht_round: number; big: number }>() },
  /** Draws from the anniversary's board: once (`type` 1) or ten times (2). Answers with the prizes. */
  req13222: { request: (type = int) => ({ type }), answer: is<readonly Prize[]>(), once: true },
  /** Claims the reward for a number of draws of the anniversary. */
  req13223: { request: (id = int) => ({ id }), once: 13221 },
  /** Asks for the goods of the anniversary's shop, and how often they were renewed. */
  req13224: { answer: is<{ list: readonly { id: number; open: number; cishu: number }[]; bxshop_times: number }>() },
  /** Exchanges the good at that place of the anniversary's list, from 0 on. */
  req13225: { request: (id = int) => ({ id }), once: 13224 },
  /** Renews the goods of the anniversary's shop for a price; they follow as 13224. */
  req13226: { once: 13224 },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof backendMessages> {}
}
