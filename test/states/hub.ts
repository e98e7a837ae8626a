import type { Player } from '#server/Player';
import type { Command } from '@/core/net/messages';

/** Sends the player a message as it stands. */
export const tell = (player: Player, cmd: number, data: object): void => player.push(cmd as Command, data);
