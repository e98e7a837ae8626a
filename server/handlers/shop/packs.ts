/*
 * Delivers what players buy for money, either as ingots or as packs of goods, and answers the
 * client's requests about the pack list. A payment goes to deliverIngots or to deliverPack by its
 * product id, while free packs reach deliverPack through a request. The counts kept per player
 * decide what is still on sale, both in the list and in the rule given to limitSales. Continuous
 * purchases leave a series behind, which deliverSeries works off day by day on entering, on asking
 * for the list and right after buying.
 */
import { firstChargeEnd } from '#server/activities/newServer';
import { on, onEnter, onNewDay, onPaid, perPlayer } from '#server/api';
import { award } from '#server/award';
import { refuse, renew, row } from '#server/kit';
import type { Player } from '#server/Player';
import { type Period, Purchases, startOf } from '#server/shop/Purchases';
import { isOnSale, limitSales } from '#server/shop/products';
import { rows } from '#server/tables';
import { toParts, toTime } from '@/config/archive/cells';
import type { PackRow } from '@/config/tables/payRows';
import { GameIds } from '@/core/const/GameIds';
import { Cmd } from '@/core/net/messages';
import { clock } from '@/engine/clock';

type Pack = Partial<PackRow>;

const DAY = 86_400_000;
/** By the kind of a pack's limit. */
const PERIODS: readonly Period[] = ['ever', 'month', 'week', 'day', 'ever'];
const RECHARGES = [201, 202, 203, 204, 205, 206, 207];
const FIRST_CHARGES = [101, 102, 103, 104];
const PACK = 0;

const shopping = perPlayer((player) => ({
  purchases: new Purchases(),
  seen: new Set<number>(),
  /** Recharge products whose first-purchase bonus is used up; none while the first recharge is still to come. */
  recharged: new Set<number>(player.isMidGame && clock.wall() >= firstChargeEnd(player) ? [202, 203] : []),
  /** Continuous purchases that still have days to deliver. */
  series: [] as { packs: number[]; since: number; days: number; delivered: number }[],
}));

const packs = () => rows('mPay.parseLibaoTouFang');
/**
 * A missing or unreadable price becomes NaN and so counts as free, just like 0.
 */
const isFree = ({ id }: Pack): boolean => !Number(row('mPay.parsePay', id).money);
const packOf = (payId: number) => packs().find(({ id }) => id === payId);
/**
 * The first part of the limit is an index into PERIODS: 3 gives 'day'. An index outside the list
 * counts for ever.
 */
const periodOf = (pack: Pack): Period => PERIODS[Number(toParts(pack.quotatype)[0])] ?? 'ever';

function purchasesLeft(player: Player, pack: Pack): number {
  // The second part of the limit is the maximum, 1 if it is absent. With 5 allowed per day and 2
  // made today, 3 are left.
  const most = Number(toParts(pack.quotatype)[1] ?? 1);
  return Math.max(0, most - shopping(player).purchases.made(pack.id!, periodOf(pack)));
}

/** Of the display conditions, the level and the dates also decide whether a pack is sold. */
const isOffered = (player: Player, pack: Pack): boolean =>
  toParts(pack.open2, '|').every((condition) => {
    // Kind 1 asks for a level and kind 6 for a moment strictly between two dates. Other kinds pass
    // here, so they don't stop a sale.
    const [kind, value] = toParts(condition);
    if (kind === '1') return player.detail.level >= Number(value);
    const [start, end] = toParts(value, '-');
    return kind !== '6' || (clock.wall() > toTime(start) && clock.wall() < toTime(end));
  });

function packList(player: Player) {
  const offered = packs().filter((pack) => isOffered(player, pack));
  const byId = (value: (pack: Pack) => number) => Object.fromEntries(offered.map((pack) => [pack.id, value(pack)]));
  return {
    list: byId((pack) => purchasesLeft(player, pack)),
    // 1 means no red point: only free packs that the player hasn't seen have one.
    red_list: byId((pack) => Number(!isFree(pack) || shopping(player).seen.has(pack.id!))),
  };
}

function giveContents(player: Player, payId: number): void {
  // A product that is unknown, isn't a pack or has no gift row simply gives nothing.
  const product = rows('mPay.parsePay').find(({ id }) => id === payId);
  const items = product?.type === PACK && rows('mGift.parseData').find(({ id }) => id === product.gift)?.item;
  if (items) award(player, String(items));
}

/** Hands out the days of continuous purchases that have begun, including those on which the player was away. */
function deliverSeries(player: Player): void {
  const state = shopping(player);
  for (const series of state.series) {
    // The day of purchase is day 1. Bought on Monday for 7 days, a series has 3 days due on
    // Wednesday. Rounding absorbs the hour that a change of the clocks adds or takes.
    const due = Math.min(series.days, Math.round((startOf('day') - series.since) / DAY) + 1);
    // The number of delivered days is kept in the series, so calling this again on the same day
    // hands out nothing more.
    for (; series.delivered < due; series.delivered++) for (const id of series.packs) giveContents(player, id);
  }
  state.series = state.series.filter(({ days, delivered }) => delivered < days);
}

function deliverPack(player: Player, payId: number): void {
  giveContents(player, payId);
  const pack = packOf(payId);
  // A paid product without a pack row has been given its contents by now, but there is no limit to
  // count it against.
  if (!pack) return;
  const state = shopping(player);
  const offer = rows('mPay.parseLianGouLibao').find(({ payid }) => payid === payId);
  state.purchases.add(payId, periodOf(pack));
  if (offer) {
    const linked = toParts(offer.guanlianlibao).map(Number);
    // Starting today with nothing delivered makes day 1 due at once, and the call below hands it
    // out.
    state.series.push({ packs: linked, since: startOf('day'), days: Number(offer.number), delivered: 0 });
    deliverSeries(player);
  }
  player.push(Cmd.req12410, packList(player));
}

const bonusFlags = (player: Player) => ({ list: RECHARGES.map((id) => Number(shopping(player).recharged.has(id))) });

function deliverIngots(player: Player, payId: number): void {
  const { gift = 0, ext = 0 } = row('mPay.parsePay', payId);
  const { recharged } = shopping(player);
  const isRecharge = RECHARGES.includes(payId);
  // The first purchase of a recharge product doubles its ingots, later ones add only ext. With
  // gift 60 and ext 5, that is 120 first and 65 afterwards. Products of the first charge get ext.
  const bonus = isRecharge && !recharged.has(payId) ? gift : ext;
  award(player, [[GameIds.ITEM_STONE_YCS, gift + bonus]]);
  if (!isRecharge) return;
  recharged.add(payId);
  player.push(Cmd.requestSecondFlag, bonusFlags(player));
}

limitSales((player, payId) => {
  const pack = packOf(payId);
  // Products without a pack row pass, since this rule has nothing to say about them.
  return !pack || (isOffered(player, pack) && purchasesLeft(player, pack) > 0);
});

onPaid((player, payId) => {
  if (RECHARGES.includes(payId) || FIRST_CHARGES.includes(payId)) deliverIngots(player, payId);
  else deliverPack(player, payId);
});

onEnter(({ player }) => deliverSeries(player));
onNewDay((player) => renew(player, Cmd.req12410, {}));

on(Cmd.requestSecondFlag, ({ player }) => bonusFlags(player));

on(Cmd.req12410, ({ player }) => {
  // Delivers days that began while the player stayed online before the list is answered.
  deliverSeries(player);
  return packList(player);
});

on(Cmd.req12411, ({ player }, { id }) => {
  const payId = row('mPay.parseLibaoTouFang', id).id!;
  // Without this check a priced pack could be had without paying, because deliverPack doesn't look
  // at the price.
  if (!isFree({ id: payId })) refuse('请求无效');
  if (!isOnSale(player, payId)) refuse('已售罄');
  deliverPack(player, payId);
});

on(Cmd.req12412, ({ player }, { id }) => {
  shopping(player).seen.add(row('mPay.parseLibaoTouFang', id).id!);
  player.push(Cmd.req12410, packList(player));
});
