import { wellOf } from '#server/activities/festival/wishes';
import type { Player } from '#server/Player';

/** So many wishes were made. */
export function wishes(player: Player, count: number): void {
  wellOf(player).count = count;
}
