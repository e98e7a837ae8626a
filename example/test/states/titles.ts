import type { Player } from '#server/Player';
import { titlesOf } from '../../server/handlers/titles';

/** So many titles can be bought besides. */
export function many(player: Player, count: number): void {
  const [first] = titlesOf(player);
  for (let i = 0; i < count; i++) titlesOf(player).push({ ...first!, id: 100 + i, owned: 0 });
}
