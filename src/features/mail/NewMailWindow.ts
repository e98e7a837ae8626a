/*
 * Runs the mailbox window: a virtual list of mails, and the title, sender, text and attachments of
 * the opened one. Starting it asks for the list; `refreshList` then opens the first mail, and
 * `showDetail` fills in the text when it arrives. `MailClaims.shown` is the one record of which
 * mail is open, and `drawRow` marks a row by it, so `claims.open` or `claims.clear` comes before
 * the rows are drawn.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { OtherUtil } from '@/core/OtherUtil';
import { GameService } from '@/core/services/GameService';
import { GetTextUtil, gettext } from '@/core/text/GetTextUtil';
import { StringUtil } from '@/core/text/StringUtil';
import { view } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { BoundList, fillCell } from '@/ui/widgets';
import { GameWindowE, type ShownBy } from '@/ui/windows';
import { MailClaims } from './MailClaims';
import type { MailDetail } from './mailMessages';
import { attachmentsOf, bodyText, shortTitle } from './mailTexts';
import type { S_Mail } from './S_Mail';

const VIEW = view('youxiang_sg', 'youxiang_ui');
const ROW = view('youxiang_sg', 'mailRow');
/** Characters of a title that a row has room for; Latin letters are narrower. */
const TITLE_ROOM = { han: 9, latin: 20 };
const OPACITY = { due: 0.8, done: 0.4 };
const EQUIPMENT = { first: 1001, last: 1010, tipMode: -5 };

/** The mailbox: the list beside the opened mail. */
export class NewMailWindow extends GameWindowE<ShownBy<typeof VIEW>> {
  /**
   * Field initialisers run right after `super(VIEW)` returns, so the base constructor must already
   * have set `_viewComp`.
   */
  private readonly rows = new BoundList(this._viewComp.m_list, ROW, this, {
    draw: this.drawRow,
    taps: { m_n10: this.openMail },
  });
  private readonly claims = new MailClaims(this._viewComp, {
    fill: (cell, item, count) => fillCell(cell, item, { text: StringUtil.getWanFont_Fixed(count) }),
    // Both ends count: type 1001 or 1010 gives -5, type 1011 gives 1.
    tipMode: ({ type }) => (Number(type) >= EQUIPMENT.first && Number(type) <= EQUIPMENT.last ? EQUIPMENT.tipMode : 1),
    nothingToClaim: gettext('当前没有可领取的邮件'),
  });

  constructor() {
    super(VIEW);
    const panel = this.viewComp();
    this.packageName = 'youxiangUI';
    panel.m_bg.url = this.getUIPng('bg');
    panel.m_mid.url = this.getUIPng('mid');
    this.showBlur(true);
    panel.m_list.setVirtual();
    panel.m_reward_list.setVirtual();
  }

  override initEvent(): void {
    super.initEvent();
    const { mail } = GameService;
    this.eL.include(this.claims);
    this.eL.addClick(this._viewComp.m_btn_delete, () => mail.reqdelete());
    this.eL.addClick(this._viewComp.m_btn_close, this.closeWindow);
    this.eL.addServicCommand(Cmd.reqAllMail, this.refreshList, mail);
    this.eL.addServicCommand(Cmd.reqMailDetail, this.showDetail, mail);
    this.eL.addNotifyEvent(GEvent.INSERT_MAIL_INFO, this.refreshList);
    this.eL.addNotifyEvent(GEvent.UPDATE_MAIL_INFO, this.updateRow);
    // `m_t1` plays without end for an empty mailbox, so it has to be stopped along with the
    // window.
    this.eL.atStop(() => this._viewComp.m_t1.stop());
    mail.reqAllMail();
  }

  private refreshList(): void {
    const panel = this._viewComp;
    const list = GameService.mail.mailInfo?.list ?? [];
    const [mail] = list;
    panel.m_grouphas.visible = panel.m_btn_get2.visible = Boolean(mail);
    panel.m_group_none.visible = !mail;
    panel.m_mailtitle.text = mail ? gettext('标题') : '';
    panel.m_n22.m_txtcontent.text = mail ? '~~~' : '';
    if (mail) {
      this.claims.open(mail);
      panel.m_t1.stop();
      panel.m_t0.play();
    } else {
      this.claims.clear();
      panel.m_strip.url = this.getUIPng('tiao3');
      panel.m_n15.url = this.getUIPng('n15');
      panel.m_t1.play({ times: -1 });
    }
    this.rows.show(list);
    if (mail) panel.m_list.scrollToView(0);
  }

  /**
   * Has to overwrite whatever the row showed before, because a virtual list gives the same row to
   * different mails in turn.
   */
  private drawRow(mail: S_Mail, row: ShownBy<typeof ROW>): void {
    const { m_n5: picture, m_chosen: mark } = row.m_n10;
    const isDue = mail.needsAttention;
    const [first] = attachmentsOf(mail.reward);
    const item = first && LocalConfig.getItemLInfo(first.entry);
    mark.visible = mail === this.claims.shown;
    [row.m_txt_date.text, row.m_txt_time.text] = StringUtil.Timestamp4day(mail.time_clip);
    // A title of 12 characters keeps its first 9 and gets "..."; with the suffix `_en` it fits
    // whole.
    row.m_txt_title.text = shortTitle(mail.title, GetTextUtil.suffix === '_en' ? TITLE_ROOM.latin : TITLE_ROOM.han);
    // Reads `mark.visible`, so the mark has to be set first. The first attachment's item supplies
    // the picture; without attachments, an opened or due mail gets `youjian1` and the others
    // `youjian3`.
    picture.url = item
      ? this.addUrl(UrlManager.getItemIconUrl(item.displayid))
      : this.getUIPng(isDue || mark.visible ? 'youjian1' : 'youjian3');
    picture.alpha = isDue ? OPACITY.due : OPACITY.done;
    OtherUtil.addredPoint(row, isDue);
    row.cacheAsBitmap = true;
  }

  private updateRow(index: number, mail: S_Mail): void {
    // There is no row for a mail outside the view. Nothing is lost: the mail object itself has
    // changed, and its row is drawn from it when it scrolls in.
    const row = this.rows.rowAt(index);
    if (row) this.drawRow(mail, row);
    else console.log('= > [NewMailWindow] 不在列表中不需要刷新显示 ', this.rows.items.length, index, mail.title);
  }

  private openMail(mail: S_Mail): void {
    this.claims.open(mail);
    // Redraws the rows so that the mark moves from the previous mail to this one.
    this.rows.show();
  }

  private showDetail(mail: MailDetail | null): void {
    if (!mail) {
      SystemAlert.showTip(gettext('邮件数据异常'));
      return;
    }
    const { m_mailtitle: title, m_n44: sender, m_n22: body } = this._viewComp;
    title.text = mail.title;
    sender.text = gettext('发件人:{0}', [mail.author ?? '']);
    body.m_txtcontent.text = bodyText(mail.detail);
    // The mails share one text pane, which would otherwise keep the scroll position of the
    // previous mail.
    body.scrollPane?.scrollTop();
    this.claims.show(mail);
  }
}
