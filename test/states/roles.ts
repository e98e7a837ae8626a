/*
 * Passes new values for some fields of one character to `changeRole`.
 */
import type { Player } from '#server/Player';
import { changeRole, type Role } from '#server/roles/roles';

export function change(player: Player, id: number, fields: Partial<Role>): void {
  changeRole(player, id, fields);
}
