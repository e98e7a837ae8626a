/*
 * Mails a letter to a player, or empties the mailbox array in place.
 */
import { type Letter, mailbox, sendMail } from '#server/features/mail/mail';
import type { Player } from '#server/Player';

export const mailed = (player: Player, letter: Letter): void => sendMail(player, letter);

export function noMail(player: Player): void {
  mailbox(player).length = 0;
}
