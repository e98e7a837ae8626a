/*
 * Offers the zones in one list and the servers of the selected zone in another, and hands the
 * tapped server's record to the callback before closing. setInfo brings in the data, puts it in
 * order and passes a zone to showZone, which fills `shown`. Drawing a server row and choosing one
 * both index `shown`, so what the player taps is what the callback gets.
 */
import { LayerManager } from '@/core/launch/LayerManager';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { tryUse } from '@/core/registry';
import { type Callback, Ev } from '@/engine/events';
import type { UIObject } from '@/engine/ui/UIObject';
import { view } from '@/engine/ui/view';
import { ConfigUtil } from '../host/ConfigUtil';
import type { L_ServerData } from './L_ServerData';
import { LOGIN_PACKAGE, LoginWindow } from './LoginWindow';

const VIEW = view(LOGIN_PACKAGE, 'fuwuqi_ui');
const ROW = view(LOGIN_PACKAGE, 'serverRow');

/** The zones and their servers; answers the one that was tapped. */
export class ChooseServerWindow extends LoginWindow<ReturnType<typeof VIEW.createInstance>> {
  /** Newest first, as their servers are. */
  private zones: readonly (readonly L_ServerData[])[] = [];
  private shown: readonly L_ServerData[] = [];

  constructor(
    private readonly callback: Callback,
    private readonly callbackOwner: object | null,
  ) {
    super(VIEW, LayerManager.FUI_LAYER_SORT_2);
    const { m_fwq_bg, m_list, m_qu_list, m_btn_back } = this.comp!;
    this.skin(m_fwq_bg, ConfigUtil.getModuleSkin('login', 'chooseFu4.png'));
    m_list.setRenderer(this.drawZone, this);
    m_qu_list.setRenderer(this.drawServer, this);
    this.tap(m_btn_back, this.closeWindow);
    this.tap(m_list, () => this.showZone(m_list.selectedIndex), Ev.CLICK_ITEM);
    this.tap(m_qu_list, this.choose, Ev.CLICK_ITEM);
  }

  setInfo(zones: Readonly<Record<number, readonly L_ServerData[]>>): void {
    // Integer keys come out of Object.values in ascending order, so { 1: [a, b], 2: [c] } becomes
    // [[c], [b, a]]. toReversed copies, which leaves the caller's arrays as they were; the
    // in-place reverse touches only the array that map made.
    this.zones = Object.values(zones)
      .map((servers) => servers.toReversed())
      .reverse();
    this.comp!.m_list.numItems = this.zones.length;
    // Keeps the zone that is already selected; a negative index, meaning none, becomes 0.
    this.showZone(Math.max(0, this.comp!.m_list.selectedIndex));
  }

  start(): void {
    // The login screen's background, until this screen's own picture has loaded.
    this.comp!.m_fwq_bg.url ||= tryUse('LoginServerLayer')?.self_login?.background ?? '';
    this.initEvent();
  }

  stop(): void {
    this.stopEvent();
  }

  private showZone(index: number): void {
    const { m_list, m_qu_list } = this.comp!;
    m_list.selectedIndex = index;
    // With no zone at this index the server list is emptied.
    this.shown = this.zones[index] ?? [];
    m_qu_list.numItems = this.shown.length;
  }

  private drawZone(index: number, row: UIObject): void {
    // A zone has no record of its own: its name comes from its first server, so each zone needs at
    // least one.
    row.text = this.zones[index]![0]!.server_name;
  }

  private drawServer(index: number, row: ReturnType<typeof ROW.createInstance>): void {
    const { fu_name, is_new, status, server_ip, server_port } = this.shown[index]!;
    row.m_txt_quName.text = fu_name;
    // The flag may be a number or a string, so 1 and '1' both show the logo.
    row.m_txt_newLogo.visible = Number(is_new) === 1;
    row.m_n17.url = `ui://${LOGIN_PACKAGE}/state_${status}`;
    row.m_txt_ip.text = WebParamInfo.getInfo().server === '' ? `${server_ip}:${server_port}` : '';
  }

  private choose(row: UIObject): void {
    const record = this.shown[this.comp!.m_qu_list.indexOfView(row)];
    this.callback.call(this.callbackOwner, record);
    this.closeWindow();
  }
}
