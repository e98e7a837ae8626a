import type { Player } from '#server/Player';
import { completePurchase } from '#server/products';

export function paid(player: Player, ...payIds: number[]): void {
  for (const payId of payIds) completePurchase(player, payId, 0);
}
