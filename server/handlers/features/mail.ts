/*
 * Serves the mailbox: a list of heads, single letters, reward claims and a bulk delete. A letter's
 * `type` holds its state, and changes to it go through `change`, which also tells the client.
 * Single and bulk claims share `claim`, so both follow the same order.
 */
import { on } from '#server/api';
import { award } from '#server/award';
import { type Mail, mailbox } from '#server/features/mail/mail';
import { refuse } from '#server/kit';
import type { Player } from '#server/Player';
import { Cmd } from '@/core/net/messages';
import { MailAction, MailChange, MailState } from '@/features/mail/mailMessages';

/**
 * The list leaves out `detail` and `author`; the client gets them when it asks for a single
 * letter.
 */
const listOf = (player: Player) => ({ list: mailbox(player).map(({ detail, author, ...head }) => head) });
const find = (player: Player, id: unknown) =>
  mailbox(player).find((one) => one.id === Number(id)) ?? refuse('请求无效');
/**
 * Relies on the states being ordered: any state below CLAIMED still has its reward, whether the
 * letter has been read or not.
 */
const isClaimable = ({ icon, type }: Mail): boolean => icon > 0 && type < MailState.CLAIMED;

function change(player: Player, mail: Mail, state: number): void {
  mail.type = state;
  player.push(Cmd[2702], { ...mail, flag: MailChange.UPDATE });
}

function claim(player: Player, mail: Mail): void {
  // Marked as claimed before the award, so the letter no longer passes isClaimable by the time the
  // reward is given.
  change(player, mail, MailState.CLAIMED);
  award(player, mail.reward);
}

// Every sample account may use its mail.
on(Cmd[2700], () => {});
on(Cmd.reqAllMail, ({ player }) => listOf(player));
on(Cmd.reqMailDetail, ({ player }, { id }) => find(player, id));

on(Cmd[2702], ({ player }, { id, type }) => {
  const mail = find(player, id);
  if (type === MailAction.CLAIM) {
    if (!isClaimable(mail)) refuse('当前没有可领取的邮件');
    claim(player, mail);
    return;
  }
  // Just an unread letter moves to READ. Without this test, opening a claimed letter would set it
  // back and make its reward claimable again.
  if (mail.type === MailState.UNREAD) change(player, mail, MailState.READ);
  player.push(Cmd.reqMailDetail, mail);
});

on(Cmd.reqGetAll, ({ player }) => {
  for (const mail of mailbox(player).filter(isClaimable)) claim(player, mail);
});

// Unread letters and unclaimed rewards stay, since the client deletes without a question.
on(Cmd.reqdelete, ({ player }) => {
  const mails = mailbox(player);
  // The array is emptied and refilled in place, because `mailbox` hands out the stored array. The
  // filter runs before splice removes anything, so it still sees all letters.
  mails.splice(0, mails.length, ...mails.filter((mail) => mail.type === MailState.UNREAD || isClaimable(mail)));
  player.push(Cmd.reqAllMail, listOf(player));
});
