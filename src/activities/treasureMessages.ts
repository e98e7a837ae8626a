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
  /** Claims a main quest; without an id, asks for the current one. */
  getTaskReward: {
    id: 1801,
    request: (task_id = int) => ({ task_id }),
    answer: is<{ task_id: number; task_value: number }>(),
  },
  /** Side quests by slot, 0 for an empty one; `dujie_jieshu` is the stage that the player has reached. */
  1811: { answer: is<{ list: Record<number, { task_id: number; task_value: number }>; dujie_jieshu: number }>() },
  /** The carnival's feast: `time` is above 0 while it sells. */
  req2018: { request: (id = int) => ({ id }), answer: is<{ cishu_list: Counts; time: number }>() },
  /** TODO */
  req2019: { request: (id = int) => ({ id }), answer: is<RechargeState>() },
  /** The quiz: -1 begins one, 1 to 4 answer. `next` is the question's id, 0 or less without a quiz; `time` is in seconds. */
  reqJinbangAnswer: { id: 2031, request: (type = int) => ({ type }), answer: is<QuizState>() },
  /** The gold list's sign-in: 1 signs. `status` is 1 for each day that was claimed, `is_check` 0 while today is due. */
  reqJinbangInfo: {
    id: 2032,
    request: (type = int) => ({ type }),
    answer: is<{ login_day: number; event_days: number; status: Counts; is_check: number }>(),
  },
  /** Packs of the gold list by row: how many are left. */
  reqJinbangGift: { id: 2033, request: (id = int) => ({ id }), answer: is<{ list: Counts }>() },
  /** Its exchange by row: how many are left, -1 without a limit. */
  reqJinbangExchange: { id: 2035, request: (id = int) => ({ id }), answer: is<{ cishu_list: Counts }>() },
  /** Its rewards for recharging. */
  reqJinbangCzGift: { id: 2036, request: (id = int) => ({ id }), answer: is<RechargeState>() },
  /** The best players of a day's contest, from the first place on. */
  send2707: {
    id: 2707,
    request: (type = int) => ({ type }),
    answer: is<{ type: number; list: Readonly<Record<number, BoardEntry>> }>(),
  },
  /** The day's goals by row: 1 can be claimed, 2 is taken. An id of 0 asks. */
  req2710: {
    request: (type = int, id = int) => ({ type, id }),
    answer: is<{ list: Readonly<Record<number, number>> }>(),
  },
  /** By recharge product: 0 while its first-purchase bonus is still to be had. */
  requestSecondFlag: { id: 2711, answer: is<{ list: Record<number, number> }>() },
  /** Dates of timed events in server seconds, by keys such as "12_end_1". */
  req3500: { answer: is<Record<string, number>>() },
  /** The day's quest: `zhtai` 1 runs, 2 is done; `num` were done today. The members with "ts" tell the same of the god's quest. */
  3507: { answer: is<Record<'id' | 'num' | 'zhtai' | 'value' | 'tsid' | 'tsnum' | 'tszhtai' | 'tsvalue', number>>() },
  /** A raised drop rate of an item; `type` 2 is the highest. */
  3512: { answer: is<{ itemid: number; type?: number }>() },
  /** The daily sign-in: `type` 0 asks, 1 signs. `today` is 0 until the player has signed. */
  req3516: { request: (type = int) => ({ type }), answer: is<{ day: number; today: number }>() },
  /** Achievements of a category, 0 for all: progress by counter key, and by id 1 when the reward is taken. */
  reqAchieve: {
    id: 3550,
    request: (type = int) => ({ type }),
    answer: is<{ type: number; jindu: Record<string, number>; list: Record<string, number> }>(),
    notice: is<[category: number]>(),
  },
  /** TODO */
  getAchieveReward: { id: 3551, request: (type = int, id = int) => ({ type, id }) },
  /** The achievements that were finished last. */
  lastFinish: { id: 3552, answer: is<{ list: number[] }>(), notice: is<[ids: number[]]>() },
  /** Seconds until the leader contest begins, and until it ends. */
  req3714: { answer: is<{ start: number; end: number }>(), notice: is<[toStart: number, toEnd: number]>() },
  /** TODO */
  req12201: { answer: is<unknown>() },
  /** TODO */
  req12205: { request: (type = int) => ({ type }), answer: is<unknown>() },
  /** The points of the treasure event, and for each reward 1 when it was taken. */
  reqBuyJiFenGift: {
    id: 12218,
    request: (id = int) => ({ id }),
    answer: is<PointsState>(),
  },
  /** TODO */
  req12257: { request: (type = int) => ({ type }), answer: is<unknown>() },
  /** TODO */
  req12258: { request: (type = int) => ({ type }), answer: is<unknown>() },
  /** The rank board of the abyss. */
  reqRank: { id: 12360, request: (type = int) => ({ type }), answer: is<RankBoard>() },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof treasureMessages> {}
}
