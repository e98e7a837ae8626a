import { announce } from '#server/deeds';
import { type Letter, mailbox, sendMail } from '#server/mail';
import type { Player } from '#server/Player';

export const mailed = (player: Player, letter: Letter): void => sendMail(player, letter);

export function noMail(player: Player): void {
  mailbox(player).length = 0;
}

export const drew = (player: Player, count: number): void => announce(player, 'draw', { pool: 1, count });
