/*
 * Runs a lucky wheel that is paid for with points earned by recharging. Each week has its own
 * state, and points are worked out from the sum paid and the points spent. A spin fixes the prize
 * at once but sets it aside, and deliver hands it out on a later request. When a week ends, its
 * remaining points are spun for and the prizes are mailed.
 */
import { on, onEnter, onNewDay, onPaid, perPlayer } from '#server/api';
import { collect, mailRewards } from '#server/features/mail/rewards';
import { refuse } from '#server/kit';
import type { Player } from '#server/Player';
import { YUAN_LATELY } from '#server/past';
import { giveGift, weekly } from '#server/shop/gifts';
import { rows } from '#server/tables';
import { Cmd } from '@/core/net/messages';
import { random } from '@/engine/random';

const SPIN_COST = 10;
const RESET_COST = 50;
const WHEELS = 2;

const freshWheel = () => ({ paid: 0, spent: 0, type: 1, won: new Set<number>() });
type Wheel = ReturnType<typeof freshWheel>;

const wheels = perPlayer((player) => {
  // The points that are left when the week has ended are spun for, and the prizes come by mail.
  const thisWeek = weekly(freshWheel, (ended) => {
    // 57 points make 5 spins. They run on the ended week's state, so the new week isn't touched.
    const spins = Array.from({ length: Math.floor(pointsOf(ended) / SPIN_COST) }, () => () => {
      giveGift(player, slotsOf(ended)[spin(ended)]!.gift);
    });
    mailRewards(player, '幸运转盘', collect(spins));
  });
  if (player.isMidGame) thisWeek().paid = YUAN_LATELY;
  return thisWeek;
});
const wheel = (player: Player) => wheels(player)();

/** Gifts that are handed out when the pointer has stopped. */
const undelivered = perPlayer((): number[] => []);

const slotsOf = (state: Wheel) => rows('mPay.parseWheel').filter(({ type }) => type === state.type);
const tiersOf = ({ paid }: Wheel) => rows('mPay.parseZhuanPanJifen').filter(({ need_money }) => paid >= need_money!);
/**
 * Each tier reached adds its points. Tiers of 10 and 20 points with 10 spent leave 20.
 */
const pointsOf = (state: Wheel) => tiersOf(state).reduce((sum, { jifen }) => sum + jifen!, 0) - state.spent;

function record(player: Player) {
  const state = wheel(player);
  return {
    jljf_list: tiersOf(state)
      .map(({ id }) => id)
      .join(','),
    hhzp_ingot: state.paid,
    jifen: pointsOf(state),
    type: state.type,
    get_list: slotsOf(state).map((_, i) => Number(state.won.has(i))),
  };
}

const tell = (player: Player) => player.push(Cmd.req1471, record(player));
// Settles a week that has ended meanwhile.
onEnter(({ player }) => void wheel(player));
onNewDay(tell);
onPaid((player, _payId, yuan) => {
  // Kept in whole yuan, unlike the hundredths of the daily sum in welfare.ts.
  wheel(player).paid += yuan;
  tell(player);
});

function spend(state: Wheel, points: number): void {
  if (pointsOf(state) < points) refuse('积分不足');
  state.spent += points;
}

/** Answers the slot that is won. */
function spin(state: Wheel): number {
  // Leaves out slots already won, so a prize can't come twice before a reset. With none left the
  // pick is undefined and the spin is refused.
  const open = [...slotsOf(state).keys()].filter((slot) => !state.won.has(slot));
  const slot = open[Math.floor(random() * open.length)] ?? refuse('奖品已全部抽完，重置后可以继续');
  // Refuses when points are short, before the slot is marked as won.
  spend(state, SPIN_COST);
  state.won.add(slot);
  return slot;
}

function deliver(player: Player): void {
  // Empties the list before giving, so a second request finds nothing to pay out again.
  for (const gift of undelivered(player).splice(0)) giveGift(player, gift);
  tell(player);
}

// A spin that was cut off by a lost connection is paid out at the next visit.
for (const cmd of [1471, 1472] as const) on(cmd, ({ player }) => deliver(player));
on(Cmd.req1478, () => {});

on(Cmd.req1470, ({ player }) => {
  const state = wheel(player);
  const slot = spin(state);
  // Keeps the gift and not the slot, because a reset changes what the slots hold.
  undelivered(player).push(slotsOf(state)[slot]!.gift!);
  return { pos: slot + 1 };
});

on(Cmd.req1474, ({ player }) => {
  const state = wheel(player);
  spend(state, RESET_COST);
  // Slot numbers refer to the current set of prizes, so they are cleared before the type goes from
  // 1 to 2 or back.
  state.won.clear();
  state.type = (state.type % WHEELS) + 1;
  deliver(player);
});
