import { LoadConst } from '@/core/launch/LoadConst';
import { PlatFromConst } from '@/core/launch/PlatFromConst';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { CSSocket } from '@/core/net/CSSocket';
import { loginTip } from '@/core/net/loginTip';
import { askOperator, readObject } from '@/core/net/operator';
import { use } from '@/core/registry';
import { settings } from '@/core/settings';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { clock } from '@/engine/clock';
import type { HttpAnswer } from '@/engine/Http';
import { random } from '@/engine/random';
import { res } from '@/engine/res';
import { localStore } from '@/engine/storage';
import { StartFailure } from '../StartFailure';
import { L_ServerData, type ServerList } from './L_ServerData';
import type { JoinSlot, LoginServerLayer } from './LoginServerLayer';

const RETRY = 5000;
const TRIES = 5;
const BUSY = 1;
const MAINTENANCE = 3;
/** The test server that plain web builds find in their list. */
const TEST_PORT = 8282;
const TEST_SERVER = 6;

const CODES: Readonly<Record<string, string>> = {
  '+': '%2B',
  '/': '%2F',
  '?': '%3F',
  '%': '%25',
  '#': '%23',
  '&': '%26',
  '=': '%3D',
};
const escapeAccount = (account: string): string => account.replace(/[+/?%#&=]/g, (mark) => CODES[mark]!);

/** Where the main list's id of the account's last server is stored; the suggested-servers window has its own key. */
export const lastServerKey = (): string => `game_lastServer_${WebParamInfo.getInfo().uid}`;

interface Suggestion {
  /** 1 while the servers are closed. */
  server_close: number | string;
  must_join2: Record<string, JoinSlot>;
  must_join: number | string;
}

function askSuggestion(account: string, callback: (answer: Partial<Suggestion> | null) => void): void {
  const url = WebParamInfo.LOGIN_MUST_JOIN + escapeAccount(account);
  const query = { pf: PlatFromConst.CURRENT_PLATFORM, ios: 1, r: clock.wall() };
  askOperator(url, { query }, ({ ok, text }: HttpAnswer) => callback(ok ? readObject<Suggestion>(text) : null));
}

/** The servers that the operator lists, and the one that the player joins. */
export class ServerChoice {
  serverData: ServerList | null = null;
  /** Records by zone, both in ascending order. */
  menu_zone: Record<number, L_ServerData[]> = {};
  num_server = 0;
  num_menu_zone = 0;
  num_server_menu_zone = 0;
  /** The server that the operator suggests; 0 for none. */
  sid_must_join = 0;
  _currentSelectInfo: L_ServerData | null = null;
  /** The account whose player has picked a server or entered one. */
  private settledFor = '';
  private serverType = '';
  private _serverListURL = '';
  private errorConfigLoaded = 0;

  constructor(private readonly login: LoginServerLayer) {}

  _toCheckServerList(): void {
    const { server, gameConfUrl } = WebParamInfo.getInfo();
    this.freeList();
    this.serverType = server && `_${server}`;
    this._serverListURL = `${gameConfUrl}config/serverList${this.serverType}.json?r=${clock.wall()}`;
    res.getResByUrl(this._serverListURL, this.onConfigLoaded, this, 'json');
  }

  freeList(): void {
    if (this._serverListURL) res.destroyRes(this._serverListURL);
    this._serverListURL = '';
  }

  onConfigLoaded(list: ServerList | null): void {
    this.serverData = list;
    StartFailure.hide();
    if (!list) {
      this.listFailed();
      return;
    }
    this.errorConfigLoaded = 0;
    const info = WebParamInfo.getInfo();
    if (info.server === '') {
      console.log('= > [LoginServerLayer] 额外增加的服务器');
      addTestServer(list);
    }
    info.serverData = list;
    this._initServer();
    this.login.hideLoadingMsg();
    this.login.accounts.initCheckIN();
    this.login.bringFigures();
  }

  private listFailed(): void {
    this.errorConfigLoaded++;
    if (this.errorConfigLoaded < TRIES) {
      loginTip(GetTextUtil.gettext('服务器列表为空 , 5秒后会重新获取') + this.errorConfigLoaded);
      clock.once(RETRY, this._toCheckServerList, this);
      return;
    }
    this.errorConfigLoaded = 0;
    const text = GetTextUtil.gettext('查询服务器失败 , 需要手动重试');
    this.login.checks.giveUp(text);
    // Not final: the start button asks again.
    StartFailure.show(text, false);
  }

  resetUserServer(): void {
    this.menu_zone = {};
    this.num_server = this.num_menu_zone = this.num_server_menu_zone = 0;
  }

  _initServer(): Record<number, L_ServerData[]> {
    this.resetUserServer();
    for (const row of Object.values(this.serverData ?? {})) {
      this.num_server++;
      if (!row || this.login.checks._serverTime < (Number(row.opentime) || 0)) continue;
      const record = new L_ServerData().parseData(row);
      this.menu_zone[record.qu] ??= [];
      this.menu_zone[record.qu]!.push(record);
      this.num_server_menu_zone++;
    }
    this.num_menu_zone = Object.keys(this.menu_zone).length;
    return this.menu_zone;
  }

  private get open(): L_ServerData[] {
    return Object.values(this.menu_zone).flat();
  }

  /** From now on no suggestion for this account changes the server. */
  settle(): void {
    this.settledFor = this.login.link.pid;
  }

  private get isSettled(): boolean {
    return !!this.settledFor && this.settledFor === this.login.link.pid;
  }

  selToJoinServer(): void {
    if (this.isSettled) return;
    if (!this.serverData || !this.open.length) {
      const text = this.serverData
        ? GetTextUtil.gettext('可选服务器列表为空 , 请留意开服公告')
        : GetTextUtil.gettext('服务器列表为空 , 请留意开服公告');
      loginTip(text);
      this.login.offerStart();
      return;
    }
    const record = this.testServer() ?? this.mustJoinServer() ?? this.randomServer();
    if (!record) {
      loginTip(GetTextUtil.gettext('选择服务器失败'));
      return;
    }
    console.log(`[LoginServerLayer] onConfigLoaded 选中服务器 ${record.fu_name}`);
    this._currentSelectInfo = null;
    this.selServer(record);
    if (!this._currentSelectInfo) {
      this.login.offerStart();
      return;
    }
    Object.assign(WebParamInfo.getInfo(), { branch: record.branch, sid: record.is_new });
  }

  /** Plain web builds join the in-house server, where one is set. */
  private testServer(): L_ServerData | null {
    const { name } = settings.testServer;
    const { releaseType } = WebParamInfo.getInfo();
    if (!name || releaseType === 'ml' || releaseType === 'ios' || PlatFromConst.CURRENT_USE_CHANNEL) return null;
    const listed = Object.values(this.serverData!).some((row) => row?.fu_name === name);
    if (!listed) {
      loginTip(GetTextUtil.gettext('内网版本默认选中  [{0}] 失败 , 在列表里找不到服务器', name));
      return null;
    }
    console.log('= > [LoginServerLayer] 选择debug服务器');
    for (const [zone, records] of Object.entries(this.menu_zone)) {
      const place = records.findIndex((record) => record.fu_name === name);
      if (place < 0) continue;
      loginTip(GetTextUtil.gettext('内网版本默认选中  [{0}] 在 [{1}][{2}]', [name, zone, place]));
      return records[place]!;
    }
    console.error(`= > [LoginServerLayer] 内网版本默认选中  [${name}] 失败 , 在可用列表里找不到服务器`);
    return null;
  }

  private mustJoinServer(): L_ServerData | null {
    if (!this.sid_must_join) return null;
    const record = this.open.find((one) => one.server_id === this.sid_must_join);
    if (!record) {
      console.log('[LoginServerLayer] mustJoinServer 选择指定服务器失败');
      return null;
    }
    console.log(`[LoginServerLayer] mustJoinServer 选择指定服务器 ${record.fu_name}`);
    if (use('LoginServerLayer').DEBUG_LOG_ABLE) loginTip(GetTextUtil.gettext('选择指定服务器') + record.fu_name);
    return record;
  }

  /** The server that the account has played on, else any, if possible one that isn't busy; maintenance comes last. */
  private randomServer(): L_ServerData | undefined {
    const without = (from: L_ServerData[], bad: number) => {
      const rest = from.filter(({ status }) => Number(status) !== bad);
      return rest.length ? rest : from;
    };
    const ready = without(this.open, MAINTENANCE);
    const calm = without(ready, BUSY);
    const last = Number.parseInt(localStore.get(lastServerKey()), 10);
    return ready.find(({ id }) => id === last) ?? calm[Math.floor(random() * calm.length)];
  }

  /** Asks the operator which server the account should join, and joins one in any case. */
  getServerByNum(account: string): void {
    const Login = use('LoginServerLayer');
    if (Login.selRole) {
      const stored = localStore.get(`game_severType_${WebParamInfo.getInfo().uid}`);
      Login.select_role = Number.parseInt(stored, 10) || 1;
    }
    // Forget the roles of the former account.
    Login.must_joinDic = {};
    askSuggestion(account, (answer) => {
      if (account !== this.login.link.pid || this.isSettled) return;
      if (answer) this.applySuggestion(answer);
      this.selToJoinServer();
    });
  }

  /** The account's roles, where no suggestion has brought them; the server stays as it is chosen. */
  bringRoles(account: string, callback: (slots: Readonly<Record<string, JoinSlot>>) => void): void {
    askSuggestion(account, (answer) => {
      if (answer && account === this.login.link.pid) callback(answer.must_join2 ?? {});
    });
  }

  private applySuggestion({ server_close, must_join2, must_join }: Partial<Suggestion>): void {
    const Login = use('LoginServerLayer');
    if (Number.parseInt(String(server_close), 10) === 1) this.tellClosed();
    if (!must_join2) {
      this.sid_must_join = Math.max(0, Number.parseInt(String(must_join), 10) || 0);
      return;
    }
    Login.must_joinDic = must_join2;
    const slots = Object.keys(must_join2).map(Number);
    if (slots.length === 0) Login.select_role = 2;
    if (slots.length === 1) Login.select_role = slots[0]!;
    if (slots.length) this.sid_must_join = Number(must_join2[Login.select_role]?.server) || 0;
  }

  private tellClosed(): void {
    const early = WebParamInfo.VER_HaiWai && this.login.checks._serverTime < settings.overseasLaunch;
    if (early) use('LoginServerLayer').tip_keep(GetTextUtil.gettext('遊戲即將正式上市'));
    else loginTip(GetTextUtil.gettext('服务器维护中或网络链接不稳定'));
  }

  selServer(record: L_ServerData | null | undefined): void {
    if (!record?.server_ip || !record.server_port) {
      console.warn('= > [LoginServerLayer] selServer error ', !record, JSON.stringify(record));
      return;
    }
    CSSocket.parseType = 1;
    console.log('[LoginServerLayer] 选择服务器 ', record.fu_name, record.server_ip, record.server_port);
    // Allow logins again: the maintenance of one server keeps nobody from another.
    if (record.id !== this._currentSelectInfo?.id) use('LoginServerLayer')._tips_bigError = false;
    this._currentSelectInfo = record;
    WebParamInfo.getInfo()._currentSelectInfo = record;
    this.login.showServer(record);
  }

  /** The player has picked a server. */
  changeServer(record: L_ServerData | undefined): void {
    this.selServer(record);
    if (record === this._currentSelectInfo) this.settle();
  }

  /** The suggested-servers window names the server that the player has picked there. */
  selByName(name: string): void {
    this.changeServer(this.open.find((one) => one.fu_name === name));
  }

  /** The screen goes; the launch record keeps the selection. */
  forget(): void {
    this.freeList();
    this.serverData = null;
    this._currentSelectInfo = null;
    this.resetUserServer();
  }

  /** On a page that isn't secure, tells developers where they are about to land. */
  warnOfTestServer({ fu_name, server_id }: L_ServerData): void {
    const { name } = settings.testServer;
    if (!name) return;
    const own = fu_name === name;
    let text = '';
    if (LoadConst.IsHttps && own) text = `警告 : 开了外链无法登录 [${name}] `;
    if (!LoadConst.IsHttps && !own) text = `注意 : 正在连接内网 [${fu_name}] 服务器 , 这不是标准的柯凡尼服务器`;
    if (!LoadConst.IsHttps && own && server_id !== TEST_SERVER) text = '警告 : 内网测试服在服务器的设定必须是 6 ';
    if (text) loginTip(text);
  }
}

/** Plain web builds have one more server, on this machine or in the house. */
function addTestServer(list: ServerList): void {
  const { name, addedName, addedIp } = settings.testServer;
  const own = Object.values(list).find((row) => row?.fu_name === name);
  if (name && own) {
    own.serverid = TEST_SERVER;
    console.log('= > [LoginServerLayer] 更换 server.fu_name 中 server.serverid = 6 ');
  }
  if (!addedName) return;
  let id = 1;
  while (id in list) id++;
  list[id] = {
    id,
    fenzhi: 'v1',
    hefuid: TEST_SERVER,
    isnew: 1,
    opentime: 0,
    port: TEST_PORT,
    qu: 4,
    server_name: '公测专区',
    serverid: TEST_SERVER,
    status: 1,
    fu_name: addedName,
    ip: addedIp,
  };
}
