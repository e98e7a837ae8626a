/*
 * Lists the player's partners with the points received through them, and lets him remove one.
 * Starting the page blanks the view, registers for the replies and then asks for the list; `take`
 * turns the reply into `partners`, from which `draw` fills the view. A removal is confirmed in a
 * box and sent, and the row stays until the reply reaches `remove`.
 */
import type { AnswerOf } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { looksOf, type ModePartners, type PartnerLooks } from './ModePartners';
import { PartnerPage, partnerService } from './PartnerPage';
import { FieldReader } from './records';

type Row = ShownBy<PartnerLooks['partner']>;

interface Partner {
  uid: string;
  name: string;
  totalNum: number;
  shareNum: number;
  /** 0 on the day of the pact. */
  canDel: number;
}

const HOW_PARTNERS_HELP = 229;
const HOW_SHARES_COUNT = 225;
const UNKNOWN = '---';

/** The player's partners, and what he has received through them. */
export class PartnersTab extends PartnerPage<ShownBy<PartnerLooks['partners']>> {
  private partners: Partner[] = [];
  /**
   * Set in `initComp`, so it must not be used before the view has been built.
   */
  private rows!: BoundList<Partner, Row>;

  constructor(event: ModePartners) {
    super(event, looksOf(event.pack).partners);
  }

  protected override initComp(view: ShownBy<PartnerLooks['partners']>): void {
    view.m_card.url = this.picture('img_kd2');
    view.m_board.url = this.picture('img_kd4');
    view.m_emptyPicture.url = this.picture('img_tck');
    // An empty head leaves the text of the view in place.
    if (this.event.pointsHead()) view.m_pointsHead.text = this.event.pointsHead();
    const handlers = { draw: this.drawPartner, taps: { m_btn_remove: this.askRemoval } };
    this.rows = new BoundList(view.m_list, looksOf(this.event.pack).partner, this, handlers);
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, view, event } = this;
    eL.addClick(view.m_btn_partners, () => moduleLoader().showExplaint(HOW_PARTNERS_HELP));
    eL.addClick(view.m_btn_shares, () => moduleLoader().showExplaint(HOW_SHARES_COUNT));
    // Both replies are registered for before `follow` sends the first request.
    this.hear(event.ids.list, this.take);
    this.hear(event.ids.removal, this.remove);
    // Clears what an earlier visit has left, so that old partners are not shown while the reply is
    // awaited.
    this.rows.show((this.partners = []));
    view.m_uid.text = view.m_share.text = UNKNOWN;
    view.m_limit.text = gettext('结契者数量上限：---');
    view.m_empty.visible = view.m_emptyPicture.visible = false;
    // The method name is built from the message id, `req12700` or `req12950` for example. `follow`
    // asks at once and again whenever partners come online.
    this.follow('friMissRed', () => partnerService()[`req${this.event.ids.list}`]());
  }

  /**
   * Typed after message 12700, but also receives 12950 in the modes that use `BOARD_IDS`.
   */
  private take(reply: AnswerOf<12700>): void {
    const { records, color } = this.event;
    const list = new FieldReader(`${records.partners}Data`);
    const one = new FieldReader(`${records.partners}Detail`);
    this.partners = Object.values(reply.friends ?? {}).map((partner) => ({
      uid: one.text('uid', partner.uid),
      name: one.text('name', partner.name),
      totalNum: one.number('totalNum', partner.totalNum),
      shareNum: one.number('shareNum', partner.shareNum),
      canDel: one.number('canDel', partner.delete),
    }));
    const received = list.number('shareNum', reply.getNum);
    const most = list.number('shareLimit', reply.getLimit);
    // A limit of 0 does not count as reached: 30/30 turns red, 0/0 stays green.
    const isFull = most > 0 && received >= most;
    this.view.m_uid.text = String(GameService.myDetail.myDetail.guid);
    this.view.m_share.text = `[color=${color}]${received}[/color][color=${isFull ? '#c10c0c' : '#068D16'}]/${most}[/color]`;
    this.draw();
  }

  private draw(): void {
    const { view, partners } = this;
    const most = this.event.rules()?.tqlimit ?? 0;
    this.rows.show(partners);
    view.m_empty.visible = view.m_emptyPicture.visible = partners.length === 0;
    view.m_limit.text = gettext('结契者数量上限:[color=#c10c0c]{0}[/color]/{1}', [partners.length, most]);
  }

  private drawPartner({ name, uid, totalNum, shareNum, canDel }: Partner, row: Row): void {
    row.m_ground.url = this.picture('img_tsd2');
    row.m_name.text = name;
    row.m_uid.text = uid;
    row.m_total.text = String(totalNum);
    row.m_share.text = `（[color=#068d16]${shareNum}[/color]）`;
    // Grey is a matter of looks here; `askRemoval` checks `canDel` itself and explains the
    // refusal.
    row.m_btn_remove.grayed = canDel === 0;
  }

  private askRemoval({ uid, canDel }: Partner): void {
    const { event } = this;
    if (!event.isOn()) {
      projUtils.showTip(gettext('活动已结束'));
    } else if (canDel === 0) {
      projUtils.showTip(gettext('次日才可删除！'));
    } else {
      event.boxes().showMessage_2sel(gettext('确认是否删除同契者？'), null, () => {
        // The box can outlast the page, so an answer given after the page has stopped sends
        // nothing.
        if (this.eL.isStarted) partnerService()[`req${event.ids.removal}`](uid);
      });
    }
  }

  private remove(uid: AnswerOf<12701>): void {
    // Compared as text, because `take` stores the ids as strings.
    const index = this.partners.findIndex((partner) => partner.uid === String(uid));
    // A partner who is not in the list changes nothing, and no success is reported.
    if (index < 0) return;
    this.partners.splice(index, 1);
    this.draw();
    projUtils.showTip(gettext('删除同契者成功'));
  }
}
