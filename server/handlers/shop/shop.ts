/*
 * Keeps the benefits that follow from paying: the gifts of the first charge, the noble level with
 * its gifts and drop bonus, and two month cards. The noble level isn't stored but worked out from
 * the total paid, which one payment handler raises. Another payment handler starts or extends the
 * cards. The claims and dates live in the welfare state, from which the records for the client and
 * the sales rule are built.
 */
import { VIP_LUCK } from '#content/tables/kit/drops';
import { on, onNewDay, onPaid, perPlayer } from '#server/api';
import { award } from '#server/award';
import { count, renew, row } from '#server/kit';
import type { Player } from '#server/Player';
import { Claims, DAY_SECONDS, daily, nowSeconds } from '#server/shop/gifts';
import { startOf } from '#server/shop/Purchases';
import { limitSales } from '#server/shop/products';
import { rows } from '#server/tables';
import { raiseDrops } from '#server/world/loot/spoils';
import { DefConst } from '@/core/const/DefConst';
import { GameIds } from '@/core/const/GameIds';
import { Cmd } from '@/core/net/messages';

/** The first charge, noble levels and month cards. */

const FIRST_CHARGES = [101, 102, 103, 104];
/**
 * These numbers are also the row ids in the card gift table and the keys of the daily card claims.
 */
const [ORDINARY, SUPER] = [1, 2];
const CARD_DAYS = 30;
const RENEWAL_DAYS = 3;

/** When a card ends that has so many more days from then on, in seconds: at a midnight, so that its last day is a whole one. */
const endOfCard = (from: number, days: number): number =>
  new Date(1000 * (from + days * DAY_SECONDS) - 1).setHours(24, 0, 0, 0) / 1000;

/**
 * Mind the units: firstPaidOn is in milliseconds, monthCardEnd in seconds. A mid-game player has
 * paid two days ago and taken gifts 1 and 2, so the gift of day 3 is waiting.
 */
export const welfare = perPlayer(({ isMidGame }) => ({
  /** The midnight before the first payment; 0 without one. */
  firstPaidOn: isMidGame ? startOf('day') - 2 * DAY_SECONDS * 1000 : 0,
  firstGifts: isMidGame ? new Claims(1, 2) : new Claims(),
  vipGifts: isMidGame ? new Claims(1, 2, 3) : new Claims(),
  monthCardEnd: isMidGame ? endOfCard(nowSeconds(), 17) : 0,
  /** 1 while the super card is owned. */
  dawnBlessing: 0,
  cardGifts: daily(() => new Claims()),
}));

/** In hundredths of a yuan. */
export const paidInAll = (player: Player): number => Number(player.detail.pay_ingot) || 0;

function firstCharge(player: Player) {
  const { firstPaidOn, firstGifts } = welfare(player);
  return {
    shouchong: Number(firstPaidOn > 0),
    scDay: firstPaidOn && Math.round((startOf('day') - firstPaidOn) / 1000 / DAY_SECONDS) + 1,
    ...Object.fromEntries(rows('shouchong_gift').map(({ id }) => [`sclibao_${id}`, Number(firstGifts.has(id!))])),
  };
}

// The client asks for day 1 after every payment, so a claim that isn't due is answered without a refusal.
on(Cmd.reqFirstCharge, ({ player }, { id }) => {
  const { firstGifts } = welfare(player);
  const day = id ? row('shouchong_gift', id) : null;
  // Gifts of earlier days stay claimable, since the day only has to be reached.
  if (day && day.id <= firstCharge(player).scDay && !firstGifts.has(day.id)) {
    // Award the great prize first: the toast names the goods in this order.
    award(player, String(row('mGift.parseData', day.gift2).item));
    firstGifts.take(player, day.id, true, day.gift1);
  }
  return firstCharge(player);
});

/**
 * Takes the last row whose threshold is reached, which relies on the table rising by ingot. Below
 * the first threshold the level is 0.
 */
const vipLevel = (player: Player): number => rows('mVip').findLast(({ ingot }) => paidInAll(player) >= ingot!)?.id ?? 0;
// VIP_LUCK counts in percent per level: at a value of 5, level 4 would multiply drops by 1.2.
raiseDrops((player) => 1 + (VIP_LUCK * vipLevel(player)) / 100);

export function nobility(player: Player) {
  const levels = rows('mVip');
  return {
    viplevel: vipLevel(player),
    list: levels.map(({ id }) => Number(welfare(player).vipGifts.has(id!))),
    pay_ingot: paidInAll(player),
  };
}

on(Cmd.reqVip, ({ player }) => nobility(player));
on(Cmd.reqVipFoward, () => ({}));
on(Cmd.reqGetVipReward, ({ player }, { index }) => {
  // The client counts from 0 and the rows from 1, so index 2 claims the gift of level 3.
  const { id, gift } = row('mVip', count(index + 1));
  welfare(player).vipGifts.take(player, id, nobility(player).viplevel >= id, gift);
  player.push(Cmd.reqVip, nobility(player));
});

const isCardHeld = (player: Player, card: number): boolean =>
  card === ORDINARY ? welfare(player).monthCardEnd > nowSeconds() : welfare(player).dawnBlessing === 1;

export const holdsBothCards = (player: Player): boolean => isCardHeld(player, ORDINARY) && isCardHeld(player, SUPER);

/** The record of the month cards; their red point goes ahead of it. */
function monthCards(player: Player) {
  const { monthCardEnd, dawnBlessing, cardGifts } = welfare(player);
  const isTaken = (card: number) => cardGifts().has(card);
  // A card that has run out raises no red point, even if today's gift wasn't taken.
  const isDue = [ORDINARY, SUPER].some((card) => isCardHeld(player, card) && !isTaken(card));
  player.push(Cmd[1441], { [DefConst.RP_YK]: Number(isDue) });
  return {
    putong: monthCardEnd,
    putong_get: Number(isTaken(ORDINARY)),
    chaoji: dawnBlessing,
    chaoji_get: Number(isTaken(SUPER)),
    yueka_double: 0,
  };
}

on(Cmd.reqYueka, ({ player }, { type }) => {
  if (type) {
    const { id, gift2 } = row('mGift.parseYuekaGift', type);
    // The card has to be held at the moment of claiming. The claims start afresh each day, so
    // gift2 can be had once a day.
    welfare(player).cardGifts().take(player, id, isCardHeld(player, id), gift2);
  }
  return monthCards(player);
});

onNewDay((player) => {
  // An id or type of 0 asks for the record without claiming anything.
  renew(player, Cmd.reqFirstCharge, { id: 0 });
  renew(player, Cmd.reqYueka, { type: 0 });
});

limitSales((player, payId) => {
  const { firstPaidOn, monthCardEnd, dawnBlessing } = welfare(player);
  if (FIRST_CHARGES.includes(payId)) return !firstPaidOn;
  // The introductory card is sold only to players who have never had an ordinary card, as the end
  // stays set after it has passed.
  if (payId === GameIds.PAY_FIRSTPUTONG) return monthCardEnd === 0;
  // A renewal is possible from 3 days before the end. After the end the difference is negative, so
  // it passes too.
  if (payId === GameIds.PAY_PUTONG) return monthCardEnd - nowSeconds() <= RENEWAL_DAYS * DAY_SECONDS;
  return payId !== GameIds.PAY_CHAOJI || !dawnBlessing;
});

onPaid((player, payId) => {
  const state = welfare(player);
  const isOrdinary = payId === GameIds.PAY_PUTONG || payId === GameIds.PAY_FIRSTPUTONG;
  // A renewal adds to the time that is left, while a card that has run out starts from now. Bought
  // on 1 June at 10:00, it ends at the midnight that closes 1 July.
  if (isOrdinary) state.monthCardEnd = endOfCard(Math.max(state.monthCardEnd, nowSeconds()), CARD_DAYS);
  else if (payId === GameIds.PAY_CHAOJI) state.dawnBlessing = 1;
  else return;
  // gift1 comes once with the purchase, unlike the daily gift2.
  const { gift1 } = row('mGift.parseYuekaGift', isOrdinary ? ORDINARY : SUPER);
  award(player, String(row('mGift.parseData', gift1).item));
  player.push(Cmd.reqYueka, monthCards(player));
});

onPaid((player, _payId, amount) => {
  // A purchase completed with amount 0, as for coupons, counts neither as a first payment nor
  // towards the noble level.
  if (!(amount > 0)) return;
  // Rounding is needed because 100 * 19.99 falls just short of 1999.
  const total = paidInAll(player) + Math.round(100 * amount);
  // Keeps the date of the first payment when later ones follow.
  welfare(player).firstPaidOn ||= startOf('day');
  // The total is stored before the pushes, because the noble level is worked out from it.
  player.set({ pay_ingot: total, pay_ingot_real: total });
  player.push(Cmd.reqFirstCharge, firstCharge(player));
  player.push(Cmd.reqVip, nobility(player));
});
