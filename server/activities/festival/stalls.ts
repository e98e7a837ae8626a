/*
 * Serves packs, recharge ladders and tasks for three festival boxes from one set of functions,
 * with BOXES naming the events and tables of each. The state of a player and box sits in a Stalls
 * object that stallsOf creates or replaces. Payments and deeds enter through notePayment and
 * countDeed; the listing functions turn the counters into progress, and the claim functions check
 * that progress before they give anything. Daily values are kept apart from those that last for
 * the whole event.
 */
import { BOX_DEEDS } from '#content/tables/kit/festivalBoxes';
import { perPlayer } from '#server/api';
import { type Event, eventOf, needEvent } from '#server/calendar';
import { pay, refuse, row } from '#server/kit';
import type { Player } from '#server/Player';
import { deeds, LATELY, rechargedDays, TODAY, YUAN_LATELY } from '#server/past';
import { Claims, daily, giveGift } from '#server/shop/gifts';
import { Purchases, startOf } from '#server/shop/Purchases';
import { rows } from '#server/tables';
import type { ChargeLadder, Packs } from '@/activities/shared/backendMessages';
import type { BoxTasks } from '@/activities/shared/residentMessages';
import { GameIds } from '@/core/const/GameIds';

/** The packs, the ladders of recharges and the tasks of the festival boxes: three boxes that differ in their tables. */

const STONES = 1;
const DAILY = 1;
const UNLIMITED = 3;
const [ALL, DAY_BY_DAY] = [1, 2];

interface BoxRules {
  /** What has to run for each stall. */
  events: Readonly<Record<'packs' | 'total' | 'days' | 'tasks', Event>>;
  packs: 'huodongInfo.parseRedBoxGift' | 'ChunJieBoxData.parse_ht_cjhd_libao01' | 'BgActivityData.ht_ydhd_libao';
  charges: 'huodongInfo.parseRedBoxPay' | 'ChunJieBoxData.parse_ht_cjhd_lclc01' | 'BgActivityData.ht_ydhd_chongzhi';
  tasks?: 'huodongInfo.parseRedBoxTask' | 'BgActivityData.ht_ydhd_rw';
}

const everywhere = (event: Event) => ({ packs: event, total: event, days: event, tasks: event });

export const BOXES = {
  classic: {
    events: everywhere('festivalBox'),
    packs: 'huodongInfo.parseRedBoxGift',
    charges: 'huodongInfo.parseRedBoxPay',
    tasks: 'huodongInfo.parseRedBoxTask',
  },
  spring: {
    events: everywhere(1002),
    packs: 'ChunJieBoxData.parse_ht_cjhd_libao01',
    charges: 'ChunJieBoxData.parse_ht_cjhd_lclc01',
  },
  newYear: {
    events: { packs: 3007, total: 3009, days: 3008, tasks: 3004 },
    packs: 'BgActivityData.ht_ydhd_libao',
    charges: 'BgActivityData.ht_ydhd_chongzhi',
    tasks: 'BgActivityData.ht_ydhd_rw',
  },
} as const satisfies Record<string, BoxRules>;
export type BoxName = keyof typeof BOXES;
export const BOX_NAMES = Object.keys(BOXES) as BoxName[];

export type BoxDeed = (typeof BOX_DEEDS)[number];

/** One player's state of a box; it starts anew with the event. */
class Stalls {
  readonly packs = new Purchases();
  readonly charges = new Claims();
  /** Of today: the free gifts by ladder, what tasks count, and what was claimed for them. */
  readonly today = daily(() => ({ gifts: new Set<number>(), counts: new Map<BoxDeed, number>(), tasks: new Claims() }));
  /**
   * Deeds since the event began, for the tasks that don't start over; countDeed raises these and
   * today's together.
   */
  readonly counts = new Map<BoxDeed, number>();
  readonly tasks = new Claims();
  yuan = 0;
  /**
   * The start of the last day counted is kept with the number of days, so that several payments on
   * one day count once.
   */
  charged = { days: 0, last: 0 };

  constructor(
    readonly start: number,
    isMidGame: boolean,
  ) {
    if (!isMidGame) return;
    this.yuan = YUAN_LATELY;
    this.charged = rechargedDays();
    for (const [deed, count] of deeds(LATELY)) this.counts.set(deed, count);
    const { counts } = this.today();
    for (const [deed, count] of deeds(TODAY)) counts.set(deed, count);
  }
}

const kept = perPlayer((): Partial<Record<BoxName, Stalls>> => ({}));

export function stallsOf(player: Player, box: BoxName): Stalls {
  // The packs event decides for the whole box. In newYear, where each stall has an event of its
  // own, the money, days and tasks therefore also start anew with 3007.
  const { start } = eventOf(player, BOXES[box].events.packs);
  const own = kept(player);
  if (own[box]?.start !== start) own[box] = new Stalls(start, player.isMidGame);
  return own[box]!;
}

// Packs

const periodOf = (type: unknown) => (Number(type) === DAILY ? 'day' : 'ever');

export function packsOf(player: Player, box: BoxName): Packs {
  const { packs } = stallsOf(player, box);
  const list = rows(BOXES[box].packs).map(({ id, type, time }) => {
    // Unlimited packs show 1 at all times, so isLeft lets them through. Others show what remains
    // in their period: with a limit of 3 and one bought, 2.
    const num = Number(type) === UNLIMITED ? 1 : Math.max(0, time! - packs.made(id!, periodOf(type)));
    return [id, { id: id!, num }];
  });
  return { list: Object.fromEntries(list) };
}

/**
 * The id must be in the box's table, as a missing entry would throw here. canBuy makes sure of
 * that by asking soldAs first.
 */
const isLeft = (player: Player, box: BoxName, id: number): boolean => packsOf(player, box).list[id]!.num > 0;

export function buyPack(player: Player, box: BoxName, id: number): void {
  needEvent(player, BOXES[box].events.packs);
  const { price, price_type, type, gifts } = row(BOXES[box].packs, id);
  // Packs sold for money are refused here; they are recorded by notePayment once they are paid
  // for.
  if (Number(price_type) !== STONES) refuse('请求无效');
  if (!isLeft(player, box, id)) refuse('购买次数已达上限');
  // A pack without a price skips the payment but still counts against its limit.
  if (price) pay(player, [[GameIds.ITEM_STONE_YCS, price]]);
  stallsOf(player, box).packs.add(id, periodOf(type));
  giveGift(player, gifts);
}

/** The pack that a pay id buys. */
const soldAs = (box: BoxName, payId: number) =>
  rows(BOXES[box].packs).find(({ id, price_type }) => id === payId && Number(price_type) !== STONES);

export const canBuy = (player: Player, payId: number): boolean =>
  BOX_NAMES.every(
    (box) => !soldAs(box, payId) || (eventOf(player, BOXES[box].events.packs).isOpen && isLeft(player, box, payId)),
  );

/** Counts a pack that was paid for and the money for the ladders; the shop delivers the contents of all packs. */
export function notePayment(player: Player, box: BoxName, payId: number, yuan: number): void {
  const stalls = stallsOf(player, box);
  const pack = soldAs(box, payId);
  // Has to use the same period as packsOf, or the purchase would not lower what is left.
  if (pack) stalls.packs.add(payId, periodOf(pack.type));
  const { events } = BOXES[box];
  // The sum and the days depend on separate events, so a payment can count for one ladder and not
  // for the other.
  if (eventOf(player, events.total).isOpen) stalls.yuan += yuan;
  // Payments of 30 and 68 on one day add 98 to the sum but only one day. A payment of 0 adds no
  // day.
  if (yuan > 0 && eventOf(player, events.days).isOpen && stalls.charged.last !== startOf('day')) {
    stalls.charged = { days: stalls.charged.days + 1, last: startOf('day') };
  }
}

// Rewards for recharging

export function chargesOf(player: Player, box: BoxName, type: number): ChargeLadder {
  const { charges, today, yuan, charged } = stallsOf(player, box);
  // The ladder for the total compares money, the other one the number of days with a recharge.
  const reached = type === ALL ? yuan : charged.days;
  const list = rows(BOXES[box].charges)
    .filter((one) => one.type === type)
    .map(({ id, type1, number }) => {
      const isTaken = today().gifts.has(type);
      // Rows with type1 are the free gifts of the day. They need no recharge and are tracked by
      // ladder, not by id, so each ladder gives one a day.
      const entry = type1
        ? { status: isTaken ? 2 : 1, num: Number(!isTaken) }
        : { status: charges.status(id!, reached >= number!) };
      return [id, { id: id!, ...entry }];
    });
  return { type, list: Object.fromEntries(list), price: yuan, day: charged.days };
}

/** Its rewards for recharging without the free gifts of the day. */
export const lastingCharges = (box: BoxName) =>
  rows(BOXES[box].charges).flatMap(({ id, type1 }) => (type1 ? [] : [id]));

/** Answers which ladder it belongs to. */
export function claimCharge(player: Player, box: BoxName, id: number): number {
  const { type, type1, number, gifts } = row(BOXES[box].charges, id);
  // Which event has to run depends on the ladder, so the row is read before the event is checked.
  needEvent(player, BOXES[box].events[type === DAY_BY_DAY ? 'days' : 'total']);
  const { charges, today, yuan, charged } = stallsOf(player, box);
  if (!type1) charges.take(player, id, (type === ALL ? yuan : charged.days) >= number, gifts);
  else if (today().gifts.has(type)) refuse('已领取');
  else {
    giveGift(player, gifts);
    // Marked after the gift was given, so a failure in giveGift leaves it claimable.
    today().gifts.add(type);
  }
  return type;
}

// Tasks

type Tasked = Exclude<BoxName, 'spring'>;
type Task = { id?: number; type?: number; value?: string };

function progressOf(player: Player, box: BoxName, { id, type, value }: Task) {
  const { today, tasks, counts } = stallsOf(player, box);
  // The value holds a deed number, counted from 1, and a target. With '2;5' the second entry of
  // BOX_DEEDS has to reach 5; a count of 7 is shown as 5 and is done.
  const [deed = 0, target = 0] = String(value).split(';').map(Number);
  const isDaily = Number(type) === DAILY;
  const count = (isDaily ? today().counts : counts).get(BOX_DEEDS[deed - 1]!) ?? 0;
  // Claims have to come from the same span as the count: a daily task's claim must lapse with the
  // day, or it could not be claimed again tomorrow.
  const claims = isDaily ? today().tasks : tasks;
  return {
    jindu: Math.min(count, target),
    isDone: count >= target,
    claims,
    status: claims.status(id!, count >= target),
  };
}

export function tasksOf(player: Player, box: Tasked): BoxTasks {
  const list = rows(BOXES[box].tasks).map((task) => {
    const { jindu, status } = progressOf(player, box, task);
    return [task.id, { id: task.id!, status, jindu }];
  });
  return { list: Object.fromEntries(list) };
}

export function claimTask(player: Player, box: Tasked, id: number): void {
  needEvent(player, BOXES[box].events.tasks);
  const task = row(BOXES[box].tasks, id);
  // Progress is worked out anew at the claim, so what the client was shown earlier doesn't matter.
  const { claims, isDone } = progressOf(player, box, task);
  claims.take(player, id, isDone, task.gifts);
}

/** Its tasks that don't start over each day. */
export const lastingTasks = (box: Tasked) =>
  rows(BOXES[box].tasks).flatMap(({ id, type }) => (Number(type) === DAILY ? [] : [id]));

/** False when the box doesn't run. */
export function countDeed(player: Player, box: Tasked, deed: BoxDeed, count: number): boolean {
  // Checked before anything is added, so deeds outside the event don't count towards it.
  if (!eventOf(player, BOXES[box].events.tasks).isOpen) return false;
  const { counts, today } = stallsOf(player, box);
  // Each deed goes into both maps, because a daily and a lasting task can count the same one.
  for (const all of [counts, today().counts]) all.set(deed, (all.get(deed) ?? 0) + count);
  return true;
}
