import type { Player } from '#server/Player';
import { seeded } from '#server/world/testRun';
import { setRandom } from '@/engine/random';

/** Other values in the player's record: `given('player.has', { level: 3, ingot: 0 })`. */
export const has = (player: Player, values: Parameters<Player['set']>[0]): void => player.set(values);

/** Seeds the server's random numbers. */
export const luck = (_player: Player, seed: number): void => setRandom(seeded(seed));
