/*
 * Merges levels into the player's skill records; skills that aren't named keep theirs.
 */
import { announce } from '#server/deeds';
import { passiveSkills } from '#server/handlers/roles/skills';
import type { Player } from '#server/Player';
import { battleSkills } from '#server/roles/lineUp';

export function passive(player: Player, levels: Record<number, number>): void {
  Object.assign(passiveSkills(player), levels);
  // Comes after the merge, so that whoever reacts finds the new levels.
  announce(player, 'grown', {});
}

export function adventure(player: Player, levels: Record<number, number>): void {
  Object.assign(battleSkills(player), levels);
}
