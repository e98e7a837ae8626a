import { perPlayer } from '#server/api';
import { eventOf } from '#server/calendar';
import { onDeed } from '#server/deeds';
import type { Player } from '#server/Player';
import { startOf } from '#server/shop/Purchases';
import { rows } from '#server/tables';
import { clock } from '@/engine/clock';

/**
 * The points of the event modes, which decide their rankings, unlock goods of their shops, and of which partners get a
 * share. A mode grants them as an item: `player.gain([[210025, 300]])`.
 */

export type PointsEvent = 'diceBoard' | 'sands' | 'lingJian' | 'xingHong';

const RULES = {
  diceBoard: 'FuWengData.changliang',
  sands: 'SandsData.changliang',
  lingJian: 'LingJianData.parse_changliang',
  xingHong: 'XingHongData.parse_changliang',
} as const;

/** No message names its mode: the running event is meant. */
export const boardInPlay = (player: Player): PointsEvent => (eventOf(player, 'sands').isThere ? 'sands' : 'diceBoard');
export const bossEvent = (player: Player): PointsEvent =>
  eventOf(player, 'lingJian').isThere ? 'lingJian' : 'xingHong';

const EVENTS = Object.keys(RULES) as PointsEvent[];
let items: Partial<Record<PointsEvent, number>> | undefined;

/** The item that is an event's points. */
export function pointsItem(event: PointsEvent): number {
  items ??= Object.fromEntries(EVENTS.map((one) => [one, Number(rows(RULES[one])[0]?.hddj_id3 ?? 0)]));
  return items[event]!;
}

interface Points {
  total: number;
  /** Of the total, what the lasting board has brought after the event. It unlocks goods, but isn't ranked with the rest. */
  late: number;
  today: number;
  /** Of today's, what partners have gathered. */
  fromPartners: number;
}

interface Score extends Points {
  /** Start of the run and of the day that are counted. */
  since: readonly [run: number, day: number];
  /** When the last ones came, in seconds. */
  time: number;
  /** What came while the event didn't run, by the start of each week: the points of the weekly contests. */
  readonly weeks: Record<number, number>;
}

const kept = perPlayer((): Partial<Record<PointsEvent, Score>> => ({}));
const listeners: ((player: Player, event: PointsEvent, amount: number) => void)[] = [];

/** Hears of points that a player has gathered; those from partners don't count. */
export function onPoints(listener: (player: Player, event: PointsEvent, amount: number) => void): void {
  listeners.push(listener);
}

function scoreOf(player: Player, event: PointsEvent): Score {
  const since = [eventOf(player, event).start, startOf('day')] as const;
  const known = kept(player)[event];
  if (known) {
    const [run, day] = known.since;
    if (run !== since[0]) known.total = known.late = 0;
    if (day !== since[1]) known.today = known.fromPartners = 0;
    return Object.assign(known, { since });
  }
  // The account may have points from the start.
  const total = player.count(pointsItem(event));
  const time = Math.floor(clock.wall() / 1000);
  const score = { total, late: 0, today: 0, fromPartners: 0, since, time, weeks: {} };
  kept(player)[event] = score;
  return score;
}

/** With those of this week's contest. */
export function pointsOf(player: Player, event: PointsEvent): Readonly<Score & { week: number }> {
  const score = scoreOf(player, event);
  return { ...score, week: score.weeks[startOf('week')] ?? 0 };
}

/** What the weekly contests of that event have counted, by the start of each week. */
export const weeksOf = (player: Player, event: PointsEvent): Score['weeks'] => kept(player)[event]?.weeks ?? {};

/** The event that runs, of those that have this item as their points. */
function eventFor(player: Player, item: number): PointsEvent | undefined {
  const events = EVENTS.filter((event) => pointsItem(event) === item);
  return events.find((event) => eventOf(player, event).isThere) ?? events[0];
}

let isShare = false;

/** Grants what a partner passes on. */
export function sharePoints(player: Player, event: PointsEvent, amount: number): void {
  isShare = true;
  try {
    player.gain([[pointsItem(event), amount]]);
  } finally {
    isShare = false;
  }
  scoreOf(player, event).fromPartners += amount;
}

onDeed('gained', (player, { entry, count }) => {
  const event = eventFor(player, entry);
  if (!event) return;
  const isCounted = event in kept(player);
  const score = scoreOf(player, event);
  const week = startOf('week');
  if (isCounted) score.total += count;
  if (!eventOf(player, event).isOpen) {
    score.weeks[week] = count + (score.weeks[week] ?? 0);
    // The dice board goes on after its event. What other events bring then was earned before their end.
    if (isCounted && event === 'diceBoard') score.late += count;
  }
  score.today += count;
  score.time = Math.floor(clock.wall() / 1000);
  if (!isShare) for (const listener of listeners) listener(player, event, count);
});
