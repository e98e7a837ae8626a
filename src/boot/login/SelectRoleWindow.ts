/*
 * Loads a server list of its own, picks the zone of the account's last server and shows that
 * zone's rows, each with the role in the slot of its position. The servers come through arrived()
 * and the roles through initModule() or showRoles(); either one refills the list from the shared
 * fields. A tap on an open server hands slot, id and name to LoginServerLayer and closes the
 * window.
 */
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { loginTip } from '@/core/net/loginTip';
import { use } from '@/core/registry';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { clock } from '@/engine/clock';
import { Ev } from '@/engine/events';
import { res } from '@/engine/res';
import { localStore } from '@/engine/storage';
import type { UIObject } from '@/engine/ui/UIObject';
import { view } from '@/engine/ui/view';
import { ConfigUtil } from '../host/ConfigUtil';
import type { ServerList, ServerRow } from './L_ServerData';
import type { JoinSlot } from './LoginServerLayer';
import { LOGIN_PACKAGE, LoginWindow } from './LoginWindow';
import { lastServerKey } from './ServerChoice';

const VIEW = view(LOGIN_PACKAGE, 'fuwuqi_ui2');
const ROW = view(LOGIN_PACKAGE, 'suggestedRow');
const MAINTENANCE = 3;

/** The name of the account's last server: this window's list may number it otherwise than the main one. */
const playedServer = (): string | undefined =>
  (WebParamInfo.getInfo().serverData as ServerList | null)?.[localStore.get(lastServerKey())]?.fu_name;

type Slots = Readonly<Record<string, JoinSlot>>;

/** The servers of one zone, each with the role that the account has in the slot of the same number. */
export class SelectRoleWindow extends LoginWindow<ReturnType<typeof VIEW.createInstance>> {
  /**
   * Keyed by slot number, counted from 1, and not by server id.
   */
  private _serverMsg: Slots = {};
  /**
   * The row at a list index is the entry at the same index here, for drawing and for choosing
   * alike, so this has to be replaced before the list's count is set.
   */
  private shown: readonly ServerRow[] = [];
  /** 0 for an account that hasn't played. */
  private oldSeverId = 0;

  constructor() {
    super(VIEW);
    const { m_fwq_bg, m_n5, m_qu_list, m_btn_back } = this.comp!;
    this.skin(m_fwq_bg, ConfigUtil.getModuleSkin('login', 'ggmb_bg5.png'));
    m_n5.visible = false;
    m_qu_list.setRenderer(this.drawServer, this);
    this.tap(m_btn_back, this.closeWindow);
    this.tap(m_qu_list, this.choose, Ev.CLICK_ITEM);
  }

  initModule(slots: Slots): void {
    this._serverMsg = slots;
    const { gameConfUrl } = WebParamInfo.getInfo();
    // The time makes each request's URL differ, which keeps an older cached list from being used.
    // The string is kept because the release below must name the same URL.
    const url = `${gameConfUrl}config/serverList_code_korvanil_xin.json?r=${clock.wall()}`;
    res.getResByUrl(
      url,
      (list: ServerList | null) => {
        res.destroyRes(url);
        // A failed load counts as an empty list, which brings up m_n5 instead of rows.
        this.arrived(list ?? {});
      },
      null,
      'json',
    );
  }

  /** The roles may come before the servers or after them. */
  showRoles(slots: Slots): void {
    this._serverMsg = slots;
    // Setting the count again, even to the same number, has the rows drawn with the new roles.
    // Before the servers arrive it is 0.
    if (this.comp) this.comp.m_qu_list.numItems = this.shown.length;
  }

  removeEvent(): void {
    this.stopEvent();
  }

  private arrived(list: ServerList): void {
    // The window may have been closed while the list was loading.
    if (!this.comp) return;
    const { uid } = WebParamInfo.getInfo();
    const rows = Object.values(list);
    // Gives NaN when nothing is stored, which finds no server and differs from a stored 0.
    const picked = Number.parseInt(localStore.get(`game_severId_${uid}`), 10);
    const last = list[picked] ?? rows.find(({ fu_name }) => fu_name === playedServer());
    // A stored 3 whose server has qu 2 gives zone 2. With no last server found, a stored 0 takes
    // the zone of the first row, and any other value, or none, gives zone 1.
    const zone = Number((picked === 0 ? (last ?? rows[0]) : last)?.qu ?? 1);
    this.oldSeverId = Number(last?.id ?? 0);
    this.shown = rows.filter(({ qu }) => Number(qu) === zone);
    this.comp.m_qu_list.numItems = this.shown.length;
    this.comp.m_n5.visible = this.shown.length === 0;
  }

  private drawServer(index: number, row: ReturnType<typeof ROW.createInstance>): void {
    const { fu_name, status, isnew, id } = this.shown[index]!;
    // Slots follow the position within the shown zone: row 0 takes slot 1, whatever the server's
    // id.
    const role = this._serverMsg[index + 1];
    const isOpen = Number(status) !== MAINTENANCE;
    row.m_txt_quName.text = fu_name;
    row.m_n12.visible = isOpen;
    row.m_n12.url = `ui://${LOGIN_PACKAGE}/state_${status}`;
    row.m_txt_newLogo.visible = isOpen && Number(isnew) === 1;
    row.m_n18.visible = row.m_txt_ip1.visible = !!role;
    row.m_txt_ip1.text = role ? GetTextUtil.gettext('Lv{0} {1}', [role.level, role.name]) : '';
    row.m_n21.visible = Number(id) === this.oldSeverId;
    row.m_txt_ip.visible = row.m_n17.visible = false;
  }

  private choose(row: UIObject): void {
    const index = this.comp!.m_qu_list.indexOfView(row);
    const { id, status, fu_name } = this.shown[index]!;
    // Returns before anything is selected, so the window stays open for another choice.
    if (Number(status) === MAINTENANCE) {
      loginTip(GetTextUtil.gettext('该服务器处于维护中，请选择其它服务器'));
      return;
    }
    const Login = use('LoginServerLayer');
    // The same numbering as in drawServer. Slot and id are set before the callback, which is given
    // only the name.
    Login.select_role = index + 1;
    Login.select_sever = id;
    Login.callback_selServer(fu_name);
    this.closeWindow();
  }
}
