import { home, now } from '#server/home/home';
import type { Player } from '#server/Player';
import { changeRole } from '#server/roles/roles';
import { rows } from '#server/tables';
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

/** The longest idle time that a home can have: the highest lodge with the card, and its residents are the best of friends. */
export function longestIdle(player: Player): void {
  const residents = rows('mRole.parseRole').filter(({ star }) => star !== 4);
  const state = home(player);
  Object.assign(state, { level: 20, hasCard: true, residents: residents.slice(0, 10).map(({ id }) => Number(id)) });
  for (const id of state.residents) changeRole(player, id, { jihuo: 1, haogan_level: 10 });
}

export function idleSince(player: Player, hours: number): void {
  home(player).woodSince = now() - 3600 * hours;
}
