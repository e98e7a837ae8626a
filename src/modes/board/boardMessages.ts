import { requestTable } from '@/core/services/requests';
import { type Operations, partyRequests } from '@/core/services/shared';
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
declare module '@/core/net/messages' {
  interface Messages {
    /** The mode's state: points in all and this week, difficulties, the one in play, and the party used last. */
    12900: {
      answer: {
        jifen: number;
        jifen_week: number;
        /** `status` 0 is locked; `shoutong` 1 has been cleared. */
        nandu_list: readonly { id: number; status: number; shoutong: number }[];
        now: number;
        task_list: readonly Progress[];
        zuzhou: number;
        role_list: BoardParty;
      };
    };
    /** Starts or goes on with a board; `msg` 1 says that it is set up. */
    12901: { request: { nandu: number; role_list: Readonly<BoardParty> }; answer: { msg: number } };
    12902: {
      answer: {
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
      };
    };
    /** Rolls the normal die (`type` 1), or the advanced one (2) for that many steps. `cha` 1 turns off at forks. */
    12903: { request: { type: number; step: number }; answer: { step: number; step_ex: number; cha: number } };
    /** What waits on the node; `msg` 1 says that it is settled. */
    12904: { answer: { msg: number } };
    /** Blessings: `type` 0 those carried, 1 those on offer. */
    12905: {
      request: { type: number };
      answer: { type: number; buff_list: readonly Blessing[] };
      notice: [type: number];
    };
    /** `type` 1 renews the offer, 2 takes a blessing, 3 drops one, 4 declines. `daibi` is what the refusal paid back. */
    12906: { request: { type: number; id: number }; answer: { msg: number; daibi: number } };
    /** The shop on the way; `type` 1 renews it. */
    12907: { request: { type: number }; answer: { goos_list: readonly { id: number; buynum: number }[] } };
    /** Buys `num` times what lies at a place of that shop, from 0 on. */
    12908: { request: { index: number; num: number }; answer: object };
    /** The bag of the run. */
    12909: { answer: { list: readonly Amount[] } };
    12910: { answer: { gift_list: readonly Amount[] } };
    /** The fight on the node: `type` 0 asks, 1 starts it, 2 flees. In the answer it is the kind of the fight. */
    12911: {
      request: { type: number };
      answer: {
        role_list?: BoardParty;
        hp_per: number;
        maxhp_per: number;
        type: number;
        is_up: number;
        /** The fight's task. */
        task: number;
        buff_list: readonly number[];
      };
    };
    /** How the fight's task stands. `status`: 0 runs, 1 failed, 2 achieved; `time` in milliseconds. */
    12912: { answer: { taskid: number; taskvalue: number; type: number; time: number; status: number } };
    /** The result of a fight. */
    12913: {
      answer: {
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
      };
    };
    /** The end of the run: `type` 0 settles it, 1 gives its rewards up, 2 takes them. */
    12914: {
      request: { type: number };
      answer: { jifen: number; is_new: number; jiangli: Record<number, number>; tz_jiangli: Record<number, number> };
    };
    /** The ranking of the event (`type` 0) or of the week (1). */
    12915: { request: { type: number }; answer: EventRankBoard };
    /** The event's shop: `num` is what is left, 0 is sold out and less is without limit; `open` 1 is unlocked. */
    12920: { answer: { list: readonly { id: number; num: number; open: number }[] } };
    12921: { request: { type: number; id: number; num: number } };
  }
}

const requests = requestTable({
  req12900: [12900],
  req12901: [12901, 'nandu', 'role_list'],
  req12902: [12902],
  req12903: [12903, 'type', 'step'],
  req12904: [12904],
  req12905: [12905, 'type'],
  req12906: [12906, 'type', 'id'],
  req12907: [12907, 'type'],
  req12908: [12908, 'index', 'num'],
  req12909: [12909],
  req12910: [12910],
  req12911: [12911, 'type'],
  req12912: [12912],
  req12914: [12914, 'type'],
  req_12915: [12915, 'type'],
  req12920: [12920],
  req12921: [12921, 'type', 'id', 'num'],
});

partyRequests(requests);
declare module '@/core/services/shared' {
  interface PartyRequests extends Operations<typeof requests> {}
}
