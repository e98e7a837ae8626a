/*
 * Keeps one player's sign-in days, piggy bank and fund for one run of the spring event. Requests
 * reach this state through savingsOf, which replaces it when the event's start changes and counts
 * today's sign-in while the event is open. Investing and claiming a part both end in payParts,
 * which pays the difference between what is due in total and what was paid before. Claims go
 * through needEvent and their own conditions before anything is handed out.
 */
import { FUND_TOKEN } from '#content/tables/kit/festivalBoxes';
import { perPlayer } from '#server/api';
import { award } from '#server/award';
import { eventOf, needEvent } from '#server/calendar';
import { refuse, row } from '#server/kit';
import type { Player } from '#server/Player';
import { YUAN_LATELY } from '#server/past';
import { Claims, giveGift } from '#server/shop/gifts';
import { startOf } from '#server/shop/Purchases';
import { rows } from '#server/tables';
import { GameIds } from '@/core/const/GameIds';
import type { AnswerOf } from '@/core/net/messages';
import { addDays } from '@/core/time/days';
import { clock } from '@/engine/clock';
import { TrackLadder } from '../TrackLadder';

/** What several festival boxes show as one: the sign-in, the piggy bank and the fund. */

export const SPRING = 1002;
const PLAN = 1;
/** Parts are due from the day after this one. */
const LAST_SAVING_DAY = 3;

class Savings {
  /** On how many days the player has signed in, and which was the last one. */
  private logins = { days: 0, last: 0 };
  /** Those whose reward is claimed. */
  readonly days = new Claims();
  hasGift = false;
  invested = 0;
  parts = 0;
  /** Stones that were paid out for these parts. */
  paid = 0;
  readonly fund = new TrackLadder({
    levels: rows('ChunJieBoxData.parse_ht_cjhd_zl01_02'),
    tasks: rows('ChunJieBoxData.parse_ht_cjhd_zl01_03'),
    token: FUND_TOKEN,
  });

  constructor(
    readonly start: number,
    player: Player,
    today: number,
  ) {
    if (!player.isMidGame) return;
    // Today is left out because renew adds it on the same access while the event is open: on day 4
    // this sets 3, and renew makes it 4.
    this.logins.days = today - 1;
    this.days = new Claims(1, 2, 3);
    this.invested = YUAN_LATELY;
    this.fund.begin(player, 640, 4);
  }

  get signedIn(): number {
    return this.logins.days;
  }

  /** Once a day. */
  renew(): void {
    const today = startOf('day');
    // The day's start serves as a marker, so further calls on the same day leave the count alone.
    // Days without a visit are skipped, not made up for.
    if (this.logins.last !== today) this.logins = { days: this.logins.days + 1, last: today };
    this.fund.renewTasks();
  }
}

const kept = perPlayer((): { savings: Savings | null } => ({ savings: null }));

export function savingsOf(player: Player): Savings {
  const { start, day } = eventOf(player, SPRING);
  const own = kept(player);
  // A missing state also differs from the start, so this covers the first access and a new run of
  // the event. What was left unclaimed in the earlier run is dropped with the old object.
  if (own.savings?.start !== start) own.savings = new Savings(start, player, day);
  if (eventOf(player, SPRING).isOpen) own.savings.renew();
  return own.savings;
}

const sheet = () => rows('ChunJieBoxData.parseQd14');

export function signInOf(player: Player): AnswerOf<13111> {
  const { days, signedIn } = savingsOf(player);
  const list = sheet().map(({ day }) => [day, Number(days.has(day!))]);
  // Capped at the number of rows, as the sign-in count itself can go on rising while the event
  // runs.
  return { day: Math.min(sheet().length, signedIn), list: Object.fromEntries(list) };
}

export const signInDays = () => sheet().map(({ id }) => id);

export function claimDay(player: Player, id: number): void {
  needEvent(player, SPRING);
  const { day, rewards } = row('ChunJieBoxData.parseQd14', id);
  savingsOf(player).days.take(player, id, signInOf(player).day >= day, rewards);
}

export function piggyBank(player: Player): AnswerOf<13100> {
  const { start, hasGift, invested, parts } = savingsOf(player);
  const time = Math.round(start / 1000);
  return {
    free: Number(hasGift),
    day: eventOf(player, SPRING).day,
    times: parts,
    ht_cjhd_tzhk_ingot: invested,
    tzhk_time: time,
  };
}

const plan = () => row('ChunJieBoxData.parse_ht_cjhd_tzhk01', PLAN);

/** Pays out what the parts that were claimed are worth now. */
function payParts(player: Player, savings: Savings): void {
  const { beilv, lbdata } = plan();
  // Computed from the total and not part by part, so rounding never adds up. If 10 stones are
  // spread over 3 parts, the totals due are 3, 7 and 10, and the payments are 3, 4 and 3.
  const due = Math.round((10 * savings.invested * beilv * savings.parts) / Number(lbdata));
  if (due > savings.paid) award(player, [[GameIds.ITEM_STONE_YCS, due - savings.paid]]);
  savings.paid = due;
}

/** Who invests more when parts are claimed already gets the difference at once. */
export function invest(player: Player, yuan: number): void {
  const savings = savingsOf(player);
  const { isOpen, start } = eventOf(player, SPRING);
  // Money that comes after the investing period is ignored without a refusal, since the payment
  // itself has already been made elsewhere.
  if (!isOpen || clock.wall() >= addDays(start, Number(plan().tzdata))) return;
  savings.invested += yuan;
  // With no part claimed the amount due is 0 and nothing is paid. With 2 of 5 parts claimed, a
  // rise from 100 to 150 at a beilv of 2 lifts it from 800 to 1200, so 400 follow at once.
  payParts(player, savings);
}

export function claimGift(player: Player): void {
  needEvent(player, SPRING);
  const savings = savingsOf(player);
  if (savings.hasGift) refuse('已领取');
  giveGift(player, Number(plan().rewards));
  savings.hasGift = true;
}

export const partNumbers = () => Array.from({ length: Number(plan().lbdata) }, (_, i) => i);

export function claimPart(player: Player): void {
  const { day } = needEvent(player, SPRING);
  const savings = savingsOf(player);
  const count = Number(plan().lbdata);
  // On day 3 the limit is 0 and every claim is refused; day 4 allows one part and day 6 three, up
  // to the count of the plan. Parts that were missed can be caught up, one with each call.
  if (!savings.invested || savings.parts >= Math.min(count, day - LAST_SAVING_DAY)) refuse('条件未达成');
  savings.parts++;
  payParts(player, savings);
}

export const fundOf = (player: Player): AnswerOf<13112> => ({
  open: Number(eventOf(player, SPRING).isOpen),
  list: { 1: savingsOf(player).fund.record() },
});

/** The track of the fund that a pay id unlocks. */
export function trackSoldAs(payId: number): number | undefined {
  // Only the first row is read, as entries of track and pay id: '1;501|2;502' gives track 2 for
  // the pay id 502. Without a row the text parses to no id, and the answer is undefined.
  const entries = String(rows('ChunJieBoxData.parse_hd_tyzl')[0]?.payid).split('|');
  const entry = entries.map((one) => one.split(';').map(Number)).find(([, id]) => id === payId);
  return entry?.[0];
}
