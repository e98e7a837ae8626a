import type { Player } from '#server/Player';

/** Other values in the player's record: `given('player.has', { level: 3, ingot: 0 })`. */
export const has = (player: Player, values: Parameters<Player['set']>[0]): void => player.set(values);
