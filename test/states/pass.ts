/*
 * Gives a player a rotating pass, closes the opened one, or completes a purchase.
 */
import { newPeriod, passes } from '#server/features/pass/passes';
import type { Player } from '#server/Player';
import { completePurchase } from '#server/shop/products';

/** The rotating pass of that period, with so much experience. */
export function period(player: Player, number: number, exp = 860): void {
  const pass = newPeriod(number);
  pass.gain(exp);
  passes(player).rotating = pass;
  // Only the period is taken from the pass: level and experience go out as zero, whatever it has
  // gained.
  player.push(12860, { qishu: number, level: 0, exp: 0, needexp: 0, isVIP: 0, isVIP2: 0, list: {} });
}

export function newSeason(player: Player): void {
  passes(player).opened = false;
}

export function paid(player: Player, payId: number, yuan = 0): void {
  completePurchase(player, payId, yuan);
}
