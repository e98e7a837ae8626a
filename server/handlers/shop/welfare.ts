/*
 * Hands out the recurring gifts: for signing in, for time online, for recharges by day and in
 * total, and for codes. One state per player holds the lasting claims together with a part that
 * starts afresh each day. Most requests do double duty: with an id or type they claim first, then
 * they answer the record, so the client sees the claim at once. A payment raises the day's sum and
 * the number of paid days, on which the tiers and the two rebate series rest.
 */
import { on, onEnter, onNewDay, onPaid, perPlayer } from '#server/api';
import { collect, mailRewards } from '#server/features/mail/rewards';
import { count, refuse, renew, row } from '#server/kit';
import type { Player } from '#server/Player';
import { Claims, daily, giveGift, nowSeconds } from '#server/shop/gifts';
import { rows } from '#server/tables';
import { GameIds } from '@/core/const/GameIds';
import { Cmd } from '@/core/net/messages';
import { paidInAll } from './shop';

/** Sign-in, time online, the rewards for recharging, gift codes and the gift of the mini-game host. */

const SERIES_DAYS = 30;
/** Gifts by code. */
const CODES = new Map([
  ['WELCOME', 5005],
  ['STARFIRE', 5003],
]);
/**
 * The same gift as one of the codes brings, but its claim is kept apart, so a player can have
 * both.
 */
const HOST_GIFT = 5003;

const perks = perPlayer((player) => {
  const { isMidGame, detail } = player;
  const state = {
    signedDays: isMidGame ? Math.min(9, Number(detail.day_reg) - 1) : 0,
    /** Days with a recharge. */
    paidDays: isMidGame ? Math.min(4, Number(detail.day_reg) - 1) : 0,
    milestones: isMidGame ? new Claims(1) : new Claims(),
    rebates: isMidGame ? new Claims(1, 2) : new Claims(),
    codes: new Claims(),
    hostGift: new Claims(),
    today: daily(
      () => ({
        isSigned: false,
        onlineSince: nowSeconds(),
        online: new Claims(),
        paid: 0,
        tiers: new Claims(),
      }),
      // Unclaimed rewards for recharging come by mail when the day has ended.
      (ended) => mailRewards(player, '每日充值', collect(tierIds().map((id) => () => takeTier(player, ended, id)))),
    ),
  };
  // A mid-game player starts with 400 seconds already on the clock.
  if (isMidGame) state.today().onlineSince -= 400;
  return state;
});

const tierIds = () => rows('mPay.parseDailyReward').map(({ id }) => id!);

/**
 * Takes the day's state as a parameter, so that claims of today and the mail for an ended day
 * follow the same rule.
 */
function takeTier(player: Player, { paid, tiers }: { paid: number; tiers: Claims }, id: number): void {
  const { need_pay, reward } = row('mPay.parseDailyReward', id);
  tiers.take(player, id, paid >= need_pay, reward);
}

const byId = <Row extends { id?: number }>(all: readonly Row[], value: (one: Row) => number) =>
  Object.fromEntries(all.map((one) => [one.id, value(one)]));

on(Cmd.req3516, ({ player }, { type }) => {
  const state = perks(player);
  const today = state.today();
  const calendar = rows('mGift.parseDailyQianDao');
  // Wraps only before signing. With a calendar of 30 days the last sign-in still shows 30 on that
  // day, and the next day starts again at 0.
  if (!today.isSigned) state.signedDays %= calendar.length;
  if (type) {
    if (today.isSigned) refuse('已领取');
    // The number of signed days is also the index of the next gift, so it is read before it is
    // raised.
    giveGift(player, calendar[state.signedDays++]!.gift);
    today.isSigned = true;
  }
  return { day: state.signedDays, today: Number(today.isSigned) };
});

on(Cmd.reqOnlineGift, ({ player }, { id }) => {
  const { onlineSince, online } = perks(player).today();
  // Counts from when the day's record was made, so time spent away on the same day is included.
  const seconds = nowSeconds() - onlineSince;
  // The table gives times in milliseconds: 600000 is reached after 600 seconds.
  const isReached = ({ time = 0 }) => 1000 * seconds >= time;
  const reward = id ? row('mGift.parseOnlineReward', id) : null;
  if (reward) online.take(player, reward.id, isReached(reward), reward.gift);
  return {
    online_time: seconds,
    list: byId(rows('mGift.parseOnlineReward'), (one) => online.status(one.id!, isReached(one))),
  };
});

on(Cmd.reqHistoryPayInfo, ({ player }, { id }) => {
  const { milestones } = perks(player);
  const isReached = ({ ingot = 0, condition = 0 }) =>
    paidInAll(player) >= 100 * ingot && (!condition || milestones.has(condition));
  const reward = id ? row('mGift.parseHistoryPay', id) : null;
  if (reward) milestones.take(player, reward.id, isReached(reward), reward.gift);
  return {
    pay_ingot_ldhd: paidInAll(player),
    list: byId(rows('mGift.parseHistoryPay'), (one) => milestones.status(one.id!, isReached(one))),
  };
});

on(Cmd.reqDailyPayInfo, ({ player }, { id }) => {
  const today = perks(player).today();
  // Claims before the status is read, so that the answer already shows the tier as taken.
  if (id) takeTier(player, today, id);
  const { paid, tiers } = today;
  return {
    pay: paid,
    status: rows('mPay.parseDailyReward').map((one) => tiers.status(one.id!, paid >= one.need_pay!)),
  };
});

/** The second series begins when all of the first is claimed. */
function rebates(player: Player) {
  const { paidDays, rebates: claims } = perks(player);
  const keys = Array.from({ length: 2 * SERIES_DAYS }, (_, i) => i + 1);
  // Paying on more than 30 days isn't enough for the second series while a gift of the first is
  // unclaimed.
  const type = keys.slice(0, SERIES_DAYS).every((key) => claims.has(key)) ? 2 : 1;
  // With 34 paid days the first series shows 30 and the second 4.
  const days = Math.min(SERIES_DAYS, paidDays - (type - 1) * SERIES_DAYS);
  return {
    days,
    type,
    rem: days,
    list: Object.fromEntries(keys.map((key) => [key, claims.status(key, key <= paidDays)])),
  };
}

on(Cmd.reqDailyPay30Info, ({ player }, { id }) => {
  if (id) {
    const key = count(id, 2 * SERIES_DAYS);
    // With the 1 taken off below, key 1 gives DAILY_PAY_START itself and key 31 gives
    // DAILY_PAY_START2.
    const gift = key > SERIES_DAYS ? GameIds.DAILY_PAY_START2 + key - SERIES_DAYS : GameIds.DAILY_PAY_START + key;
    perks(player).rebates.take(player, key, key <= perks(player).paidDays, gift - 1);
  }
  return rebates(player);
});

// Settles a day that has ended meanwhile.
onEnter(({ player }) => void perks(player).today());
onNewDay((player) => {
  renew(player, Cmd.req3516, { type: 0 });
  renew(player, Cmd.reqOnlineGift, { id: 0 });
  renew(player, Cmd.reqDailyPayInfo, { id: 0 });
});

onPaid((player, _payId, amount) => {
  const state = perks(player);
  // Has to come before the sum is raised: a sum of 0 is how the first payment of the day is known.
  // Further payments that day don't add a paid day.
  if (amount > 0 && state.today().paid === 0) state.paidDays++;
  state.today().paid += Math.round(100 * amount);
  for (const cmd of [Cmd.reqHistoryPayInfo, Cmd.reqDailyPayInfo, Cmd.reqDailyPay30Info]) renew(player, cmd, { id: 0 });
});

on(Cmd.reqGetCodeReward, ({ player }, { code }) => {
  // Spaces around the code and its case don't matter.
  const gift = CODES.get(String(code).trim().toUpperCase()) ?? refuse('激活码无效');
  // The claim is kept by gift, so two codes for the same gift would count as one.
  perks(player).codes.take(player, gift, true, gift);
});

on(Cmd.req12724, ({ player }, { type }) => {
  const { hostGift } = perks(player);
  if (type) hostGift.take(player, HOST_GIFT, true, HOST_GIFT);
  return { status: Number(hostGift.has(HOST_GIFT)) };
});
