import { boardOf } from '#server/activities/festival/draws';
import type { Player } from '#server/Player';

/** The shop of the anniversary is open. */
export function shopOpen(player: Player): void {
  boardOf(player, 'anniversary').count = 100;
}
