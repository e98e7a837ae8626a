/*
 * Answers the client's requests for VIP, month card, first charge and online gifts, and credits
 * payments. The first charge answer is the same for everybody; the others read the player's
 * welfare record. Times are kept in two units: `monthCardEnd` in seconds, `online.since` in
 * milliseconds.
 */
import { playerRequests } from '@/core/player/playerRequests';
import { clock } from '@/engine/clock';
import { on, onPaid, perPlayer } from '../api';

/**
 * In seconds, which is why the clock is divided by 1000 before days are added.
 */
const DAY = 86_400;
const INGOTS_A_YUAN = 10;

/** VIP, month cards and gifts for time and money: claims by row, 0 open, 1 taken. */
export const welfare = perPlayer(() => ({
  viplevel: 6,
  vipClaims: { 0: 1, 1: 1, 2: 1, 3: 0, 4: 0, 5: 0 } as Record<number, number>,
  monthCardEnd: Math.round(clock.wall() / 1000) + 17 * DAY,
  /** 1 while the greater card is owned. */
  dawnBlessing: 0,
  online: { since: clock.wall(), list: { 1: 1, 2: 0, 3: 0, 4: 0 } as Record<number, number> },
}));

on(playerRequests.reqVip[0], ({ player }) => {
  const { viplevel, vipClaims } = welfare(player);
  return { viplevel, list: vipClaims, pay_ingot: player.detail.pay_ingot };
});
on(playerRequests.reqYueka[0], ({ player }) => ({
  putong: welfare(player).monthCardEnd,
  putong_get: 0,
  chaoji: welfare(player).dawnBlessing,
  chaoji_get: 0,
  yueka_double: 0,
}));
on(playerRequests.reqFirstCharge[0], () => ({ shouchong: 1, scDay: 3, sclibao_1: 1, sclibao_2: 1, sclibao_3: 0 }));
on(playerRequests.reqOnlineGift[0], ({ player }) => {
  const { since, list } = welfare(player).online;
  return { online_time: Math.round((clock.wall() - since) / 1000), list };
});

onPaid((player, _payId, amount) => {
  const { pay_ingot, pay_ingot_real } = player.detail as Record<string, number>;
  // A payment of 6 adds 60 ingots. Only the ingots are rounded; `pay_ingot_real` grows by the
  // amount itself.
  const gained = Math.round(amount * INGOTS_A_YUAN);
  player.set({ pay_ingot: pay_ingot! + gained, pay_ingot_real: pay_ingot_real! + amount });
});
