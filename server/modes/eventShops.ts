/*
 * Serves the exchange shops of the timed events: it lists what a player can still get, and carries
 * out an exchange. Both calls pass the same gate, read the goods from the event's table and work
 * out the remaining stock from one purchase record per player and event. That record holds the
 * start of its run, so another start replaces it and the counts begin again. Its presence also
 * marks the player as a visitor, who may go on exchanging until the close.
 */
import { perPlayer } from '#server/api';
import { award } from '#server/award';
import { eventOf, needDoor } from '#server/calendar';
import { count, pay, refuse, times } from '#server/kit';
import type { Player } from '#server/Player';
import { hasOutfit } from '#server/roles/roles';
import { type Period, Purchases } from '#server/shop/Purchases';
import { rows } from '#server/tables';
import { toParts, toTime } from '@/config/archive/cells';
import { clock } from '@/engine/clock';
import type { ShopRow } from '@/modes/shared/shop/withShopTables';
import { type PointsEvent, pointsOf } from './eventPoints';

/** The exchange shops of the event modes. Their stock starts over each time that the event runs. */

const OWNERS = {
  diceBoard: 'FuWengData',
  sands: 'SandsData',
  lingJian: 'LingJianData',
  xingHong: 'XingHongData',
} as const;

/** By the kind of a good's limit. */
const PERIODS: readonly Period[] = ['ever', 'ever', 'day', 'week', 'month', 'ever'];
const POINTS = '1';
/**
 * Goes into the stock list as it is, so a good without a limit differs from one that is used up,
 * at 0.
 */
const WITHOUT_LIMIT = -1;

const kept = perPlayer((): Partial<Record<PointsEvent, { since: number; purchases: Purchases }>> => ({}));

function purchases(player: Player, event: PointsEvent): Purchases {
  const { start } = eventOf(player, event);
  const known = kept(player)[event];
  if (known?.since === start) return known.purchases;
  const fresh = { since: start, purchases: new Purchases() };
  kept(player)[event] = fresh;
  return fresh.purchases;
}

const goodsOf = (event: PointsEvent): readonly Partial<ShopRow>[] => rows(`${OWNERS[event]}.parse_hd_shop`);
const periodOf = ({ type }: Partial<ShopRow>): Period => PERIODS[Number(type)] ?? 'ever';

const isUnlocked = (player: Player, event: PointsEvent, { open }: Partial<ShopRow>): boolean =>
  toParts(open, '|').every((condition) => {
    // Kind 1 reads only the third part, and the other kinds only the second, as a date.
    const [kind, date, threshold] = toParts(condition);
    return kind === POINTS ? pointsOf(player, event).total >= Number(threshold) : clock.wall() >= toTime(date);
  });

function left(player: Player, event: PointsEvent, good: Partial<ShopRow>): number {
  if (!Number(good.cishu)) return WITHOUT_LIMIT;
  // With a cishu of 5 and 3 made in the good's period, 2 are left. The lookup also creates the
  // record that isVisited goes by.
  return Number(good.cishu) - purchases(player, event).made(Number(good.id), periodOf(good));
}

/** The player has looked into the shop, which is still open. */
export const isVisited = (player: Player, event: PointsEvent): boolean =>
  event in kept(player) && clock.wall() < eventOf(player, event).close;

/** The shops close with the rankings, some days after the events. */
function needShop(player: Player, event: PointsEvent): void {
  if (!isVisited(player, event)) needDoor(player, event);
}

/** What is left of each good, and whether it is unlocked. */
export function stockOf(player: Player, event: PointsEvent) {
  needShop(player, event);
  const list = goodsOf(event).map((good) => ({
    id: Number(good.id),
    num: left(player, event, good),
    open: Number(isUnlocked(player, event, good)),
  }));
  return { list };
}

export function exchange(player: Player, event: PointsEvent, id: unknown, wanted: unknown): void {
  needShop(player, event);
  const good = goodsOf(event).find((one) => Number(one.id) === Number(id)) ?? refuse('请求无效');
  const amount = count(wanted, 10_000);
  const remaining = left(player, event, good);
  // An amount of 1 is more than -1, so without the first test a good without a limit could not be
  // had.
  if (remaining !== WITHOUT_LIMIT && amount > remaining) refuse('已达兑换上限');
  if (!isUnlocked(player, event, good)) refuse('请求无效');
  if (good.time && clock.wall() >= toTime(good.time)) refuse('当前物品已下架！');
  if (hasOutfit(player, Number(good.item))) refuse('已拥有该皮肤');
  // A refusal above this line costs nothing and uses up no stock.
  pay(player, times(`${good.huobi};${good.price}`, amount));
  award(player, times(`${good.item};${good.sum}`, amount));
  // Needs the same id and period that left() reads, or the limit would not go down.
  purchases(player, event).add(Number(good.id), periodOf(good), amount);
}
