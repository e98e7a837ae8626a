/*
 * Shows a mail's attachments as item cells and runs the claim buttons for a host view that
 * supplies the controls and a `ClaimLook`. The host calls `open`, which remembers the mail and
 * sends the read request, and later `show` with the detail that arrives. While a mail is open,
 * UPDATE_MAIL_INFO redraws it if the changed object is the remembered one. The enabled state of
 * `m_btn_get2` is shared: `show` sets it and `drawCell` reads it.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { L_Item } from '@/config/tables/L_Item';
import { DefConst } from '@/core/const/DefConst';
import { GEvent } from '@/core/events/GEvent';
import { OtherUtil } from '@/core/OtherUtil';
import { GameService } from '@/core/services/GameService';
import { type UIButton, type UIComponent, type UIList, view } from '@/engine/ui';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { BoundList, fillCell } from '@/ui/widgets';
import { explain } from '@/ui/widgets/explain';
import { ScreenPart } from '@/ui/windows';
import { MailAction, type MailDetail, MailState } from './mailMessages';
import { type Attachment, attachmentsOf } from './mailTexts';
import type { S_Mail } from './S_Mail';

const CELL = view('common', 'itemNew');

export interface ClaimControls {
  m_reward_list: UIList;
  m_btn_get2: UIButton;
  m_btn_getAll: UIButton;
}

/** What the mail window and the mail page do differently. */
export interface ClaimLook {
  fill(cell: UIComponent, item: L_Item, count: number): void;
  tipMode(item: L_Item): number;
  nothingToClaim: string;
}

/**
 * Null for an entry that the item config doesn't know, so callers can leave the cell empty or skip
 * the tip.
 */
const itemOf = ({ entry }: Attachment) => (LocalConfig.hasItem(entry) ? LocalConfig.getItemLInfo(entry) : null);

/** The opened mail's attachments, and the buttons that claim them or those of all mails. */
export class MailClaims extends ScreenPart {
  shown: S_Mail | null = null;
  private readonly cells: BoundList<Attachment, UIComponent>;

  constructor(
    private readonly controls: ClaimControls,
    private readonly look: ClaimLook,
  ) {
    super();
    this.cells = new BoundList<Attachment, UIComponent>(controls.m_reward_list, CELL, this, {
      draw: this.drawCell,
      tap: this.showTip,
    });
    controls.m_btn_get2.enabled = false;
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this.controls.m_btn_get2, this.claim);
    this.eL.addClick(this.controls.m_btn_getAll, this.claimAll);
    this.eL.addNotifyEvent(GEvent.UPDATE_MAIL_INFO, (_index: number, mail: S_Mail) => {
      // Compares objects, not ids: `_MailService` changes a known mail in place, but a newly
      // received list holds new objects, so the host has to call `open` again after it.
      if (mail === this.shown) this.show(mail);
    });
    this.eL.addNotifyEvent(GEvent.RED_POINT_CHANGE, (key: number) => {
      if (key === DefConst.RP_MAIL) this.drawBadge();
    });
    // Draws the state that was reached before these listeners existed.
    this.drawBadge();
  }

  /** The server answers with the mail's detail. */
  open(mail: S_Mail): void {
    this.shown = mail;
    GameService.mail.reqDealMail(MailAction.READ, mail.id);
  }

  show({ reward, type }: MailDetail): void {
    const { m_btn_get2: claimButton, m_reward_list: list } = this.controls;
    const attachments = attachmentsOf(reward);
    const isClaimed = Number(type) >= MailState.CLAIMED;
    // Must be settled before `cells.show`, since each cell greys itself by it. Type 1 with the
    // reward "1001;5|1002" gives two attachments and an enabled button; type 2 gives a grey list
    // and a disabled button.
    claimButton.enabled = attachments.length > 0 && !isClaimed;
    claimButton.grayed = !claimButton.enabled;
    list.visible = true;
    list.grayed = isClaimed;
    this.cells.show(attachments);
  }

  clear(): void {
    this.shown = null;
    this.controls.m_reward_list.visible = this.controls.m_btn_get2.enabled = false;
  }

  private drawCell(attachment: Attachment, cell: UIComponent): void {
    const item = itemOf(attachment);
    if (item) this.look.fill(cell, item, attachment.num);
    else fillCell(cell, null);
    cell.grayed = !this.controls.m_btn_get2.enabled;
  }

  private showTip(attachment: Attachment): void {
    const item = itemOf(attachment);
    if (item) explain({ ...attachment }, { mode: this.look.tipMode(item) });
  }

  private claim(): void {
    const { shown } = this;
    if (shown) GameService.mail.reqDealMail(MailAction.CLAIM, shown.id);
  }

  private claimAll(): void {
    const { mail } = GameService;
    // Without a mailbox `list` is undefined and the tap does nothing; an empty list still shows
    // the tip.
    const { list } = mail.mailInfo ?? {};
    if (!list) return;
    if (list.some((one) => one.isClaimable)) mail.reqGetAll();
    else SystemAlert.showTip(this.look.nothingToClaim);
  }

  private drawBadge(): void {
    const isLit = GameService.myDetail.redP.redp_dic?.[DefConst.RP_MAIL] === 1;
    this.controls.m_btn_getAll.subject = isLit;
    OtherUtil.addredPoint(this.controls.m_btn_getAll, isLit);
  }
}
