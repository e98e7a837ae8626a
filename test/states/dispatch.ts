/*
 * Ends the player's errands through the server's own function.
 */
import { endErrands } from '#server/home/dispatch';
import type { Player } from '#server/Player';

export const end = (player: Player): void => endErrands(player);
