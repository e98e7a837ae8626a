import { home } from '#server/home/home';
import type { Player } from '#server/Player';
import { GameIds } from '@/core/const/GameIds';

export const stardust = (player: Player, amount: number): void => player.gain([[GameIds.COIN_STAR, amount]]);

export function level(player: Player, value: number): void {
  home(player).level = value;
}
