/*
 * Sends mail requests and turns the server's mail messages into the shared `mailInfo`. For 2701
 * and 2702, `parseData` changes the list in place, recomputes the red point and then announces the
 * command, so its listeners find both up to date. INSERT_MAIL_INFO and UPDATE_MAIL_INFO go out
 * earlier, from `insert` and `update`, before the red point is recomputed. A detail (2704) is
 * passed on to listeners without being stored.
 */
import { DefConst } from '@/core/const/DefConst';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { type AnswerOf, Cmd, type IncomingOf } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { send, serviceWith } from '@/core/services/requests';
import { MailChange, type MailHead, MailState, mailMessages } from './mailMessages';
import { S_Mail } from './S_Mail';
import { S_MailInfo } from './S_MailInfo';

const DEBUG_MARKS = { 2701: '2701~~~~~~~~~~~~~', 2702: '2702###########', 2704: '2704-------------' } as const;

declare module '@/core/events/GEvent' {
  interface BusEvents {
    INSERT_MAIL_INFO: [];
    UPDATE_MAIL_INFO: [index: number, mail: S_Mail];
  }
}

/** Keeps the mailbox and its red point. */
export class _MailService extends serviceWith(mailMessages) {
  /** Null until the first list or mail has arrived. */
  mailInfo: S_MailInfo | null = null;

  /** Tells the server that the client can show mail. */
  reqCanMail(): void {
    console.log('允许开启邮件 ');
    send(Cmd[2700], {});
  }

  /** `type` is a `MailAction`. */
  reqDealMail(type: number, id: number): void {
    console.log('领取邮件： ', type, id);
    send(Cmd[2702], { id, type });
  }

  override parseData(...[cmd, , data]: IncomingOf<typeof mailMessages>): void {
    if (cmd === 2703) return;
    if (GConst.DEBUG) console.log(DEBUG_MARKS[cmd], JSON.stringify(data));
    if (cmd === 2704) {
      this.announce(cmd, data);
      return;
    }
    const { list } = (this.mailInfo ??= new S_MailInfo());
    if (cmd === 2701) replace(list, data.list);
    else if (Number(data.flag ?? MailChange.UPDATE) === MailChange.INSERT) insert(list, data);
    else update(list, data);
    // An unread mail without attachments doesn't light the point, although `needsAttention` counts
    // it.
    const isDue = list.some(({ icon, type }) => icon !== 0 && type !== MailState.CLAIMED);
    GameService.myDetail.redP.redPChange(DefConst.RP_MAIL, Number(isDue));
    this.announce(cmd);
  }
}

function replace(list: S_Mail[], heads: readonly MailHead[] | undefined): void {
  // Takes a missing list as empty. The times 100, 300 and 200 end up as 300, 200, 100; an unknown
  // time is 0 and goes last.
  const mails = Object.values(heads ?? []).map((head) => new S_Mail().parse(head));
  list.splice(0, list.length, ...mails.sort((a, b) => b.time_clip - a.time_clip));
}

function insert(list: S_Mail[], data: AnswerOf<2702>): void {
  const at = list.findIndex(({ id }) => id === Number(data.id));
  // A known id is taken out and its object reused, so the mail isn't listed twice and
  // `MailClaims.shown` still matches it. It then goes to the front whatever its time.
  const mail = at < 0 ? new S_Mail() : list.splice(at, 1)[0]!;
  mail.parse(data);
  mail.detail = data.detail ?? '';
  mail.author = data.author ?? '';
  list.unshift(mail);
  GEvent.event.notifyEvent(GEvent.INSERT_MAIL_INFO);
}

/**
 * An id that isn't in the list changes nothing and sends no event. `author` stays as it was.
 */
function update(list: readonly S_Mail[], data: AnswerOf<2702>): void {
  for (const [index, mail] of list.entries()) {
    if (mail.id !== Number(data.id)) continue;
    mail.parse(data).detail = data.detail ?? '';
    GEvent.event.notifyEvent(GEvent.UPDATE_MAIL_INFO, index, mail);
  }
}
