/*
 * Completes purchases directly, or pushes a status for the bounty shop.
 */
import type { Player } from '#server/Player';
import { completePurchase } from '#server/shop/products';

export function paid(player: Player, ...payIds: number[]): void {
  // In the order given, with an amount of 0; a repeated id is completed again.
  for (const payId of payIds) completePurchase(player, payId, 0);
}

export const paidMoney = (player: Player, payId: number, amount: number): void =>
  completePurchase(player, payId, amount);

export const bountyShop = (player: Player, status: number): void =>
  player.push(2037, { list: { 8: { status, start: -1, end: -1 } } });
