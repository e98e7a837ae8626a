/*
 * Runs the page on which a player looks others up by id, offers them an invitation, and accepts or
 * refuses the requests that came in. A tap leads to a `req` call on the partner service, and the
 * answer comes back as a message that `initEvent` has tied to a handler, so the list and the
 * switch follow answers rather than taps. `requests` holds the rows on show: `take` replaces it,
 * `drop` shortens it and clearing empties it, each with a redraw. Message ids, texts and limits
 * come from the `ModePartners` record, so the same class serves several modes.
 */
import type { AnswerOf } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { tsUtils } from '@/core/util/tsUtils';
import { escapeMarkup } from '@/engine/ui/markup';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { looksOf, type ModePartners, type PartnerLooks } from './ModePartners';
import { PartnerPage, partnerService } from './PartnerPage';
import { FieldReader } from './records';

type Row = ShownBy<PartnerLooks['request']>;

interface Request {
  uid: string;
  name: string;
  killTime: number;
}

/** Looks players up to invite them, and answers those who have invited the player. */
export class RequestsTab extends PartnerPage<ShownBy<PartnerLooks['requests']>> {
  private requests: Request[] = [];
  /** The player refuses invitations. */
  private isRefusing = false;
  private rows!: BoundList<Request, Row>;

  constructor(event: ModePartners) {
    super(event, looksOf(event.pack).requests);
  }

  protected override initComp(view: ShownBy<PartnerLooks['requests']>): void {
    view.m_card.url = this.picture('img_lj');
    view.m_board.url = this.picture('img_kd4');
    view.m_emptyPicture.url = this.picture('img_tck');
    // An empty head, as the board modes give, leaves the text that the view already has.
    if (this.event.deedsHead()) view.m_deedsHead.text = this.event.deedsHead();
    const handlers = { draw: this.drawRequest, taps: { m_btn_accept: this.accept, m_btn_refuse: this.refuse } };
    this.rows = new BoundList(view.m_list, looksOf(this.event.pack).request, this, handlers);
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, view } = this;
    const { ids } = this.event;
    eL.addClick(view.m_btn_find, this.find);
    eL.addClick(view.m_switch, this.toggle);
    // The service names its requests after message ids: with the ids of the boards a look-up calls
    // `req12953`.
    eL.addClick(view.m_btn_clear, () => partnerService()[`req${ids.clearing}`]());
    this.hear(ids.requests, this.take);
    this.hear(ids.search, this.offerInvitation);
    this.hear(ids.invitation, () => projUtils.showTip(gettext('邀请成功')));
    // An acceptance carries the uid inside a record, a refusal the bare uid; `drop` takes either.
    this.hear(ids.acceptance, ({ uid }) => this.drop(uid, gettext('成功成为同契者')));
    this.hear(ids.refusal, (uid) => this.drop(uid, gettext('已取消')));
    this.hear(ids.switch, ({ invite }) => this.showSwitch(Number(invite) === 1));
    this.hear(ids.clearing, () => {
      this.requests = [];
      this.draw();
      projUtils.showTip(gettext('已清空所有邀请'));
    });
    // Removes what an earlier showing may have left. The empty note stays hidden too, so that
    // waiting for the first answer doesn't look like having no requests.
    view.m_input.text = '';
    this.rows.show((this.requests = []));
    this.showSwitch(false);
    view.m_empty.visible = view.m_emptyPicture.visible = false;
    // Comes after the handlers, so that the answer finds `take` listening.
    this.follow('newMsgRed', () => partnerService()[`req${this.event.ids.requests}`]());
  }

  /**
   * A missing list counts as empty. The reader makes every uid a string, so 10002 becomes '10002',
   * the form that `drop` compares with; a field that it rejects becomes '' or 0 and the row stays.
   */
  private take({ invite, list }: AnswerOf<12702>): void {
    const one = new FieldReader(`${this.event.records.requests}Detail`);
    this.requests = Object.values(list ?? {}).map((request) => ({
      uid: one.text('uid', request.uid),
      name: one.text('name', request.name),
      killTime: one.number('killTime', request.killTime),
    }));
    this.showSwitch(Number(invite) === 1);
    this.draw();
  }

  private draw(): void {
    const { view, requests } = this;
    this.rows.show(requests);
    view.m_empty.visible = view.m_emptyPicture.visible = requests.length === 0;
  }

  private drawRequest({ name, uid, killTime }: Request, row: Row): void {
    row.m_ground.url = this.picture('img_tsd2');
    row.m_name.text = name;
    row.m_uid.text = uid;
    row.m_deeds.text = String(killTime);
  }

  private showSwitch(isRefusing: boolean): void {
    this.isRefusing = this.view.m_switch.selected = isRefusing;
  }

  /** Asks to change the setting; the switch moves with the answer. */
  private toggle(): void {
    // The tap may have moved the button already, so it goes back to the last known state until the
    // answer comes.
    this.view.m_switch.selected = this.isRefusing;
    // Asks for the opposite of the present state: 1 to refuse invitations, 0 to receive them.
    partnerService()[`req${this.event.ids.switch}`](this.isRefusing ? 0 : 1);
  }

  private find(): void {
    const { event } = this;
    const id = this.view.m_input.text;
    const complaint = this.complaintAbout(id);
    if (complaint) projUtils.showTip(complaint);
    else partnerService()[`req${event.ids.search}`](id);
  }

  /** Why a look-up is refused. One that isn't refused counts against the limit. */
  private complaintAbout(id: string): string {
    const { event } = this;
    const { lookUps } = event;
    const rules = event.rules();
    if (!event.isOn()) return gettext('活动已结束');
    if (!id) return gettext('当前未输入玩家的id');
    if (!tsUtils.I.isNum(id)) return gettext('玩家id的格式不对');
    // Both sides are compared as numbers, so the typed text '10086' matches a guid of 10086.
    if (Number(id) === Number(GameService.myDetail.myDetail.guid)) return gettext('请勿输入自己的uid');
    // Has to stay last, because a passing `canFind` uses up one look-up and a malformed id should
    // cost none. It accepts null rules, so `rules!` is read only where there are some.
    return lookUps.canFind(rules) ? '' : gettext('当前邀请过于频繁，请{0}分钟后再试', rules!.searchMin);
  }

  /**
   * The name is another player's text, so its markup is escaped before it goes into the lines of
   * the box.
   */
  private offerInvitation({ name, uid, level, killTime, friends }: AnswerOf<12703>): void {
    const { event } = this;
    const lines = [
      gettext('玩家名：{0}', [escapeMarkup(String(name))]),
      gettext('uid：{0}', [uid]),
      gettext('等级：{0}', [level]),
      event.deedsLine() + killTime,
      gettext('同契者数量：{0}', [friends]),
    ];
    event.boxes().showMessage_1sel(lines, () => partnerService()[`req${event.ids.invitation}`](uid));
  }

  private accept({ uid }: Request): void {
    const { event } = this;
    const question = gettext('同意结契后，[color=#c10c0c]次日才可删除该同契者[/color]，是否继续操作？');
    event.boxes().showMessage_2sel(question, null, () => {
      // The box can outlast the page; once the page has stopped listening, a late yes sends
      // nothing.
      if (this.eL.isStarted) partnerService()[`req${event.ids.acceptance}`](uid);
    });
  }

  private refuse({ uid }: Request): void {
    partnerService()[`req${this.event.ids.refusal}`](uid);
  }

  private drop(uid: number | string, tip: string): void {
    const index = this.requests.findIndex((request) => request.uid === String(uid));
    // A uid that is no longer listed changes nothing and shows no tip, so a repeated answer passes
    // unnoticed.
    if (index < 0) return;
    this.requests.splice(index, 1);
    this.draw();
    projUtils.showTip(tip);
  }
}
