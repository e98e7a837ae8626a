/*
 * Sells the packs and pays out the recharge ladders and tasks of three festival boxes, and runs
 * the savings, the fund, the exchange shops and what monsters drop for the festivals. Tables of
 * command numbers by box let one set of handlers serve all three boxes. What a player does comes
 * in through payments, counted actions, logins and gains; it is noted in its module first, and the
 * states that it may have changed are renewed after that.
 */
import { FUND_TOKEN, NEW_YEAR_COINS, SPRING_COINS } from '#content/tables/kit/festivalBoxes';
import { LOT } from '#server/activities/festival/draws';
import * as savings from '#server/activities/festival/savings';
import * as shops from '#server/activities/festival/shops';
import * as stalls from '#server/activities/festival/stalls';
import { BOX_NAMES, type BoxDeed, type BoxName } from '#server/activities/festival/stalls';
import type { TrackLadder } from '#server/activities/TrackLadder';
import { on, onEnter, onNewDay, onPaid } from '#server/api';
import { eventOf } from '#server/calendar';
import { onCounted } from '#server/counted';
import { onDeed } from '#server/deeds';
import { refuse, renew } from '#server/kit';
import type { Player } from '#server/Player';
import { limitSales } from '#server/shop/products';
import { Cmd } from '@/core/net/messages';
import { random } from '@/engine/random';

/** The stalls of the festival boxes. Claims have no answer that says anything: the new state follows them. */

const LADDERS = [1, 2];

/** By box: its packs, its ladders and its tasks. */
const STATES = {
  classic: { packs: 12546, charges: 12548, tasks: 12544 },
  spring: { packs: 13109, charges: 13107 },
  newYear: { packs: 13036, charges: 13034, tasks: 13038 },
} as const;

/**
 * The keys must match those of STATES, as the loops below look up both tables by the same box.
 */
const CLAIMS = {
  classic: { pack: 12547, charge: 12549, task: 12545 },
  spring: { pack: 13110, charge: 13108 },
  newYear: { pack: 13037, charge: 13035, task: 13039 },
} as const;

for (const box of BOX_NAMES) {
  const state = STATES[box];
  const claim = CLAIMS[box];
  on(state.packs, ({ player }) => stalls.packsOf(player, box));
  on(state.charges, ({ player }, { type }) => stalls.chargesOf(player, box, type));
  on(claim.pack, ({ player }, { id }) => {
    stalls.buyPack(player, box, id);
    renew(player, state.packs, {});
  });
  on(claim.charge, ({ player }, { id }) => {
    // The claim carries only the id of the step; claimCharge returns which ladder it stands on, so
    // only that one is renewed.
    const type = stalls.claimCharge(player, box, id);
    renew(player, state.charges, { type });
  });
}

// The spring box has no tasks in either table, so it is left out here.
for (const box of ['classic', 'newYear'] as const) {
  const { tasks } = STATES[box];
  on(tasks, ({ player }) => stalls.tasksOf(player, box));
  on(CLAIMS[box].task, ({ player }, { id }) => {
    stalls.claimTask(player, box, id);
    renew(player, tasks, {});
  });
}

const isSpring = (player: Player): boolean => eventOf(player, savings.SPRING).isOpen;

function renewBox(player: Player, box: BoxName): void {
  // The event of the packs decides for the ladders too: while it is closed, neither is renewed.
  if (!eventOf(player, stalls.BOXES[box].events.packs).isOpen) return;
  renew(player, STATES[box].packs, {});
  for (const type of LADDERS) renew(player, STATES[box].charges, { type });
}

const [CLAIM_PART, CLAIM_GIFT] = [1, 2];
on(Cmd.req13100, ({ player }, { type }) => {
  // Any other type, such as the 0 of the renewals, claims nothing and only reads the state.
  if (type === CLAIM_PART) savings.claimPart(player);
  if (type === CLAIM_GIFT) savings.claimGift(player);
  return savings.piggyBank(player);
});
on(Cmd.req13111, ({ player }, { id }) => {
  if (id) savings.claimDay(player, id);
  return savings.signInOf(player);
});
on(Cmd.req13112, ({ player }) => savings.fundOf(player));
on(Cmd.req13113, ({ player }) => {
  if (!isSpring(player)) refuse('活动已经结束了');
  // The result of claim says whether there was anything to hand out; with nothing due, the request
  // is refused.
  if (!savings.savingsOf(player).fund.claim(player)) refuse('当前没有奖励可领取！');
  renew(player, Cmd.req13112, {});
});

limitSales(stalls.canBuy);
limitSales((player, payId) => {
  const track = savings.trackSoldAs(payId);
  // Pay ids that stand for no track pass here. A track can be bought once, and only while the
  // spring event is open.
  return !track || (isSpring(player) && !savings.savingsOf(player).fund.owned.has(track));
});
onPaid((player, payId, yuan) => {
  for (const box of BOX_NAMES) {
    stalls.notePayment(player, box, payId, yuan);
    renewBox(player, box);
  }
  // Outside the loop, so that a payment is invested once and not once for each box.
  savings.invest(player, yuan);
  if (isSpring(player)) renew(player, Cmd.req13100, { type: 0 });
  const track = savings.trackSoldAs(payId);
  if (track) savings.savingsOf(player).fund.owned.add(track);
  if (track) renew(player, Cmd.req13112, {});
});

function note(player: Player, deed: BoxDeed, count: number): void {
  for (const box of ['classic', 'newYear'] as const) {
    if (stalls.countDeed(player, box, deed, count)) renew(player, STATES[box].tasks, {});
  }
}
function noteForFund(player: Player, deed: Parameters<TrackLadder['count']>[1], count: number): void {
  if (!isSpring(player)) return;
  if (savings.savingsOf(player).fund.count(player, deed, count)) renew(player, Cmd.req13112, {});
}
onCounted((player, kind, count) => {
  // These two kinds aren't deeds of the boxes' tasks; the fund below counts them all the same.
  if (kind !== 'purchase' && kind !== 'decomposed') note(player, kind, count);
  noteForFund(player, kind, count);
});
/**
 * A login counts at the change of day as well, so that a player who stays online isn't left behind
 * one who enters anew.
 */
const today = (player: Player) => {
  note(player, 'login', 1);
  noteForFund(player, 'login', 1);
};
onEnter(({ player }) => today(player));
onNewDay((player) => {
  today(player);
  for (const box of BOX_NAMES) renewBox(player, box);
  if (!isSpring(player)) return;
  renew(player, Cmd.req13100, { type: 0 });
  renew(player, Cmd.req13111, { id: 0 });
  renew(player, Cmd.req13105, {});
  renew(player, Cmd.req13032, {});
});

onDeed('gained', (player, { entry, count }) => {
  // Every gain is noted for the shops, before the return that lets only fund tokens through.
  shops.noteGain(player, entry, count);
  if (entry !== FUND_TOKEN || !isSpring(player)) return;
  savings.savingsOf(player).fund.gain(count);
  renew(player, Cmd.req13112, {});
});

/** What monsters carry while a festival lasts: its first currency now and then, lords also the second one and a lot. */
const DROPS = [
  [savings.SPRING, ...SPRING_COINS],
  [3003, ...NEW_YEAR_COINS],
] as const;
const LUCK = 0.3;
onDeed('kill', (player, { isBoss }) => {
  for (const [event, common, rare] of DROPS) {
    if (!eventOf(player, event).isOpen) continue;
    // With random() at 0.2 a common monster leaves one coin, at 0.3 none. A lord leaves five
    // without a draw of luck.
    if (isBoss || random() < LUCK) player.gain([[common, isBoss ? 5 : 1]]);
    if (isBoss) {
      // A lord pays this for each open festival, so with both open it leaves two lots.
      player.gain([
        [rare, 2],
        [LOT, 1],
      ]);
    }
  }
});

on(Cmd.req13105, ({ player }) => ({
  list: shops.goodsFor(player, 'spring'),
  cjhd_gp_1: shops.totalOf(player, SPRING_COINS[0]),
}));
on(Cmd.req13106, ({ player }, { id, num }) => {
  shops.exchange(player, 'spring', id, num);
  renew(player, Cmd.req13105, {});
  return {};
});
on(Cmd.req13032, ({ player }) => ({
  list: shops.goodsFor(player, 'newYear'),
  ydhd_gp_1: shops.totalOf(player, NEW_YEAR_COINS[0]),
  ydhd_gp_2: shops.totalOf(player, NEW_YEAR_COINS[1]),
}));
on(Cmd.req13033, ({ player }, { id, num }) => {
  shops.exchange(player, 'newYear', id, num);
  renew(player, Cmd.req13032, {});
});
on(Cmd.req13224, ({ player }) => shops.anniversaryGoods(player));
on(Cmd.req13225, ({ player }, { id }) => {
  shops.exchangeAt(player, id);
  renew(player, Cmd.req13224, {});
});
on(Cmd.req13226, ({ player }) => {
  shops.renewGoods(player);
  renew(player, Cmd.req13224, {});
});
