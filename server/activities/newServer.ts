import type { Counted } from '#content/tables/kit/passes';
import { CONTEST_DAYS, CONTEST_KINDS } from '@/activities/newServer/contestRules';
import type { BoardEntry } from '@/activities/treasureMessages';
import { toParts } from '@/config/archive/cells';
import type { AnswerOf } from '@/core/net/messages';
import { NEWCOMER_DAYS } from '@/core/player/newcomer';
import { clock } from '@/engine/clock';
import { perPlayer } from '../api';
import { goodsRow, WORN } from '../bag/goods';
import { eventOf } from '../calendar';
import { registered } from '../days';
import { sendMail } from '../features/mail/mail';
import { collect, mailRewards } from '../features/mail/rewards';
import { refuse, row } from '../kit';
import { rival } from '../modes/ranks/ranks';
import type { Player } from '../Player';
import { attributeFields } from '../roles/attributes';
import { Claims, giveGift } from '../shop/gifts';
import { rows } from '../tables';
import { dungeonProgress } from '../world/modes/dungeon';

/** What new players are offered, and the contests of a server's first week. */

const seconds = (ms: number): number => Math.round(ms / 1000);

/** Counted deeds in the order of the trial's tasks of a day. */
const DEEDS = ['win', 'kill', 'draw', 'roleLevel'] as const satisfies readonly Counted[];
type TrialDeed = (typeof DEEDS)[number];

/** `ACTIVITYTIME3` of the client, which the server can't load. */
const COLLECTION_DAYS = 14;

const state = perPlayer(({ isMidGame, detail, server }) => ({
  /** A player of long standing has taken the gifts of the days before. */
  signed: new Claims(...Array.from({ length: isMidGame ? Number(detail.day_reg) - 1 : 0 }, (_, i) => i + 1)),
  deeds: (isMidGame
    ? { win: 2, kill: 40, draw: 3, roleLevel: 2 }
    : { win: 0, kill: 0, draw: 0, roleLevel: 0 }) as Record<TrialDeed, number>,
  /** Chests of the dungeon. */
  treasures: isMidGame ? 4 : 0,
  tasks: new Claims(),
  milestones: new Claims(),
  hasBox: false,
  firstCharge: 0,
  contests: new Claims(),
  /** The player's values at the end of each contest. */
  results: {} as Record<number, number>,
  /** The threads were counted at the end of the collection. */
  isCollected: Number(detail.day_reg) > COLLECTION_DAYS,
  isTried: Number(detail.day_reg) > CONTEST_DAYS,
  /** Players who come after the first week get no letters for it. */
  hasMail: eventOf({ server }, 'opening').day > CONTEST_DAYS,
}));

export function signIns(player: Player): AnswerOf<12401> {
  const { signed } = state(player);
  return Object.fromEntries(rows('mXSHD.parse_xshd1').map(({ id }) => [id, Number(signed.has(Number(id)))]));
}

export function claimSignIn(player: Player, id: number): void {
  const { need, gift } = row('mXSHD.parse_xshd1', id);
  state(player).signed.take(player, id, registered(player) >= Number(need), Number(gift));
}

/** Gifts that nobody has taken by then come with a letter. */
export function mailSignIns(player: Player): void {
  if (registered(player) <= NEWCOMER_DAYS) return;
  const claims = rows('mXSHD.parse_xshd1').map(
    ({ id }) =>
      () =>
        claimSignIn(player, Number(id)),
  );
  mailRewards(player, '鸢尾花之礼', collect(claims));
}

const isOnTrial = (player: Player): boolean => registered(player) <= CONTEST_DAYS;

function needTrial(player: Player): void {
  if (!isOnTrial(player)) refuse('活动已经结束了');
}

const isOfTrial = (deed: Counted): deed is TrialDeed => (DEEDS as readonly Counted[]).includes(deed);

/** Whether a task of the trial counts it. */
export function count(player: Player, deed: Counted, times: number): boolean {
  if (!isOfTrial(deed)) return false;
  state(player).deeds[deed] += times;
  return isOnTrial(player);
}

export function countTreasure(player: Player): void {
  state(player).treasures++;
}

const done = (player: Player, task: { rwid?: unknown; need?: unknown }): number =>
  state(player).deeds[DEEDS[Number(task.rwid) - 1]!] ?? 0;
const isComplete = (player: Player, task: { rwid?: unknown; need?: unknown }): boolean =>
  done(player, task) >= Number(toParts(String(task.need))[1]);

export function trial(player: Player): AnswerOf<12402> {
  const { tasks, hasBox } = state(player);
  const all = rows('mXSHD.parse_xshd2');
  const list = all.map((task) => [task.id, { state: Number(tasks.has(Number(task.id))), jindu: done(player, task) }]);
  const isDue = all.every((task) => isComplete(player, task));
  return { ...Object.fromEntries(list), wlmf: hasBox ? 2 : Number(isDue) };
}

export function claimTask(player: Player, id: number): void {
  needTrial(player);
  takeTask(player, id);
}

function takeTask(player: Player, id: number): void {
  const task = row('mXSHD.parse_xshd2', id);
  const isOpen = registered(player) >= Number(task.type) && isComplete(player, task);
  state(player).tasks.take(player, id, isOpen, Number(task.gift));
}

export function claimBox(player: Player): void {
  needTrial(player);
  takeBox(player);
}

function takeBox(player: Player): void {
  if (trial(player).wlmf !== 1) refuse('条件未达成');
  state(player).hasBox = true;
  giveGift(player, GRAND_PRIZE);
}

/** A point for each task that is done. Those of days to come don't count yet. */
const points = (player: Player): number =>
  rows('mXSHD.parse_xshd2').filter((task) => registered(player) >= Number(task.type) && isComplete(player, task))
    .length;

export function milestones(player: Player): AnswerOf<12413> {
  const { milestones: taken } = state(player);
  const list = rows('mXSHD.parse_xshd4').map(({ id }) => [id, Number(taken.has(Number(id)))]);
  return { list: Object.fromEntries(list), num: points(player) };
}

export function claimMilestone(player: Player, id: number): void {
  needTrial(player);
  takeMilestone(player, id);
}

function takeMilestone(player: Player, id: number): void {
  const { number, gift } = row('mXSHD.parse_xshd4', id);
  state(player).milestones.take(player, id, points(player) >= Number(number), Number(gift));
}

/** What was done in the trial and not claimed comes by mail when it is over. */
export function mailTrial(player: Player): void {
  const own = state(player);
  if (own.isTried || isOnTrial(player)) return;
  own.isTried = true;
  const claims = [
    ...rows('mXSHD.parse_xshd2').map(
      ({ id }) =>
        () =>
          takeTask(player, Number(id)),
    ),
    ...rows('mXSHD.parse_xshd4').map(
      ({ id }) =>
        () =>
          takeMilestone(player, Number(id)),
    ),
    () => takeBox(player),
  ];
  mailRewards(player, '无畏骑士的试炼', collect(claims));
}

const FirstCharge = { none: 0, due: 1, claimed: 2 } as const;
const firstChargeGift = (): number => Number(row('mPay.parsePay', 1001).gift);

export const firstChargeEnd = ({ detail }: Player): number =>
  new Date(Number(detail.time_reg)).setHours(24 * NEWCOMER_DAYS, 0, 0, 0);

export const firstCharge = (player: Player): AnswerOf<12409> => ({
  endTime: seconds(firstChargeEnd(player)),
  status: state(player).firstCharge,
});

export function noteCharge(player: Player, yuan: number): boolean {
  if (yuan <= 0 || state(player).firstCharge || clock.wall() >= firstChargeEnd(player)) return false;
  state(player).firstCharge = FirstCharge.due;
  return true;
}

export function claimFirstCharge(player: Player): void {
  if (state(player).firstCharge !== FirstCharge.due) refuse('条件未达成');
  state(player).firstCharge = FirstCharge.claimed;
  giveGift(player, firstChargeGift());
}

/** A gift that was paid for and not claimed in time comes with a letter. */
export function mailFirstCharge(player: Player): void {
  if (state(player).firstCharge !== FirstCharge.due || clock.wall() < firstChargeEnd(player)) return;
  state(player).firstCharge = FirstCharge.claimed;
  const reward = String(row('mGift.parseData', firstChargeGift()).item);
  sendMail(player, { title: '首充赠礼', detail: '这份首充赠礼还没有领取，现在随信寄来。', reward });
}

const THREAD = 220001;
const SHOWN_GOALS = 3;

/** Whether the threads that come with prayers still count. */
export const collectsThreads = (player: Player): boolean => registered(player) <= COLLECTION_DAYS;

/** The first item of the trial's box is also the grand prize of the collection. */
const GRAND_PRIZE = 41101;

/** When the collection has ended, a letter brings the reward of each goal that was reached; the last one has the grand prize. */
export function mailCollection(player: Player): void {
  const own = state(player);
  if (own.isCollected || collectsThreads(player)) return;
  own.isCollected = true;
  const held = player.count(THREAD);
  const itemsOf = (gift: unknown) => String(row('mGift.parseData', gift).item);
  const goals = rows('mXSHD.parse_xshd3').slice(0, SHOWN_GOALS);
  for (const goal of goals) {
    if (held < Number(goal.need)) continue;
    const prize = goal === goals.at(-1) ? `|${itemsOf(GRAND_PRIZE).split('|')[0]}` : '';
    const reward = itemsOf(goal.gift) + prize;
    sendMail(player, { title: '交织的命运', detail: '你收集的红线，得到了命运的答复。', reward });
  }
}

// The contests

const gearTiers = (player: Player): number =>
  Object.values(player.page(WORN)).reduce((sum, { entry }) => sum + Number(goodsRow(entry)?.jieshu ?? 0), 0);

/** What is measured on each day: the field of a board's entry, the player's value, and the best rival's. */
const MEASURES: Readonly<
  Record<number, readonly [field: keyof BoardEntry, own: (player: Player) => number, best: number]>
> = {
  1: ['level', ({ detail }) => Number(detail.level), 80],
  2: ['equip_level', gearTiers, 260],
  3: ['zhengzhan', (player) => dungeonProgress(player).cleared, 48],
  4: ['llzt_fb_succ', ({ detail }) => Number(detail.shenyuan_highest) || 0, 66],
  5: ['violent_per', (player) => attributeFields(player).violent_per ?? 0, 1900],
  6: ['sznum', (player) => state(player).treasures, 30],
  7: ['fight', ({ detail }) => Number(detail.fight) || 0, 240_000],
};
const RIVALS = 12;
/** Each rival's value as a share of the better one's. The last places are within a newcomer's reach. */
const NEXT_RIVAL = 0.8;

/** The player's own values, in the names that the client reads. */
export function ownValues(player: Player): Record<string, number> {
  const value = (day: number) => MEASURES[day]![1](player);
  return {
    sumjieshu: value(2),
    rank_fuwen: value(3),
    wing_zhanli: value(4),
    shenzhu_zhanli: value(5) / 100,
    wabaofight: value(6),
  };
}

const today = (player: Player): number => eventOf(player, 'opening').day;
export const isFirstWeek = (player: Player): boolean => today(player) <= CONTEST_DAYS;

/** Keeps what the player had when each contest ended. */
export function closeContests(player: Player): void {
  const { results } = state(player);
  for (let day = 1; day <= CONTEST_DAYS && day < today(player); day++) results[day] ??= MEASURES[day]![1](player);
}

export function contestBoard(player: Player, day: number): AnswerOf<2707> {
  const [field, measure, best] = MEASURES[day] ?? refuse('请求无效');
  closeContests(player);
  const own = state(player).results[day] ?? measure(player);
  const others = Array.from({ length: RIVALS }, (_, i) => ({
    name: rival(player, 13 * day + i, 1).role_name,
    [field]: Math.round(best * NEXT_RIVAL ** i),
  }));
  const all = [...others, { name: player.detail.name, [field]: own }] as BoardEntry[];
  const list = all.sort((a, b) => Number(b[field]) - Number(a[field])).slice(0, 10);
  return { type: day, list };
}

export function contestGoals(player: Player, day: number): AnswerOf<2710> {
  const { contests } = state(player);
  const goals = rows('openServerConf.parseTargetData').filter(({ type }) => Number(type) === CONTEST_KINDS[day]);
  return {
    list: Object.fromEntries(goals.map((goal) => [goal.id, contests.status(goal.id!, isReached(player, day, goal))])),
  };
}

function hasValue(player: Player, day: number, { target }: { target?: unknown }): boolean {
  const [, measure] = MEASURES[day] ?? refuse('请求无效');
  return measure(player) / (day === 5 ? 100 : 1) >= Number(toParts(String(target))[0]);
}

const isReached = (player: Player, day: number, goal: { target?: unknown }): boolean =>
  isFirstWeek(player) && today(player) >= day && hasValue(player, day, goal);

export function claimGoal(player: Player, day: number, id: number): void {
  const goal = row('openServerConf.parseTargetData', id);
  if (Number(goal.type) !== CONTEST_KINDS[day]) refuse('请求无效');
  state(player).contests.take(player, id, isReached(player, day, goal), goal.reward);
}

export const hasGoalDue = (player: Player): boolean =>
  Object.keys(MEASURES).some((day) => Object.values(contestGoals(player, Number(day)).list).includes(1));

/** After the last day each of the first ten gets a letter, and whoever has reached goals and not claimed their rewards. */
export function mailPlaces(player: Player): void {
  const own = state(player);
  if (isFirstWeek(player) || own.hasMail) return;
  own.hasMail = true;
  const claims = rows('openServerConf.parseTargetData').map((goal) => () => {
    const day = CONTEST_KINDS.indexOf(Number(goal.type));
    own.contests.take(player, goal.id!, hasValue(player, day, goal), goal.reward);
  });
  mailRewards(player, '开服七日盛典', collect(claims));
  for (let day = 1; day <= CONTEST_DAYS; day++) {
    const place = Object.values(contestBoard(player, day).list).findIndex(({ name }) => String(name) === player.name);
    const prize = rows('openServerConf.parseRankData').filter(({ type }) => Number(type) === CONTEST_KINDS[day])[place];
    if (place < 0 || !prize) continue;
    const reward = String(row('mGift.parseData', prize.reward).item);
    const detail = `恭喜你在第${day}天的比赛中获得了第${place + 1}名！`;
    sendMail(player, { title: '开服七日盛典', detail, reward });
  }
}
