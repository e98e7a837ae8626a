import type { SummonEventName } from '#content/tables/kit/summonTokens';
import { eventOf } from '#server/calendar';
import { row } from '#server/kit';
import type { Player } from '#server/Player';
import { rows } from '#server/tables';
import { dungeonProgress, STAGES } from '#server/world/modes/dungeon';
import { Buff } from '#server/world/units/buffs';
import { random, randomInt } from '@/engine/random';
import { hardestUnlocked } from '@/modes/summon/data/difficulties';
import { L_xhmt_zd } from '@/modes/summon/data/rows';

/** What differs between the two boss-summon events on the server. */
export const EVENTS = {
  xingHong: { id: 1, lineUp: 5, state: 12570, status: 12574, lastDay: 12576, tables: 'XingHongData' },
  lingJian: { id: 4, lineUp: 10, state: 12770, status: 12774, lastDay: 12776, tables: 'LingJianData' },
} as const;

export const constantsOf = (event: SummonEventName) => rows(`${EVENTS[event].tables}.parse_changliang`)[0]!;

/** Today's boss. */
export const todaysBoss = (player: Player, event: SummonEventName) =>
  row(`${EVENTS[event].tables}.parse_lunhuan`, eventOf(player, event).day);

export const bossOfRotation = (event: SummonEventName, id: number) => row(`${EVENTS[event].tables}.parse_lunhuan`, id);

const GOLD_TICKET = 2;
/** How many of a hundred bosses have each number of stars, for a normal and for a gold ticket. */
const STARS = { normal: [30, 30, 22, 13, 5], gold: [0, 0, 0, 70, 30] } as const;
const MOST_STARS = 5;
/** Affixes by stars, from 1 on. */
const AFFIXES = [1, 1, 2, 2, 3] as const;

/** An index by its chance; all chances are given in hundredths. */
export function pick(chances: readonly number[]): number {
  let rest = 100 * random();
  const found = chances.findIndex((chance) => (rest -= chance) < 0);
  return found < 0 ? chances.length - 1 : found;
}

/** Some summons end with a boss of five stars in any case. */
export const rollStars = (ticket: number, isCertain: boolean): number =>
  isCertain ? MOST_STARS : 1 + pick(ticket === GOLD_TICKET ? STARS.gold : STARS.normal);

/**
 * Affixes for a boss, none of them among the `former` ones. Regeneration is left out: a summoned boss has so much life
 * that it would heal faster than a party can hurt it.
 */
export function rollAffixes(stars: number, former: readonly number[] = []): number[] {
  const left = rows('jingying')
    .filter(({ id, buff }) => Number(buff) !== Buff.regeneration && !former.includes(Number(id)))
    .map(({ id }) => Number(id));
  return Array.from({ length: AFFIXES[stars - 1]! }, () => left.splice(randomInt(0, left.length - 1), 1)[0]!);
}

/**
 * Points of a fight: for the share of its health that the boss has lost, and more for the seal. The rankings, their
 * prizes and the goods that points unlock ask for a dozen fights and more.
 */
export function pointsFor(level: number, stars: number, share: number, isSealed: boolean): number {
  return Math.round((20 + 2 * level) * (1 + 0.25 * (stars - 1)) * (share + (isSealed ? 0.5 : 0)));
}

/** What a day's points bring in the shop's currency when it ends. */
export const settlementOf = (points: number): number => Math.floor(points / 2);

/** The hardest difficulty that the player has unlocked. */
export function hardestFor(player: Player, event: SummonEventName): number {
  const difficulties = rows(`${EVENTS[event].tables}.parse_zd`).map((one) => {
    const difficulty = new L_xhmt_zd();
    difficulty.parse(one);
    return difficulty;
  });
  const { cleared } = dungeonProgress(player);
  return hardestUnlocked(difficulties, {
    floor: Number(player.detail.shenyuan_highest) || 0,
    chapter: Math.floor(cleared / STAGES) + 1,
    stage: cleared % STAGES,
  });
}
