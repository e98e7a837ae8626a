import type { Player } from '#server/Player';
import { moduleLoader } from '@/core/openModule';
import type { TestGame } from '.';
import { latency } from './latency';

/** Makes the player hold exactly that many of an item, and closes the panel that announces a gain. */
export async function setStock(game: TestGame, player: Player, entry: number, amount: number): Promise<void> {
  const change = amount - player.count(entry);
  if (change > 0) player.gain([[entry, change]]);
  if (change < 0) player.spend([[entry, -change]]);
  await game.advance(100 + latency.ms);
  moduleLoader().hideGetItemPanel();
}
