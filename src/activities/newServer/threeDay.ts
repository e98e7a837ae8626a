/*
 * Describes what differs between the contests of the seven days, and works out the calendar of the
 * week. The windows look up the entry of a day in CONTESTS and call its functions while they draw,
 * so texts and the player's own values are read at that moment. The dates and the count of passed
 * days derive from the start time in GameService.treasure, which counts as 0 until it is known.
 */
import { toParts } from '@/config/archive/cells';
import { GConst } from '@/core/const/GConst';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { ActivityTimes } from '@/core/time/ActivityTimes';
import { addDays, daysBetween } from '@/core/time/days';
import type { BoardEntry } from '../treasureMessages';

/** The contests of a server's first week. */

interface Contest {
  caption: () => string;
  /**
   * Formats a player's result for the board. The implementations default a missing field to 0.
   */
  value: (entry: BoardEntry) => string | number;
  goal: (no: string, target: string) => string;
  /**
   * Judges the player's own current value on the client. It serves the mark on a goal, not the
   * right to claim it, which follows the server's state.
   */
  reaches: (target: string) => boolean;
  explanation: () => string;
}

/**
 * Missing ranking data, a missing field and text that isn't a number all become 0, so a goal above
 * 0 counts as not reached.
 */
const own = (name: string): number =>
  Number((GameService.myDetail.rankMyInfo as Record<string, unknown> | null)?.[name]) || 0;
/**
 * Takes the field when the table is built and the target when a goal is drawn. The field names are
 * no guide to the measure: day 3 reads rank_fuwen for its stages.
 */
const atLeast = (name: string) => (target: string) => own(name) >= Number(target);

/** By day, from 1. */
export const CONTESTS: Readonly<Record<number, Contest>> = {
  1: {
    caption: () => gettext('玩家等级'),
    value: ({ level = 0 }) => gettext('{0}级', [level]),
    // The target can have a second part, which this text leaves out although reaches checks it.
    goal: (no, target) => gettext('目标{0}：等级达到{1}级', [no, toParts(target)[0] ?? '']),
    reaches: (target) => {
      // Both parts have to be met: the parts 100 and 2 ask for level 100 and a zslevel of 2. A
      // target with one part asks for 0 as the second, which leaves the level to decide.
      const [level = 0, rebirth = 0] = toParts(target).map(Number);
      const { myDetail } = GameService.myDetail;
      return Number(myDetail.level) >= level && Number(myDetail.zslevel) >= rebirth;
    },
    explanation: () =>
      gettext(
        '活动结束后人物等级最高的前十名玩家将获得排名奖励,排名奖励通过邮件发放！活动还设置有全民奖励，所有达到目标的玩家均可领取奖励。',
      ),
  },
  2: {
    caption: () => gettext('装备总阶数'),
    value: ({ equip_level = 0 }) => equip_level,
    goal: (no, target) => gettext('目标{0}：装备总阶数达到{1}', [no, target]),
    reaches: atLeast('sumjieshu'),
    explanation: () =>
      gettext(
        '活动结束后装备累积阶数最高的前十名玩家将获得排名奖励,排名奖励通过邮件发放！活动还设置有全民奖励，所有达到目标的玩家均可领取奖励。',
      ),
  },
  3: {
    caption: () => gettext('征战关卡'),
    value: ({ zhengzhan = 0 }) => zhengzhan,
    goal: (no, target) => gettext('目标{0}：征战关卡达到{1}', [no, target]),
    reaches: atLeast('rank_fuwen'),
    explanation: () =>
      gettext(
        '活动结束后征战关卡最高的前十名玩家将获得排名奖励,排名奖励通过邮件发放！活动还设置有全民奖励，所有达到目标的玩家均可领取奖励。',
      ),
  },
  4: {
    caption: () => gettext('历练等级'),
    value: ({ llzt_fb_succ = 0 }) => llzt_fb_succ,
    goal: (no, target) => gettext('目标{0}：历练等级达到{1}', [no, target]),
    reaches: atLeast('wing_zhanli'),
    explanation: () =>
      gettext(
        '活动结束后历练等级最高的前十名玩家将获得排名奖励,排名奖励通过邮件发放！活动还设置有全民奖励，所有达到目标的玩家均可领取奖励。',
      ),
  },
  5: {
    caption: () => gettext('暴击最高'),
    // The board carries hundredths of a percent: 1250 is shown as 12.5%.
    value: ({ violent_per = 0 }) => `${violent_per / 100}%`,
    goal: (no, target) => gettext('目标{0}：暴击达到{1}%', [no, target]),
    reaches: atLeast('shenzhu_zhanli'),
    explanation: () =>
      gettext(
        '活动结束后暴击最高的前十名玩家将获得排名奖励,排名奖励通过邮件发放！活动还设置有全民奖励，所有达到目标的玩家均可领取奖励。',
      ),
  },
  6: {
    caption: () => gettext('秘宝数量'),
    value: ({ sznum = 0 }) => sznum,
    goal: (no, target) => gettext('目标{0}：秘宝数量达到{1}', [no, target]),
    reaches: atLeast('wabaofight'),
    explanation: () =>
      gettext(
        '活动结束后秘宝数量最高的前十名玩家将获得排名奖励,排名奖励通过邮件发放！活动还设置有全民奖励，所有达到目标的玩家均可领取奖励。',
      ),
  },
  7: {
    caption: () => gettext('总战力'),
    value: ({ fight = 0 }) => fight,
    goal: (no, target) => gettext('目标{0}：战力达到{1}', [no, target]),
    // Reads the player's details directly, where days 2 to 6 go through rankMyInfo.
    reaches: (target) => Number(GameService.myDetail.myDetail.fight) >= Number(target),
    explanation: () =>
      gettext(
        '活动结束后总战力最高的前十名玩家将获得排名奖励,排名奖励通过邮件发放！活动还设置有全民奖励，所有达到目标的玩家均可领取奖励。',
      ),
  },
};

/**
 * A number without an entry in the table is shown in digits.
 */
export const numeral = (n: number): string => String(GConst.NUM_TO_FONT[n] ?? n);

const start = (): number => GameService.treasure.threedayTimeInfo?.start_time ?? 0;

/** Whole days since the server opened; -1 before. */
export function passedDays(): number {
  const now = GameService.getServerTime();
  // A start of 0 means that the time isn't known yet and gives -1 as well. So does the very moment
  // of the start, because the comparison is strict.
  return start() && now > start() ? daysBetween(start(), now) : -1;
}

export const dateText = (ms: number): string => ActivityTimes.getTimeName(ms, 1);
/**
 * Day 1 is the day of the start itself, so day 3 adds two days.
 */
const dateOfDay = (day: number): string => dateText(addDays(start(), day - 1));
export const periodOfDay = (day: number): string => gettext('{0}00:00 - {1}23:59', [dateOfDay(day), dateOfDay(day)]);

/** The overview has wide colons. */
const period = (from: string, to: string): string => gettext('{0}00：00 - {1}23：59', [from, to]);
export const cardPeriod = (day: number): string => period(dateOfDay(day), dateOfDay(day));
/**
 * The last date comes from the server's seven_end and isn't counted from the start.
 */
export const wholeEvent = (): string =>
  period(dateText(start()), dateText(GameService.treasure.threedayTimeInfo?.seven_end ?? 0));
