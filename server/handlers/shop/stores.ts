/*
 * Runs the shops where goods are bought with in-game currencies, the exchange of materials by
 * recipe, and the conversion of ingots. Offers from three tables are brought into one shape by
 * offersOf, so that the shop record and the purchase work on the same prices and limits. A
 * purchase passes its checks first, then pays, awards, counts and sends the new record. Recipes
 * keep a count of their own that isn't tied to a period.
 */
import { on, onNewDay, perPlayer } from '#server/api';
import { award } from '#server/award';
import { payMaterials } from '#server/bag/materials';
import { announce } from '#server/deeds';
import { count, pay, refuse, row, times } from '#server/kit';
import { hasReached, needFeature } from '#server/locks';
import type { Player } from '#server/Player';
import { type Period, Purchases, startOf } from '#server/shop/Purchases';
import { rows } from '#server/tables';
import { type Cell, toParts } from '@/config/archive/cells';
import { SHOP_CURRENCIES, type ShopCurrency } from '@/config/tables/ShopRecord';
import { GameIds } from '@/core/const/GameIds';
import { Cmd } from '@/core/net/messages';
import { hasProgress } from '../forge/forging';
import { nobility } from './shop';

const [MYSTERIOUS, GIFT_SHOP] = [1, 4];
/**
 * Discounts are in ten-thousandths of the price: 5500 means paying 55 percent.
 */
const FULL_PRICE = 10_000;
const DAY = 86_400_000;
/** The mysterious merchant's discounts by offer. Each day they move on by one offer. */
const DISCOUNTS = [5500, 0, 8000, 0, 0, 7000, 0];
/** By the kind of an offer's limit. */
const PERIODS: readonly Period[] = ['ever', 'day', 'ever', 'week', 'month', 'ever'];
const CRYSTALS = 1;
const MAKE = 1;
/** What a recipe waits for. */
const Shown = { level: 2, progress: 3 } as const;
/** The kind of condition by which offers ask for a stage of the dungeon. */
const STAGE = 2;

const numbers = (cell: Cell) => toParts(cell).map(Number);

/**
 * The common shape of an offer, whichever table it comes from. Fields that a table doesn't fill
 * stay undefined, and the checks of a purchase then let them pass.
 */
interface Offer {
  id: number;
  goods: string;
  price: number;
  currency: number;
  /**
   * The kind of period and the maximum, separated by a bar.
   */
  limit: string;
  dis?: number;
  level?: number;
  vip?: number;
  /** What the player has to have done. */
  condition?: string;
  isGift?: boolean;
}

/**
 * The counts in exchanged are totals by recipe and go to the client as they are.
 */
const shopping = perPlayer(() => ({
  purchases: new Purchases(),
  seenGifts: new Set<number>(),
  exchanged: {} as Record<number, number>,
}));

const terms = (one: { id?: number; price?: unknown; gold_type?: ShopCurrency; cishu?: unknown }) => ({
  id: Number(one.id),
  price: Number(one.price),
  currency: SHOP_CURRENCIES[one.gold_type!],
  limit: String(one.cishu ?? ''),
});

function offersOf(type: number): Offer[] {
  if (type === MYSTERIOUS) {
    // A running number of the day that rises by one at midnight. It is rounded because local
    // midnight needn't be a whole multiple of a day.
    const day = Math.round(startOf('day') / DAY);
    return rows('mShopInfo').map((one, i) => {
      // If the day number leaves 2 when divided by 7, the first offer gets 8000. A day later that
      // discount belongs to the seventh offer, as (6 + 3) % 7 is 2.
      const dis = DISCOUNTS[(i + day) % DISCOUNTS.length]!;
      // Rounds up, so a discount can't make a priced offer free: 99 at 5500 is 54.45 and costs 55.
      // A discount of 0 means the full price.
      const price = Math.ceil((Number(one.price) * (dis || FULL_PRICE)) / FULL_PRICE);
      return { ...terms(one), goods: `${one.item};${one.num}`, dis, price };
    });
  }
  const goods = rows('mShopExchange')
    .filter(({ shop_type }) => shop_type === type)
    .map((one) => ({
      ...terms(one),
      goods: `${one.item};${one.sum}`,
      level: Number(one.need_lv),
      condition: one.condition,
    }));
  // Only the gift shop has these offers besides its exchange goods. Their contents come from the
  // gift table.
  const gifts = (type === GIFT_SHOP ? rows('mNewShop') : []).map((one) => ({
    ...terms(one),
    ...{ goods: String(row('mGift.parseData', one.gift1).item), vip: Number(one.need_vip), isGift: true },
  }));
  return [...goods, ...gifts];
}

function limitOf({ limit }: Offer): { period: Period; most: number } {
  // '1|5' allows 5 a day. An empty limit or a maximum of 0 leaves the offer unlimited.
  const [kind = 0, most = 0] = toParts(limit, '|').map(Number);
  return { period: PERIODS[kind] ?? 'ever', most: most > 0 ? most : Number.POSITIVE_INFINITY };
}

function storeRecord(player: Player, type: number) {
  const { purchases, seenGifts } = shopping(player);
  const entries = offersOf(type).map((offer) => ({
    id: offer.id,
    cishu: purchases.made(offer.id, limitOf(offer).period),
    ...(offer.dis ? { dis: offer.dis } : {}),
    ...(offer.isGift ? { is_new: Number(!seenGifts.has(offer.id)) } : {}),
  }));
  return { type, list: Object.fromEntries(entries.map((entry) => [entry.id, entry])) };
}

on(Cmd.reqShopExchangeNum, ({ player }, { type }) => storeRecord(player, type));

/**
 * The mysterious merchant has a table of its own, so its type has to be added to those of the
 * exchange table.
 */
const stores = () => new Set([MYSTERIOUS, ...rows('mShopExchange').map(({ shop_type }) => Number(shop_type))]);
// Midnight moves the discounts and starts new daily limits, so the records the client holds are
// replaced.
onNewDay((player) => {
  for (const type of stores()) player.push(Cmd.reqShopExchangeNum, storeRecord(player, type));
});

on(Cmd.reqShopFresh, ({ player }, { type, id }) => {
  // Opening a gift only clears its mark as new; without an id the record is just sent again.
  if (id) shopping(player).seenGifts.add(Number(row('mNewShop', id).id));
  player.push(Cmd.reqShopExchangeNum, storeRecord(player, type));
});

on(Cmd[1754], ({ player }, { id, type: shop, num }) => {
  const { purchases } = shopping(player);
  // Looks only among the offers of the named shop as they stand now, so the price charged is
  // today's price.
  const offer = offersOf(shop).find((one) => one.id === id) ?? refuse('请求无效');
  const amount = count(num, 10_000);
  const { period, most } = limitOf(offer);
  // Infinite for an unlimited offer, which therefore never counts as sold out.
  const left = most - purchases.made(offer.id, period);
  if (amount > left) refuse('当前购买次数不足');
  if (player.detail.level < Number(offer.level)) refuse('等级不足');
  // The first part of the condition is dropped and the rest is tested as a stage of the dungeon.
  if (offer.condition && !hasReached(player, STAGE, numbers(offer.condition).slice(1))) refuse('条件不足');
  // Offers without a noble level give NaN here, and a comparison with NaN is false, so they aren't
  // refused. The level check above works the same way.
  if (nobility(player).viplevel < Number(offer.vip)) refuse('贵族等级不足');
  // Free offers skip the payment. All refusals for limits, levels and conditions come before this
  // line, so they cost nothing.
  if (offer.price > 0) pay(player, [[offer.currency, offer.price * amount]]);
  const goods = times(offer.goods, amount);
  award(player, goods);
  // Counts the whole amount under the offer's id and period; the shop isn't part of the key.
  purchases.add(offer.id, period, amount);
  // Keeps a sold-out offer in its place. Otherwise it would move to the end of the list, and the next tap hit another.
  if (amount === left && !offer.isGift) player.push(Cmd.reqShopFresh, { itemUid: { entry: goods[0]![0] } });
  player.push(Cmd.reqShopExchangeNum, storeRecord(player, shop));
  announce(player, 'purchase', { shop, id: offer.id, count: amount });
});

/** The client doesn't show a recipe before its time, and keeps its tab closed until then. */
function needRecipe(player: Player, { type, xianshi }: { type: number; xianshi: string }): void {
  needFeature(player, 'duihuan');
  // The condition of a tab stands on a row of its type that has yeqian filled in, not necessarily
  // on the recipe asked for. yeqian2 of that row is the text of the refusal. Without such a row
  // the tab is open.
  const { yeqian = '', yeqian2 } = rows('mStove.parseDuihuan').find((one) => one.type === type && one.yeqian) ?? {};
  const [kind = 0, ...values] = numbers(yeqian);
  if (kind && !hasReached(player, kind, values)) refuse(String(yeqian2));
  // The recipe's own condition: parts 2 and 40 ask for level 40, parts 3 and 40 for that much
  // progress. Other kinds don't hold it back.
  const [by = 0, value = 0] = numbers(xianshi);
  if (by === Shown.level && player.detail.level < value) refuse('条件不足');
  if (by === Shown.progress && !hasProgress(player, value)) refuse('条件不足');
}

on(Cmd.reqHeroCombine, ({ player }, { type, id, num }) => {
  const { exchanged } = shopping(player);
  // Any other type only asks for the counts so far.
  if (type !== MAKE) return { duihuan: exchanged };
  const recipe = row('mStove.parseDuihuan', id);
  const { id: baseid, target, need_item, xianzhi } = recipe;
  needRecipe(player, recipe);
  // Includes the amount asked for. With 3 made and a limit of 5, two more pass and three more are
  // refused. A limit of 0 or none means no limit.
  const made = (exchanged[baseid] ?? 0) + count(num, 10_000);
  if (xianzhi && made > Number(xianzhi)) refuse('兑换次数不足');
  payMaterials(player, times(String(need_item), num));
  award(player, times(String(target), num));
  // Stored after the materials are paid, so that a refused exchange doesn't use up the limit.
  exchanged[baseid] = made;
  announce(player, 'exchanged', { recipe: baseid });
  return { baseid, duihuan_single: made };
});

on(Cmd.exchangeGold, ({ player }, { type, num }) => {
  // One ingot buys 10 crystals or 100 coins, so 3 ingots bring 30 or 300.
  const gains = times(type === CRYSTALS ? '210004;10' : `${GameIds.ITEM_COIN_FN};100`, num);
  pay(player, [[GameIds.ITEM_STONE_YCS, count(num)]]);
  award(player, gains);
});

// The sample game has no artifacts, so every artifact id is unknown.
on(Cmd.quickBuyShenqi, () => refuse('请求无效'));
