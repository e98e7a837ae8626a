import { type Cell, isPositive, toNumber } from '@/config/archive/cells';
import type { AnswerOf } from '@/core/net/messages';
import { randomInt } from '@/engine/random';
import { EVENT_TOKEN, FATE_DUST, POOLS, type Pool, type RoleCard } from '../pools';

/** What a tap on a draw button asks for. */
export interface Order {
  pool: Pool;
  count: number;
  /** Until then the pool is the one that the player saw. */
  until: number;
}

export interface Gain {
  goodsid: number;
  num: number;
}

/** The rating prompt's stars by the grade of a card. */
const STARS_OF_GRADE: Readonly<Record<number, number>> = { 2: 4, 3: 5, 4: 5 };

export function missingTickets({ pool, count }: Omit<Order, 'until'>, held: number): number {
  return Math.max(0, (count === 1 ? 1 : POOLS[pool].tenCost) - Math.max(0, held));
}

/** A result whose cards are no list has none. */
export const cardsOf = <T>(list: T[] | undefined): T[] => (Array.isArray(list) ? list : []);

/** Shuffles the list in place. */
export function shuffle<T>(list: T[]): T[] {
  for (let last = list.length - 1; last > 0; last--) {
    const other = randomInt(0, last);
    [list[last], list[other]] = [list[other]!, list[last]!];
  }
  return list;
}

/** One entry for each item, by rising id. */
function totals(amounts: readonly (readonly [item: Cell, count: Cell])[]): Gain[] {
  const sums: Record<number, number> = {};
  for (const [item, count] of amounts) sums[Number(item)] = (sums[Number(item)] ?? 0) + (toNumber(count) || 0);
  return Object.entries(sums).map(([item, num]) => ({ goodsid: Number(item), num }));
}

const ifAny = (goodsid: number, count: Cell): Gain[] => (isPositive(count) ? [{ goodsid, num: toNumber(count) }] : []);

export function characterGains({ list, myzc, xshd_3 }: AnswerOf<2624>): Gain[] {
  const converted = cardsOf(list).filter(({ zhuanhuan }) => isPositive(zhuanhuan));
  return [
    { goodsid: FATE_DUST, num: toNumber(myzc) || 0 },
    ...ifAny(EVENT_TOKEN, xshd_3),
    ...totals(converted.map(({ zhuanhuan, zhuanhuanNum }) => [zhuanhuan, zhuanhuanNum])),
  ];
}

export function petGains({ goods, myzc, xshd_3 }: AnswerOf<2627>): Gain[] {
  if (!Array.isArray(goods)) return [];
  const drawn = totals(goods.map(({ entry, num }) => [entry, num]));
  return [...drawn, ...ifAny(FATE_DUST, myzc), ...ifAny(EVENT_TOKEN, xshd_3)];
}

export const bestStars = (cards: readonly RoleCard[]): number =>
  Math.max(0, ...cards.map(({ lv }) => STARS_OF_GRADE[toNumber(lv)] ?? 0));
