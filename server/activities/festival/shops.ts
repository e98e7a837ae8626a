/*
 * Runs three exchange shops that share one path for buying and differ in their event and goods
 * table. Each player has one Stock per shop, which stockOf replaces when the event's start
 * changes. Listing and buying use the same leftOf and isUnlocked, while take does the checks, the
 * payment, the bookkeeping and the award in that order. The anniversary shop also asks for a
 * number of draws and lets players pay to reset part of its limits.
 */
import { NEW_YEAR_COINS, SPRING_COINS } from '#content/tables/kit/festivalBoxes';
import { EACH_DAY, EACH_RENEWAL } from '#content/tables/kit/festivalShops';
import { perPlayer } from '#server/api';
import { award } from '#server/award';
import { type Event, eventOf, needEvent } from '#server/calendar';
import { count, pay, refuse, times } from '#server/kit';
import type { Player } from '#server/Player';
import { hasOutfit } from '#server/roles/roles';
import { Purchases } from '#server/shop/Purchases';
import { rows } from '#server/tables';
import type { FestivalGoodRow } from '@/activities/shared/backendRows';
import { toTime } from '@/config/archive/cells';
import type { AnswerOf } from '@/core/net/messages';
import { clock } from '@/engine/clock';
import { boardOf } from './draws';

/** The exchange shops of the festivals. */

export const SHOPS = {
  spring: { event: 1002, goods: 'ChunJieBoxData.parse_ht_cjhd_diaoluo02' },
  newYear: { event: 3003, goods: 'BgActivityData.ht_ydhd_shop' },
  anniversary: { event: 3013, goods: 'BgActivityData.hd_ht_shop02' },
} as const satisfies Record<string, { event: Event; goods: string }>;
type Shop = keyof typeof SHOPS;

/** All that the player has ever had of the festivals' currencies, for what unlocks by it. */
const COINS = [...SPRING_COINS, ...NEW_YEAR_COINS];
/**
 * The map holds an entry for each currency from the start, because noteGain uses the keys to tell
 * which items it has to count.
 */
const totals = perPlayer(({ isMidGame }) => new Map<number, number>(COINS.map((coin) => [coin, isMidGame ? 240 : 0])));
export const totalOf = (player: Player, item: number): number => totals(player).get(item) ?? 0;
export function noteGain(player: Player, item: number, amount: number): void {
  const own = totals(player);
  if (own.has(item)) own.set(item, own.get(item)! + amount);
}

class Stock {
  bought = new Purchases();
  /** Starts over with each renewal. */
  renewed = new Purchases();
  renewals = 0;
  constructor(readonly start: number) {}
}
const kept = perPlayer((): Partial<Record<Shop, Stock>> => ({}));
function stockOf(player: Player, shop: Shop): Stock {
  const { start } = eventOf(player, SHOPS[shop].event);
  const own = kept(player);
  if (own[shop]?.start !== start) own[shop] = new Stock(start);
  return own[shop]!;
}

const goodsOf = (shop: Shop) => rows(SHOPS[shop].goods) as readonly FestivalGoodRow[];

/**
 * Conditions are joined by '|' and must all hold. '1;;500' asks for a total of 500 in the good's
 * own currency; other kinds compare the clock with the date in the second field. A good without
 * conditions is open.
 */
function isUnlocked(player: Player, { open, huobi }: FestivalGoodRow): boolean {
  if (!open) return true;
  return String(open)
    .split('|')
    .every((condition) => {
      const [kind, date = '', total] = condition.split(';');
      return kind === '1' ? totalOf(player, huobi) >= Number(total) : clock.wall() >= toTime(date);
    });
}

/**
 * Differs from 0, which means sold out. Callers have to test for it before comparing amounts,
 * since -1 is below any number wanted.
 */
const WITHOUT_LIMIT = -1;
function leftOf(player: Player, shop: Shop, { id, type, cishu }: FestivalGoodRow): number {
  if (!cishu) return WITHOUT_LIMIT;
  const { bought, renewed } = stockOf(player, shop);
  // The book and period chosen here must match those that take writes to, or purchases would not
  // reduce what is left.
  const made = type === EACH_RENEWAL ? renewed.made(id, 'ever') : bought.made(id, type === EACH_DAY ? 'day' : 'ever');
  return Math.max(0, cishu - made);
}

export const goodsFor = (player: Player, shop: 'spring' | 'newYear') =>
  goodsOf(shop).map((good) => ({
    id: good.id,
    num: leftOf(player, shop, good),
    open: Number(isUnlocked(player, good)),
  }));

function take(player: Player, shop: Shop, good: FestivalGoodRow, n: number): void {
  const left = leftOf(player, shop, good);
  if (!isUnlocked(player, good)) refuse('条件未达成');
  if (left !== WITHOUT_LIMIT && left < n) refuse('已达兑换上限');
  if (hasOutfit(player, good.item)) refuse('已拥有该皮肤');
  // All refusals stand above this line, so a purchase that is turned down costs nothing and leaves
  // the limits untouched.
  pay(player, times([[good.huobi, good.price]], n));
  const { bought, renewed } = stockOf(player, shop);
  if (good.type === EACH_RENEWAL) renewed.add(good.id, 'ever', n);
  else bought.add(good.id, good.type === EACH_DAY ? 'day' : 'ever', n);
  award(player, times([[good.item, good.sum]], n));
}

export function exchange(player: Player, shop: 'spring' | 'newYear', id: number, num: number): void {
  needEvent(player, SHOPS[shop].event);
  // Goods are found by id here, while exchangeAt goes by the position in the table.
  const good = goodsOf(shop).find((one) => one.id === Number(id)) ?? refuse('请求无效');
  take(player, shop, good, count(num, 10_000));
}

export const anniversaryGoods = (player: Player): AnswerOf<13224> => ({
  list: goodsOf('anniversary').map((good) => ({ id: good.id, open: 1, cishu: leftOf(player, 'anniversary', good) })),
  bxshop_times: stockOf(player, 'anniversary').renewals,
});

const DRAWS = 100;
/** So many draws open the shop of the anniversary. */
function needDraws(player: Player): void {
  needEvent(player, SHOPS.anniversary.event);
  if (boardOf(player, 'anniversary').count < DRAWS) refuse('条件未达成');
}

/** The good at that place of the list. */
export function exchangeAt(player: Player, place: number): void {
  needDraws(player);
  // The place counts from 0, so the order of the table's rows decides what is sold. A place
  // outside the list is refused.
  take(player, 'anniversary', goodsOf('anniversary')[Number(place)] ?? refuse('请求无效'), 1);
}

export function renewGoods(player: Player): void {
  needDraws(player);
  const stock = stockOf(player, 'anniversary');
  const costs = rows('BgActivityData.hd_ht_shop03');
  // Each renewal has its own row of costs, and the last row repeats. With four rows, the first
  // renewal takes row 0, the fourth and all later ones row 3.
  const { consume, num } = costs[Math.min(stock.renewals, costs.length - 1)]!;
  pay(player, [[consume!, num!]]);
  stock.renewals++;
  // Only the limits per renewal start over; those per day and for the whole event are kept in
  // bought and stay as they are.
  stock.renewed = new Purchases();
}
