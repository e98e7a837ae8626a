import { perPlayer } from '#server/api';
import { eventOf } from '#server/calendar';
import { sendMail } from '#server/features/mail/mail';
import { row } from '#server/kit';
import type { Player } from '#server/Player';
import { toParts } from '@/config/archive/cells';
import type { RankBoard, RankEntry } from '@/core/player/rankBoards';
import { clock } from '@/engine/clock';
import { onPoints, type PointsEvent, pointsOf } from './eventPoints';
import { entryOf, rival } from './ranks/ranks';

/** The rankings of the event modes by points. Rivals are made up, and the same each time. */
const RIVALS: Readonly<Record<PointsEvent, { seed: number; count: number }>> = {
  diceBoard: { seed: 3, count: 24 },
  sands: { seed: 8, count: 19 },
  lingJian: { seed: 13, count: 22 },
  xingHong: { seed: 17, count: 26 },
};
const BEST = 2600;
const STEP = 97;
const LEAST = 40;

const rivalPoints = (place: number): number => Math.max(LEAST, BEST - STEP * place);

/** The number of the made-up player at that place, counted from 0. */
export const rivalAt = (event: PointsEvent, place: number): number => RIVALS[event].seed + place;

/** What the player has seen partners who are made up gather, by their numbers; they climb the ranking with it. */
const gathered = perPlayer((): Partial<Record<PointsEvent, Record<number, { amount: number; time: number }>>> => ({}));

export function gatherAsRival(player: Player, event: PointsEvent, no: number, amount: number): void {
  const all = (gathered(player)[event] ??= {});
  all[no] = { amount: amount + (all[no]?.amount ?? 0), time: Math.floor(clock.wall() / 1000) };
}

/** What the ranking shows of the made-up player of that number; those who aren't in it have hardly any. */
export function pointsOfRival(player: Player, event: PointsEvent, no: number): number {
  const { seed, count } = RIVALS[event];
  const own = no >= seed && no < seed + count ? rivalPoints(no - seed) : LEAST;
  return own + (gathered(player)[event]?.[no]?.amount ?? 0);
}

function rivalEntry(player: Player, event: PointsEvent, no: number): RankEntry {
  const entry = rival(player, no, pointsOfRival(player, event, no), eventOf(player, event).start);
  return { ...entry, time: gathered(player)[event]?.[no]?.time ?? entry.time };
}

/** Of two players with as many points, the earlier one ranks higher. */
export function eventRank(player: Player, event: PointsEvent, score: 'total' | 'week' = 'total'): RankBoard {
  const { seed, count } = RIVALS[event];
  const rivals = Array.from({ length: count }, (_, i) => rivalEntry(player, event, seed + i));
  const ranked = [...player.server.players.values()].flatMap((one) => {
    const points = pointsOf(one, event);
    return points[score] > 0 ? [{ one, entry: { ...entryOf(one, points[score]), time: points.time } }] : [];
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

/** The rankings that the player has taken part in, and which have brought nothing yet. */
const contests = perPlayer(() => new Set<PointsEvent>());
onPoints((player, event) => {
  if (eventOf(player, event).isOpen) contests(player).add(event);
});

/** Once a ranking has closed, its prizes come by mail. */
export function mailRankPrizes(player: Player): void {
  for (const event of [...contests(player)]) {
    if (clock.wall() < eventOf(player, event).close) continue;
    contests(player).delete(event);
    const { gifts, upTo, points } = PRIZES[event];
    const { rank, level } = eventRank(player, event).myrank!;
    const gift = gifts[upTo.findIndex((last) => Number(rank) <= last)];
    if (!gift || Number(level) < points()) continue;
    const reward = String(row('mGift.parseData', gift).item);
    sendMail(player, { title: '排行奖励', detail: '排行榜已经结算，这是你的奖励。', reward });
  }
}
