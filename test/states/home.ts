import { home } from '#server/home/home';
import type { Player } from '#server/Player';
import { GameIds } from '@/core/const/GameIds';

export function stardust(player: Player, amount: number): void {
  player.gain([[GameIds.COIN_STAR, amount]]);
}

export function level(player: Player, value: number): void {
  home(player).level = value;
}

/** All that the next levels of the dormitory cost. */
export function wealth(player: Player): void {
  player.gain(
    [GameIds.COIN_WOOD, GameIds.ITEM_COIN_FN, GameIds.COIN_RED_EQU, GameIds.COIN_SYJH].map((id) => [id, 1e6]),
  );
}
