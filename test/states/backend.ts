import { hunts, together } from '#server/handlers/activities/backend/bounties';
import { renew } from '#server/kit';
import type { Player } from '#server/Player';

/** What the player has defeated, and how much more than usual all players together. */
export function defeated(player: Player, own: number, more = 0): void {
  hunts(player).kills = own;
  together(player.server).kills = more;
  renew(player, 12530, {});
}
