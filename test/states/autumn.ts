import { COUNTED } from '#content/tables/kit/autumn';
import { feastOf, note } from '#server/activities/autumn';
import { renew } from '#server/kit';
import type { Player } from '#server/Player';

/** The player has done so much of everything that tasks count. */
export function counted(player: Player, count: number): void {
  for (const kind of COUNTED) note(player, kind, count);
  renew(player, 12845, { type: 0, id: 0 });
  renew(player, 12830, { type: 0 });
  renew(player, 12801, {});
}

/** The chosen grand prizes lie under these cards. */
export function hide(player: Player, places: readonly number[]): void {
  const feast = feastOf(player);
  feast.hidden = new Map(places.map((place, i) => [place, feast.choice[i]!]));
}
