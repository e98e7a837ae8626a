import { perPlayer } from '#server/api';
import { eventOf } from '#server/calendar';
import { sendMail } from '#server/features/mail/mail';
import { row } from '#server/kit';
import type { Player } from '#server/Player';
import { startOf } from '#server/shop/Purchases';
import { rows } from '#server/tables';
import { toParts } from '@/config/archive/cells';
import type { RankBoard, RankEntry } from '@/core/player/rankBoards';
import { clock } from '@/engine/clock';
import { type PointsEvent, pointsOf, weeksOf } from './eventPoints';
import { entryOf, rankBoard, rival } from './ranks/ranks';

/** The rankings of the event modes by points. Rivals are made up, and the same each time. */
const RIVALS: Readonly<Record<PointsEvent, { seed: number; count: number }>> = {
  diceBoard: { seed: 3, count: 24 },
  sands: { seed: 8, count: 19 },
  lingJian: { seed: 13, count: 22 },
  xingHong: { seed: 17, count: 26 },
};
/** As the city calls them. */
const NAMES: Readonly<Record<PointsEvent, string>> = {
  diceBoard: '黄昏与时沙',
  sands: '时沙之海',
  lingJian: '封神之夜',
  xingHong: '绯色幽渊',
};
const BEST = 2600;
const STEP = 97;
const LEAST = 40;

/** What the made-up player at that place gathers in a week. */
const rivalPoints = (place: number): number => Math.max(LEAST, BEST - STEP * place);

/** The number of the made-up player at that place, counted from 0. */
export const rivalAt = (event: PointsEvent, place: number): number => RIVALS[event].seed + place;

const WEEK = 7 * 86_400_000;

/** What the made-up player at that place has gathered run by run since then, and when the last run ended, in milliseconds. */
function gatheredSince(place: number, from: number, to = Number.POSITIVE_INFINITY): { points: number; time: number } {
  const runsAWeek = 16 + (place % 5);
  // Shifts each rival's runs in time.
  const headStart = (0.618 * place) % 1;
  const done = Math.floor((runsAWeek * (Math.min(clock.wall(), to) - from)) / WEEK + headStart);
  const points = Math.max(1, Math.floor((rivalPoints(place) * done) / runsAWeek));
  return { points, time: from + (WEEK * Math.max(0, done - headStart)) / runsAWeek };
}

/** The same for the event's present run; next to nothing for players outside of its ranking. */
function gatheredIn(player: Player, event: PointsEvent, no: number): { points: number; time: number } {
  const { seed, count } = RIVALS[event];
  const { start, end } = eventOf(player, event);
  return no >= seed && no < seed + count ? gatheredSince(no - seed, start, end) : { points: LEAST, time: start };
}

/** What the ranking shows of the made-up player of that number. */
export const pointsOfRival = (player: Player, event: PointsEvent, no: number): number =>
  gatheredIn(player, event, no).points;

function rivalEntry(player: Player, event: PointsEvent, no: number): RankEntry {
  const { points, time } = gatheredIn(player, event, no);
  return { ...rival(player, no, points), time: Math.floor(time / 1000) };
}

/** The contest of the week that began then. */
function weeklyEntry(player: Player, event: PointsEvent, place: number, week: number): RankEntry {
  const { points, time } = gatheredSince(place, week, week + WEEK);
  return { ...rival(player, rivalAt(event, place), points), time: Math.floor(time / 1000) };
}

/** Of two players with as many points, the earlier one ranks higher. Past weeks are told by their start. */
export function eventRank(player: Player, event: PointsEvent, score: 'total' | 'week' | number = 'total'): RankBoard {
  const { seed, count } = RIVALS[event];
  const week = score === 'week' ? startOf('week') : Number(score);
  const rivals = Array.from({ length: count }, (_, i) =>
    score === 'total' ? rivalEntry(player, event, seed + i) : weeklyEntry(player, event, i, week),
  );
  const ranked = [...player.server.players.values()].flatMap((one) => {
    const { time, total, late } = pointsOf(one, event);
    const points = score === 'total' ? total - late : (weeksOf(one, event)[week] ?? 0);
    return points > 0 ? [{ one, entry: { ...entryOf(one, points), time } }] : [];
  });
  const entries = [...rivals, ...ranked.map(({ entry }) => entry)].sort(
    (a, b) => Number(b.level) - Number(a.level) || Number(a.time) - Number(b.time),
  );
  const own = ranked.find(({ one }) => one === player)?.entry ?? entryOf(player, 0);
  const { sex, role_name, time, level } = own;
  return { myrank: { sex, role_name, time, level, rank: entries.indexOf(own) + 1 || -1 }, ranklist: { ...entries } };
}

interface Prizes {
  /** A gift for the places up to the first number, and one for those up to the second. */
  gifts: readonly [number, number];
  upTo: readonly [number, number];
  /** What they need. */
  points(): number;
}

const OF_BOARDS: Prizes = { gifts: [948001, 948002], upTo: [1, 10], points: () => 1 };
const ofBoss = (table: 'LingJianData' | 'XingHongData', id: number): Prizes => ({
  gifts: [948101, 948102],
  upTo: [100, Number.POSITIVE_INFINITY],
  points: () => Number(toParts(row(`${table}.parse_hd_phb`, id).score)[1]),
});
const PRIZES: Readonly<Record<PointsEvent, Prizes>> = {
  diceBoard: OF_BOARDS,
  sands: OF_BOARDS,
  lingJian: ofBoss('LingJianData', 3),
  xingHong: ofBoss('XingHongData', 1),
};

/** The events that ran when the player was there, and whose rankings have brought nothing yet. */
const contests = perPlayer(() => new Set<PointsEvent>());

const mailPrize = (player: Player, name: string, rank: number, gift: number): void => {
  const reward = String(row('mGift.parseData', gift).item);
  const detail = `${name}的排行榜已经结算，你获得了第${rank}名。这是你的奖励。`;
  sendMail(player, { title: '排行奖励', detail, reward });
};

/** Weeks whose contest has paid. */
const paidWeeks = perPlayer(() => new Set<number>());

/** The dice board's lasting form has a contest each week. */
function mailWeeklyPrizes(player: Player): void {
  const paid = paidWeeks(player);
  const over = Object.keys(weeksOf(player, 'diceBoard')).map(Number);
  for (const week of over.filter((one) => one < startOf('week') && !paid.has(one))) {
    paid.add(week);
    const rank = Number(eventRank(player, 'diceBoard', week).myrank!.rank);
    const tier = rows('FuWengData.parse_rc_phb').find(({ mingci }) => rank <= Math.max(...toParts(mingci).map(Number)));
    if (tier) mailPrize(player, NAMES.diceBoard, rank, Number(tier.reward));
  }
}

/** Rankings of floors with a prize for the first place alone. They close together, with the isles. */
const SEASON_BOARDS = [
  ['fogIsland', '迷雾群岛'],
  ['ruinedDomain', '破败灵域'],
] as const;
const SEASON_GIFT = 948101;
/** The close of the last season whose prizes the player has had. */
const paidSeason = perPlayer(() => ({ close: 0 }));

function mailSeasonPrizes(player: Player): void {
  const { close } = eventOf(player, 'fogIsland');
  const paid = paidSeason(player);
  if (clock.wall() < close || paid.close === close) return;
  paid.close = close;
  for (const [board, name] of SEASON_BOARDS) {
    const { rank, time } = rankBoard(player, board).myrank!;
    if (Number(rank) === 1 && 1000 * Number(time) <= close) mailPrize(player, name, 1, SEASON_GIFT);
  }
}

/** Once a ranking has closed, its prizes come by mail. */
export function mailRankPrizes(player: Player): void {
  mailWeeklyPrizes(player);
  mailSeasonPrizes(player);
  for (const event of Object.keys(PRIZES) as PointsEvent[]) {
    if (eventOf(player, event).isOpen) contests(player).add(event);
  }
  for (const event of [...contests(player)]) {
    if (clock.wall() < eventOf(player, event).close) continue;
    contests(player).delete(event);
    const { gifts, upTo, points } = PRIZES[event];
    const { rank, level } = eventRank(player, event).myrank!;
    const gift = gifts[upTo.findIndex((last) => Number(rank) <= last)];
    if (!gift || Number(level) < points()) continue;
    mailPrize(player, NAMES[event], Number(rank), gift);
  }
}
