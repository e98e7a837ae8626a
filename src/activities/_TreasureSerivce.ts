import { toNumber, toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DefConst } from '@/core/const/DefConst';
import type { AnswerOf, Opaque } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { type Provided, provide } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { serviceWith } from '@/core/services/requests';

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
export type PointsState = AnswerOf<12218>;

/** Where the service keeps the last answer of each id. */
const RECORDS = {
  1811: 'zhiXianTask',
  2018: 'jieriExchangeInfo',
  2019: 'jieriGiftInfo',
  2031: 'jinbangdtInfo',
  2032: 'jinbangLoginInfo',
  2033: 'jinbangYBGift',
  2035: 'jinbangExchange',
  2036: 'jinbangCzGift',
  3507: 'dailyTaskInfo',
  3512: 'luckyBaoLvTypeInfo',
} as const;

/** Asked for at the start, and read by nobody. */
type Unread = 12201 | 12205 | 12257 | 12258;

declare module '@/core/net/messages' {
  interface Messages extends Record<Unread, Opaque & { request: { type?: number } }> {
    1801: { request: { task_id: number }; answer: { task_id: number; task_value: number } };
    /** Side quests by slot, 0 for an empty one; `dujie_jieshu` is the stage that the player has reached. */
    1811: { answer: { list: Record<number, { task_id: number; task_value: number }>; dujie_jieshu: number } };
    /** The day's quest: `zhtai` 1 runs, 2 is done; `num` were done today. The members with "ts" tell the same of the god's quest. */
    3507: { answer: Record<'id' | 'num' | 'zhtai' | 'value' | 'tsid' | 'tsnum' | 'tszhtai' | 'tsvalue', number> };
    /** By recharge product: 0 while its first-purchase bonus is still to be had. */
    2711: { answer: { list: Record<number, number> } };
    /** Dates of timed events in server seconds, by keys such as "12_end_1". */
    3500: { answer: Record<string, number> };
    /** The daily sign-in: `type` 0 asks, 1 signs. `today` is 0 until the player has signed. */
    3516: { request: { type: number }; answer: { day: number; today: number } };
    /** Achievements of a category, 0 for all: progress by counter key, and by id 1 when the reward is taken. */
    3550: {
      request: { type: number };
      answer: { type: number; jindu: Record<string, number>; list: Record<string, number> };
      notice: [category: number];
    };
    3551: { request: { type: number; id: number } };
    /** The achievements that were finished last. */
    3552: { answer: { list: number[] }; notice: [ids: number[]] };
    /** The quiz: -1 begins one, 1 to 4 answer. `next` is the question's id, 0 or less without a quiz; `time` is in seconds. */
    2031: { request: { type: number }; answer: QuizState };
    /** The gold list's sign-in: 1 signs. `status` is 1 for each day that was claimed, `is_check` 0 while today is due. */
    2032: {
      request: { type: number };
      answer: { login_day: number; event_days: number; status: Counts; is_check: number };
    };
    /** Packs of the gold list by row: how many are left. */
    2033: { request: { id: number }; answer: { list: Counts } };
    /** Its exchange by row: how many are left, -1 without a limit. */
    2035: { request: { id: number }; answer: { cishu_list: Counts } };
    /** Its rewards for recharging. */
    2036: { request: { id: number }; answer: RechargeState };
    /** The carnival's feast: `time` is above 0 while it sells. */
    2018: { request: { id: number }; answer: { cishu_list: Counts; time: number } };
    2019: { request: { id: number }; answer: RechargeState };
    /** A raised drop rate of an item; `type` 2 is the highest. */
    3512: { answer: { itemid: number; type?: number } };
    /** The points of the treasure event, and for each reward 1 when it was taken. */
    12218: { request: { id: number }; answer: { db_score: number; [reward: string]: number }; notice: [PointsState] };
    /** Seconds until the leader contest begins, and until it ends. */
    3714: { answer: { start: number; end: number }; notice: [toStart: number, toEnd: number] };
  }
}

/** The drop rate that has a pop-up of its own. */
const HIGHEST = 2;

/** The flags of a points state in the order of its rewards. */
export const takenFlags = ({ db_score: _, ...flags }: PointsState): number[] => Object.values(flags);

/** Treasure events, achievements and camps. */
export class _TreasureSerivce extends serviceWith({
  /** Claims a main quest; without an id, asks for the current one. */
  getTaskReward: [1801, 'task_id'],
  requestSecondFlag: [2711],
  req3500: [3500],
  req3516: [3516, 'type'],
  reqAchieve: [3550, 'type'],
  getAchieveReward: [3551, 'type', 'id'],
  lastFinish: [3552],
  req3714: [3714],
  send2707: [2707, 'type'],
  req2710: [2710, 'type', 'id'],
  reqBuyJiFenGift: [12218, 'id'],
  reqJinbangAnswer: [2031, 'type'],
  reqJinbangInfo: [2032, 'type'],
  reqJinbangGift: [2033, 'id'],
  reqJinbangExchange: [2035, 'id'],
  reqJinbangCzGift: [2036, 'id'],
  req2018: [2018, 'id'],
  req2019: [2019, 'id'],
  /** The rank board of the abyss. */
  reqRank: [12360, 'type'],
  req12201: [12201],
  req12205: [12205, 'type'],
  req12257: [12257, 'type'],
  req12258: [12258, 'type'],
}) {
  /** Dates of the opening event, in milliseconds of server time. */
  threedayTimeInfo: { start_time: number; end_time: number; seven_end: number } | null = null;
  secondFlagInfo: AnswerOf<2711>['list'] = {};
  activityOpenInfo: AnswerOf<3500> = {};
  dailySighInfo: AnswerOf<3516> | null = null;
  /** The current main quest. */
  taskInfo: AnswerOf<1801> | null = null;
  zhiXianTask: AnswerOf<1811> | null = null;
  dailyTaskInfo: AnswerOf<3507> | null = null;
  /** Achievement progress by counter key. */
  achievePorInfo: Record<string, number> | null = null;
  /** By achievement id: 1 when its reward is taken, 0 when not. */
  achieveRewards: Record<string, number> | null = null;
  /** By achievement category: 1 when it has a reward to claim. */
  achieveCanUp: Record<string, number> | null = null;

  jinbangdtInfo: AnswerOf<2031> | null = null;
  jinbangLoginInfo: AnswerOf<2032> | null = null;
  jinbangYBGift: AnswerOf<2033> | null = null;
  jinbangExchange: AnswerOf<2035> | null = null;
  jinbangCzGift: AnswerOf<2036> | null = null;
  jieriExchangeInfo: AnswerOf<2018> | null = null;
  jieriGiftInfo: AnswerOf<2019> | null = null;
  luckyBaoLvTypeInfo: AnswerOf<3512> | null = null;

  constructor() {
    super();
    this.listenSocketCmdArry(Object.keys(RECORDS).map(Number));
    this.listenSocketCmd(2707, 2710, 12218);
    this.listenSocketCmd(1801, 2711, 3500, 3516, 3550, 3552, 3714, 12201, 12205, 12257, 12258, 12360);
  }

  override parseData(cmd: number, type: number, data: unknown): void {
    if (cmd === 1801) this.taskInfo = data as AnswerOf<1801>;
    if (cmd === 2711) this.secondFlagInfo = (data as AnswerOf<2711>).list ?? {};
    if (cmd === 3500) this.activityOpenInfo = (data as AnswerOf<3500>) ?? {};
    if (cmd === 3516) this.dailySighInfo = data as AnswerOf<3516>;
    if (cmd in RECORDS) this.keepRecord(cmd as keyof typeof RECORDS, data);
    if (cmd === 2707 || cmd === 2710) this.announce(cmd, data as never);
    else if (cmd === 12218) {
      this.judgePoints(data as PointsState);
      this.announce(cmd, data as PointsState);
    } else if (cmd === 3714) {
      const { start, end } = data as AnswerOf<3714>;
      this.announce(cmd, Number(start) || 0, Number(end) || 0);
    } else if (cmd === 3550) this.storeAchievements(data as AnswerOf<3550>);
    else if (cmd === 3552) this.announce(cmd, Object.values((data as AnswerOf<3552>).list ?? []));
    else super.parseData(cmd, type, data);
  }

  /** Whether a main quest is done: a later one is current, or its own count is reached. */
  isCompleteTask(id: number): boolean {
    const current = Number(this.taskInfo?.task_id);
    const task = id >= 1 && current === id && LocalConfig.mTask.getTask(id);
    return current > id || (!!task && Number(this.taskInfo?.task_value) >= task.count);
  }

  /** Works out which categories of achievements have a reward to claim, and sets the red point. */
  isChengjiuCanget(): void {
    const canUp = (this.achieveCanUp ??= {});
    for (const category in canUp) canUp[category] = 0;
    for (const [category, rows] of Object.entries(LocalConfig.mTask.getAllCj())) {
      const isDue = rows?.some(({ id, canshu }) => {
        const [key = '', target] = toParts(canshu);
        return toNumber(this.achievePorInfo?.[key]) >= toNumber(target) && toNumber(this.achieveRewards?.[id]) === 0;
      });
      if (isDue) canUp[category] = 1;
    }
    GameService.myDetail.redP.redPChange(DefConst.RP_ACHIEVE, Number(Object.values(canUp).includes(1)));
  }

  private keepRecord(cmd: keyof typeof RECORDS, data: unknown): void {
    Object.assign(this, { [RECORDS[cmd]]: data });
    const { type } = data as AnswerOf<3512>;
    const loader = moduleLoader();
    if (cmd === 3512 && Number(type) === HIGHEST && !loader.held.isShowing('CJXYBaoLvWindow'))
      loader.showCJXYBaoLvPanel();
  }

  /** The red point of the points treasure. */
  private judgePoints(state: PointsState): void {
    const flags = takenFlags(state);
    const isDue = LocalConfig.mGift
      .getJiFenJiangLiArr()
      .some(({ jf }, i) => Number(flags[i]) !== 1 && Number(state.db_score) >= Number(jf));
    GameService.myDetail.redP.redPChange(DefConst.JFDB_BTN, Number(isDue));
  }

  /** The whole set replaces the records; one category is merged into them. */
  private storeAchievements({ type, jindu, list }: AnswerOf<3550>): void {
    const category = Number(type) || 0;
    if (jindu) this.achievePorInfo = { ...(category ? this.achievePorInfo : null), ...jindu };
    if (list) this.achieveRewards = { ...(category ? this.achieveRewards : null), ...list };
    if (this.achievePorInfo && this.achieveRewards) this.isChengjiuCanget();
    this.announce(3550, category);
  }
}

const classes = provide({ _TreasureSerivce });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
