import type { Player } from '#server/Player';
import { lineUp } from '#server/roles/lineUp';
import { ownedRoles } from '#server/roles/roles';
import type { Command } from '@/core/net/messages';

/** A status message of the tower (12430) or the endless mode (12450): the leader is hurt, the last follower dead. */
export function wounded(player: Player, cmd: number, potions = 2): void {
  const { js: team } = lineUp(player);
  const health = { [team[1]!]: 62, [team[3]!]: 0 };
  const js = Object.fromEntries(ownedRoles(player).map(({ js_id }) => [js_id, { hp: health[js_id] ?? 100, mp: 100 }]));
  player.push(cmd as Command, { id: -2, js, carry: { 200002: 3, 200003: 1, 200019: potions } });
}

/** Shows a newcomer's line-up, with the one-time guide at its last step. */
export function sparse(player: Player): void {
  const { js, skill } = lineUp(player);
  player.push(1940, { js: { 1: js[1]! }, pet: {}, '1_skill': { 1: skill[1]! } });
  player.push(1002, { status: 2 });
}
