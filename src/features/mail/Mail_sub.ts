/*
 * Shows the mailbox as a list of sending times, together with the attachments of the chosen mail.
 * `initComp` builds the rows and the claim part, and has to run before `initEvent`, which
 * registers that part. List changes lead to `refreshList`, which opens the newest mail; a detail
 * from the server comes in through `showDetail`.
 */
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { OtherUtil } from '@/core/OtherUtil';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { Tween } from '@/engine/Tween';
import { view } from '@/engine/ui';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { BoundList } from '@/ui/widgets';
import { LazyPage, type ShownBy } from '@/ui/windows';
import { MailClaims } from './MailClaims';
import type { MailDetail } from './mailMessages';
import type { S_Mail } from './S_Mail';

const PAGE = view('youxiang_sg', 'mailPage');
const ROW = view('youxiang_sg', 'pageRow');
const FADE = 200;

/** The mailbox as a page of a tabbed window: sending times and attachments only. */
export class Mail_sub extends LazyPage<ShownBy<typeof PAGE>> {
  private rows!: BoundList<S_Mail, ShownBy<typeof ROW>>;
  private claims!: MailClaims;

  constructor() {
    super(PAGE);
  }

  override initEvent(): void {
    super.initEvent();
    const { mail } = GameService;
    this.eL.include(this.claims);
    this.eL.addServicCommand(Cmd.reqAllMail, this.refreshList, mail);
    this.eL.addServicCommand(Cmd.reqMailDetail, this.showDetail, mail);
    this.eL.addNotifyEvent(GEvent.INSERT_MAIL_INFO, this.refreshList);
    // A mailbox that is already known is drawn without a request; otherwise the answer to
    // `reqAllMail` reaches `refreshList` through the listener above.
    if (mail.mailInfo) this.refreshList();
    else mail.reqAllMail();
  }

  protected initComp(panel: ShownBy<typeof PAGE>): void {
    panel.m_n15.url = this.skin('youxiangUI', 'n15.png');
    this.rows = new BoundList(panel.m_list, ROW, this, {
      draw: (mail: S_Mail, row) => {
        row.m_txt_time.text = mail.time;
      },
      tap: (mail) => this.claims.open(mail),
    });
    this.claims = new MailClaims(panel, {
      fill: (cell, item, count) => OtherUtil.SetTyItem(cell, item, count),
      tipMode: () => 1,
      nothingToClaim: gettext('已领取所有邮件奖励'),
    });
  }

  private refreshList(): void {
    const list = GameService.mail.mailInfo?.list ?? [];
    const [newest] = list;
    this.view.m_n15.visible = !newest;
    this.rows.show(list);
    if (!newest) {
      // Forgets the mail that was shown before, so that the claim button can't act on one that has
      // left the list.
      this.claims.clear();
      return;
    }
    this.view.m_list.selectedIndex = 0;
    this.claims.open(newest);
    this.fadeIn();
  }

  /**
   * Fades the rows in view in one after another: place 0 starts at once, place 2 waits 400 and is
   * done at 600. Needs the rows that `rows.show` has filled.
   */
  private fadeIn(): void {
    for (const [place, index] of this.rows.list.inView().entries()) {
      const row = this.rows.rowAt(index)!;
      Tween.removeTweens(row);
      row.alpha = 0;
      Tween.get(row)
        .wait(place * FADE)
        .to({ alpha: 1 }, FADE);
      // Leaves no tween running on a row after the page has stopped.
      this.eL.atStop(() => Tween.removeTweens(row));
    }
  }

  private showDetail(mail: MailDetail | null): void {
    if (mail) this.claims.show(mail);
    else SystemAlert.showTip(gettext('邮件数据异常'));
  }
}
