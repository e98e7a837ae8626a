import { requestTable } from '@/core/services/requests';

/** An activity that the server switches; times in seconds, -1 for none. */
export interface ServerActivity {
  /** 1: switched on. */
  status: number;
  start: number;
  end: number;
}

/** 0 goes on, 1 can be claimed, 2 is claimed. */
interface Claim {
  id: number;
  status: number;
}
/** By row, 1 for what is claimed. */
type Claimed = Record<number, number>;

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
type Goods = { id: number; num: number; open: number };
type Exchange = { type: number; id: number; num: number };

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

declare module '@/core/net/messages' {
  interface Messages {
    /** The activities by number. */
    2037: { answer: { list: Record<number, ServerActivity> } };
    /** The bounties: what the player and what all players have beaten. */
    12530: { answer: { single_num: number; muti_num: number; list: Claimed } };
    12531: { request: { id: number }; answer: object };
    /** `type` 1 marks the page as visited. */
    12532: { request: { type: number }; answer: { open: number } };
    /** The sign-in: 0 asks, -1 marks the page as opened, a row claims it. */
    12550: { request: { id: number }; answer: { day: number; click: number; list: Claimed } };
    /** Daily packs and what is left of them: `type` 0 asks, 1 takes a free one. */
    12565: { request: { type: number; id: number }; answer: { list: Record<number, { count: number }> } };
    /** What a pack that is paid for shall hold. */
    12566: { request: { id: number; list: readonly number[] } };
    /** Recharging on days in a row: `type` 0 asks, 1 claims. */
    12567: { request: { type: number; id: number }; answer: { day: number; list: Claimed } };
    /** Players who have come back. */
    12710: {
      answer: {
        huiliu: number;
        list: Record<number, Claim & { jindu: number }>;
        friends: Record<number, { name: string; huiliu: number; level: number }>;
        huiliu_num_pf: number;
      };
    };
    12711: { request: { id: number } };
    /** Looks a code up, and confirms it. */
    12713: { request: { code: number }; answer: { name: string; level: number; uid: number; huiliu: number } };
    12715: { request: { code: string }; answer: object };
    /** The wish pool. */
    13020: {
      answer: {
        count: number;
        /** Times won, by the chosen prizes. */
        type_1_pick: Record<number, number>;
        type_2_pick: Record<number, number>;
        pick2Arr: readonly { id: number; value: number }[];
        reward: Claimed;
        biggest: number;
      };
    };
    13021: { request: { type: number; list: Readonly<Record<number, number>> } };
    13022: { request: { num: number }; answer: { list: readonly number[] } };
    13023: { request: { id: number }; answer: object };
    13032: { answer: { list: readonly Goods[]; ydhd_gp_1: number; ydhd_gp_2: number } };
    13033: { request: Exchange };
    13034: { request: { type: number }; answer: ChargeLadder };
    13035: { request: { id: number }; answer: object };
    13036: { answer: Packs };
    13037: { request: { id: number }; answer: object };
    /** The event return: its tasks, and 1 for each pass that is bought. */
    13050: {
      request: { type: number };
      answer: { renwu: Record<number, { jindu: number; statu: number }>; pay: Record<number, number> };
    };
    13051: { request: { id: number }; answer: object };
    // The spring festival.
    /** The piggy bank: `type` 0 asks, 1 claims a day's part, 2 the free gift. */
    13100: {
      request: { type: number };
      /** `ht_cjhd_tzhk_ingot` is what was invested, in yuan, from `tzhk_time` (seconds) on. */
      answer: { free: number; day: number; times: number; ht_cjhd_tzhk_ingot: number; tzhk_time: number };
    };
    13101: { answer: DrawBoard };
    /** Draws once (1) or ten times (2). */
    13102: { request: { type: number }; answer: readonly Prize[] };
    13103: { request: { id: number } };
    13105: { answer: { list: readonly Goods[]; cjhd_gp_1: number } };
    13106: { request: Exchange; answer: object };
    13107: { request: { type: number }; answer: ChargeLadder };
    13108: { request: { id: number }; answer: object };
    13109: { answer: Packs };
    13110: { request: { id: number } };
    /** The sign-in: 0 asks, a day claims it. */
    13111: { request: { id: number }; answer: { day: number; list: Claimed } };
    /** The fund. */
    13112: { answer: { open: number; list: Record<number, TrackPass> } };
    13113: { request: { id: number } };
    13114: { answer: object };
    /** The anniversary: `ht_round` is the round, `big` the grand prizes taken. */
    13221: { answer: DrawBoard & { ht_round: number; big: number } };
    13222: { request: { type: number }; answer: readonly Prize[] };
    13223: { request: { id: number } };
    13224: { answer: { list: readonly { id: number; open: number; cishu: number }[]; bxshop_times: number } };
    /** Exchanges the good at that place of the list, from 0 on. */
    13225: { request: { id: number } };
    13226: { answer: undefined };
  }
}

export const backendRequests = requestTable({
  req2037: [2037],
  req12361: [12361],
  req12362: [12362, 'id', 'level'],
  req12530: [12530],
  req12531: [12531, 'id'],
  req12532: [12532, 'type'],
  req12550: [12550, 'id'],
  req12565: [12565, 'type', 'id'],
  req12566: [12566, 'id', 'list'],
  req12567: [12567, 'type', 'id'],
  req12710: [12710],
  req12711: [12711, 'id'],
  req12713: [12713, 'code'],
  req12715: [12715, 'code'],
  req13020: [13020],
  req13021: [13021, 'type', 'list'],
  req13022: [13022, 'num'],
  req13023: [13023, 'id'],
  req13032: [13032],
  req13033: [13033, 'type', 'id', 'num'],
  req13034: [13034, 'type'],
  req13035: [13035, 'id'],
  req13036: [13036],
  req13037: [13037, 'id'],
  req13050: [13050, 'type'],
  req13051: [13051, 'id'],
  req13100: [13100, 'type'],
  req13101: [13101],
  req13102: [13102, 'type'],
  req13103: [13103, 'id'],
  req13105: [13105],
  req13106: [13106, 'type', 'id', 'num'],
  req13107: [13107, 'type'],
  req13108: [13108, 'id'],
  req13109: [13109],
  req13110: [13110, 'id'],
  req13111: [13111, 'id'],
  req13112: [13112],
  req13113: [13113, 'id'],
  req13221: [13221],
  req13222: [13222, 'type'],
  req13223: [13223, 'id'],
  req13224: [13224],
  req13225: [13225, 'id'],
  req13226: [13226],
});
