import type { Player } from '#server/Player';

/** Sends the player a message as it stands. */
export const tell = (player: Player, cmd: number, data: object): void => player.push(cmd, data);
