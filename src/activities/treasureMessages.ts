import { int } from '@/core/net/kinds';
import { type Declared, is, messages } from '@/core/net/messages';
import type { RankBoard } from '@/core/player/rankBoards';

/** An entry of a day's board. Which fields it has depends on the day. */
export interface BoardEntry {
  name: string;
  level?: number;
  equip_level?: number;
  zhengzhan?: number;
  llzt_fb_succ?: number;
  /** In hundredths of a percent. */
  violent_per?: number;
  sznum?: number;
  fight?: number;
}

/** Values by position; the server may send them as a list or by number. */
export type Counts = Readonly<Record<number, number>>;

export interface QuizState {
  next: number;
  time: number;
  index: number;
  correct: number;
}

/** `pay` is what was recharged so far, `status` 1 for what was taken. */
export interface RechargeState {
  pay: number;
  status: Counts;
}

/** `db_score` are the points; the other members, one for each reward, are 1 once it is taken. */
export type PointsState = { db_score: number; [reward: string]: number };

export const treasureMessages = messages({
  /** Claims the reward of a main quest; without an id, asks for the current one. */
  getTaskReward: {
    id: 1801,
    request: (task_id = int) => ({ task_id }),
    answer: is<{ task_id: number; task_value: number }>(),
    kept: 'taskInfo',
    once: true,
    asks: { task_id: 0 },
  },
  /** The side quests by slot, 0 for an empty one; `dujie_jieshu` is the stage that the player has reached. */
  1811: {
    answer: is<{ list: Record<number, { task_id: number; task_value: number }>; dujie_jieshu: number }>(),
    kept: 'zhiXianTask',
  },
  /** The carnival's feast: `id` 0 asks, a row buys. `time` is above 0 while it sells. */
  req2018: {
    request: (id = int) => ({ id }),
    answer: is<{ cishu_list: Counts; time: number }>(),
    kept: 'jieriExchangeInfo',
    once: true,
    asks: { id: 0 },
  },
  /** The carnival's gifts for recharging: `id` 0 asks, a row claims. */
  req2019: {
    request: (id = int) => ({ id }),
    answer: is<RechargeState>(),
    kept: 'jieriGiftInfo',
    once: true,
    asks: { id: 0 },
  },
  /** The quiz of the gold list: `type` 0 asks, -1 begins one, 1 to 4 answer the question `next`. */
  reqJinbangAnswer: {
    id: 2031,
    request: (type = int) => ({ type }),
    answer: is<QuizState>(),
    kept: 'jinbangdtInfo',
    once: true,
    asks: { type: 0 },
  },
  /** The sign-in of the gold list: `type` 0 asks, 1 signs. `is_check` is 0 while today is due. */
  reqJinbangInfo: {
    id: 2032,
    request: (type = int) => ({ type }),
    answer: is<{ login_day: number; event_days: number; status: Counts; is_check: number }>(),
    kept: 'jinbangLoginInfo',
    once: true,
    asks: { type: 0 },
  },
  /** The packs of the gold list: `id` 0 asks how many of each are left, a row buys one. */
  reqJinbangGift: {
    id: 2033,
    request: (id = int) => ({ id }),
    answer: is<{ list: Counts }>(),
    kept: 'jinbangYBGift',
    once: true,
    asks: { id: 0 },
  },
  /** The exchange of the gold list: `id` 0 asks how many are left (-1 without a limit), a row exchanges. */
  reqJinbangExchange: {
    id: 2035,
    request: (id = int) => ({ id }),
    answer: is<{ cishu_list: Counts }>(),
    kept: 'jinbangExchange',
    once: true,
    asks: { id: 0 },
  },
  /** The gold list's rewards for recharging: `id` 0 asks, a row claims. */
  reqJinbangCzGift: {
    id: 2036,
    request: (id = int) => ({ id }),
    answer: is<RechargeState>(),
    kept: 'jinbangCzGift',
    once: true,
    asks: { id: 0 },
  },
  /** Asks for the best players of a day's contest in the opening week, from the first place on. */
  send2707: {
    id: 2707,
    request: (type = int) => ({ type }),
    answer: is<{ type: number; list: Readonly<Record<number, BoardEntry>> }>(),
  },
  /** The goals of a contest day by row, 1 to claim and 2 taken: `id` 0 asks, a row claims. */
  req2710: {
    request: (type = int, id = int) => ({ type, id }),
    answer: is<{ list: Readonly<Record<number, number>> }>(),
    once: true,
    asks: { id: 0 },
  },
  /** Asks by recharge product whether its first-purchase bonus is still to be had (0). */
  requestSecondFlag: { id: 2711, answer: is<{ list: Record<number, number> }>() },
  /** Asks for the dates of timed events in server seconds, by keys such as "12_end_1". */
  req3500: { answer: is<Record<string, number>>() },
  /** The day's quest: `zhtai` 1 runs, 2 is done, `num` were done. Members with "ts" tell of the god's quest. */
  3507: {
    answer: is<Record<'id' | 'num' | 'zhtai' | 'value' | 'tsid' | 'tsnum' | 'tszhtai' | 'tsvalue', number>>(),
    kept: 'dailyTaskInfo',
  },
  /** The drop rate of an item is raised; the highest (`type` 2) gets a pop-up. */
  3512: { answer: is<{ itemid: number; type?: number }>(), kept: 'luckyBaoLvTypeInfo' },
  /** The sign-in for each day of the month: `type` 0 asks, 1 signs. `today` is 0 until the player has signed. */
  req3516: {
    request: (type = int) => ({ type }),
    answer: is<{ day: number; today: number }>(),
    kept: 'dailySighInfo',
    once: true,
    asks: { type: 0 },
  },
  /** Asks for the achievements of a category, 0 for all: progress by counter, and 1 by reward taken. */
  reqAchieve: {
    id: 3550,
    request: (type = int) => ({ type }),
    answer: is<{ type: number; jindu: Record<string, number>; list: Record<string, number> }>(),
    notice: is<[category: number]>(),
  },
  /** Claims the reward of an achievement of the category `type`. */
  getAchieveReward: { id: 3551, request: (type = int, id = int) => ({ type, id }), once: 3550 },
  /** Asks for the achievements that were finished last. */
  lastFinish: { id: 3552, answer: is<{ list: number[] }>(), notice: is<[ids: number[]]>() },
  /** Asks for the seconds until the leader contest begins, and until it ends. */
  req3714: { answer: is<{ start: number; end: number }>(), notice: is<[toStart: number, toEnd: number]>() },
  /** Asked for in the first week of a server; nothing reads the answer. */
  req12201: { answer: is<unknown>() },
  /** Asked for in the first week of a server; nothing reads the answer. */
  req12205: { request: (type = int) => ({ type }), answer: is<unknown>() },
  /** The points of the treasure event: `id` 0 asks, a row claims its reward. */
  reqBuyJiFenGift: {
    id: 12218,
    request: (id = int) => ({ id }),
    answer: is<PointsState>(),
    once: true,
    asks: { id: 0 },
  },
  /** Asked for in the first week of a server; nothing reads the answer. */
  req12257: { request: (type = int) => ({ type }), answer: is<unknown>() },
  /** Asked for in the first week of a server; nothing reads the answer. */
  req12258: { request: (type = int) => ({ type }), answer: is<unknown>() },
  /** Asks for the rank board of the abyss. */
  reqRank: { id: 12360, request: (type = int) => ({ type }), answer: is<RankBoard>() },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof treasureMessages> {}
}
