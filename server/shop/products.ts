import { Cmd } from '@/core/net/messages';
import { paidHandlers } from '../api';
import { isAwarded } from '../award';
import type { Player } from '../Player';

/** What is sold for money or coupons. A feature says when its pay ids are on sale, and delivers in `onPaid`. */

type SaleRule = (player: Player, payId: number) => boolean;

const saleRules: SaleRule[] = [];

/** The rule answers false for a pay id of its feature that the player can't buy now, and true for all others. */
export function limitSales(rule: SaleRule): void {
  saleRules.push(rule);
}

export const isOnSale = (player: Player, payId: number): boolean => saleRules.every((rule) => rule(player, payId));

/** Delivers a product and reports it to the client; `amount` is the money paid, 0 with coupons. */
export function completePurchase(player: Player, payId: number, amount: number): void {
  for (const handler of paidHandlers) handler(player, payId, amount);
  player.push(Cmd[1745], { type: payId, value: 1 });
  if (!isAwarded(player)) player.session?.toast('购买成功');
}
