import { GameEvent } from '@/core/events/GameEvent';
import { GameEventDispatcher } from '@/core/events/GameEventDispatcher';
import { LoadConst } from '@/core/launch/LoadConst';
import { PlatFromConst } from '@/core/launch/PlatFromConst';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { CSSocket } from '@/core/net/CSSocket';
import type { RoleList } from '@/core/net/loginMessages';
import { loginTip } from '@/core/net/loginTip';
import { Cmd, type RequestOf } from '@/core/net/messages';
import { askOperator } from '@/core/net/operator';
import { reasonText } from '@/core/net/reasonText';
import { use } from '@/core/registry';
import { settings } from '@/core/settings';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { clock } from '@/engine/clock';
import { Ev } from '@/engine/events';
import { localStore } from '@/engine/storage';
import { ConfigUtil } from '../host/ConfigUtil';
import { StartFailure } from '../StartFailure';
import { versionTip } from '../versionTip';
import type { LoginServerLayer } from './LoginServerLayer';
import { lastServerKey } from './ServerChoice';

const AGAIN = 100;
/** After so long without an answer, whoever isn't in the game yet is told. It may still come. */
const PATIENCE = 10_000;
const MINI_GAME = 'korvanil_wx';
/** The content version of a test launch without one. */
const ANY_VERSION = 99_999;

const maintenance = (): string => GetTextUtil.gettext('服务器正在维护中。在维护完成之后，请您重新启动游戏进行更新。');

const unreachable = (): string => GetTextUtil.gettext('网络不给力，请检查网络连接后重试');

const accountError = (): string => GetTextUtil.gettext('账号登录异常，请重新打开游戏！');

/** The login screen has been left, so the player can't tap start again. */
const hasLeftLogin = (): boolean => LoadConst.isInGame || use('MainLoadingView').isShowing;

/** The login has ended without entering the game. Once the login screen is gone, only a reload leads on. */
function refuse(text: string): void {
  if (use('LoginServerLayer').isPlaying) GameEventDispatcher.notify(GameEvent.LOGIN_REFUSED, text);
  else if (hasLeftLogin()) StartFailure.show(text);
  else loginTip(text);
}

/** The pages of two web hosts want to know who plays, and on which server. The launch names their accounts. */
function tellWebHost(): void {
  const { sdkappid, userid } = WebParamInfo.getInfo();
  if (sdkappid) ConfigUtil.huanjuLogin();
  if (userid) ConfigUtil.add7KJs();
}

/** The login on the game connection. It outlives the screen: every later connection logs in again. */
export class LoginLink {
  pid = '';
  _password = '';
  private _reginLoginNum = -1;
  private silence = 0;
  /** Runs while the server puts the login off. */
  private patience = 0;
  private isLate = false;
  private readonly socket = CSSocket.getInstance();

  constructor(private readonly login: LoginServerLayer) {}

  /** A role of the account plays, or is about to. */
  get isInUse(): boolean {
    return hasLeftLogin() || this.socket.getIsconnected();
  }

  bind(): void {
    this.socket.regist(Ev.CONNECT, this.onConnectGameServer, this);
    this.socket.regist(Cmd[1303], this.onDismissal, this);
    GameEventDispatcher.regist(GameEvent.SOCKET_CONNECT_OUTTIME, this.onGivenUp, this);
  }

  unbind(): void {
    this.stopAsking();
    this.answered();
    this.socket.remove(Ev.CONNECT, this.onConnectGameServer, this);
    this.socket.remove(Cmd[1303], this.onDismissal, this);
    this.socket.remove(Cmd[1300], this.onLoginToGameServer, this);
    this.socket.remove(Cmd[1301], this.onGetRoleList, this);
    this.socket.remove(Cmd[1304], this.handleCallback, this);
    GameEventDispatcher.remove(GameEvent.SOCKET_CONNECT_OUTTIME, this.onGivenUp, this);
  }

  connectGameServer(ip: string, port: number | string, force: boolean): void {
    if (this.socket.getIsconnected() && !force) this.loginToGameServer();
    else this.socket.connect(ip, port);
  }

  private onConnectGameServer(): void {
    this.loginToGameServer();
  }

  /** The game and the login screen have notices of their own; between them there is only the loading screen. */
  private onGivenUp(): void {
    if (hasLeftLogin() && !use('LoginServerLayer').isPlaying) refuse(unreachable());
  }

  private onDismissal(_cmd: number, _type: number, data: { reason: number | string }): void {
    const reason = Number(data.reason);
    if (use('LoginServerLayer').isPlaying) use('projUtils').throwPlayerToLogin(reason);
    else refuse(reasonText(reason));
  }

  private loginToGameServer(): void {
    if (use('LoginServerLayer')._tips_bigError) {
      console.log('= > [LoginServerLayer] 必须让玩家退出重进不能继续登录了');
      refuse(maintenance());
      return;
    }
    const info = WebParamInfo.getInfo();
    let version: number | string = info.CDNVersion || -1;
    if (Number(version) === -1 && Number(info.debug) === 1) {
      console.warn('= > [LoginServerLayer] 测试模式 , H5 debug中 , vo.version_id_2 = 99999');
      version = ANY_VERSION;
    }
    const channelid = WebParamInfo.myWinAPI ? MINI_GAME : PlatFromConst.CURRENT_USE_CHANNEL;
    this.socket.regist(Cmd[1300], this.onLoginToGameServer, this);
    this.expectAnswer();
    this.socket.sendData(Cmd[1300], CSSocket.DATATYPE_JSON, {
      accout: this.pid,
      loginKey: this._password,
      version_id: WebParamInfo.APP_CRC,
      version_key: WebParamInfo.CDN_folder,
      version_id_2: version,
      first: 1,
      sign: info.sign,
      ios: 1,
      ...(channelid && { channelid }),
      pf: info.server,
    });
    const report = (globalThis as unknown as Record<string, unknown>)[settings.reportAccount];
    if (typeof report === 'function')
      report(`${this.pid}_${this.login.checks.packetTime ?? WebParamInfo.APP_VER_TIME_HEX}`);
  }

  private onLoginToGameServer(_cmd: number, _type: number, { result }: { result: number }): void {
    this.stopAsking();
    this.answered();
    switch (Number(result)) {
      case 0:
        this.askForRoles();
        break;
      case -1:
        this.accountRefused();
        break;
      case -3:
        refuse(GetTextUtil.gettext('暂时无法登录 , 也许需要更新'));
        break;
      case -4:
        use('LoginServerLayer')._tips_bigError = true;
        refuse(maintenance());
        break;
      default:
        this._reginLoginNum = clock.every(AGAIN, this.askAgain, this);
        this.patience ||= clock.once(PATIENCE, this.tellOfWait, this);
    }
  }

  /** In the game a notice of its own shows for as long as it takes. */
  private tellOfWait(): void {
    this.patience = 0;
    const isAsking = this._reginLoginNum !== -1;
    if (isAsking && !hasLeftLogin()) loginTip(GetTextUtil.gettext('服务器维护中或网络链接不稳定'));
  }

  private accountRefused(): void {
    // Forget the refused account, which the page has remembered, and ask for another.
    if (!hasLeftLogin()) this.login.accounts.askAgain(this.pid);
    refuse(accountError());
    versionTip.I.fakeMsg(GetTextUtil.gettext('数据异常,也许账号已被封'));
  }

  /** The server has no answer yet: asks on until it has one, or the connection is lost. */
  private askAgain(): void {
    if (this.socket.getIsconnected()) this.login.loginToCurrent(false);
    else this.stopAsking();
  }

  private stopAsking(): void {
    clock.clear(this._reginLoginNum);
    this._reginLoginNum = -1;
  }

  private expectAnswer(): void {
    clock.clear(this.silence);
    // In the game the client goes on trying, behind a notice.
    if (use('LoginServerLayer').isPlaying) return;
    this.silence = clock.once(PATIENCE, () => {
      this.isLate = true;
      refuse(unreachable());
    });
  }

  private answered(): void {
    clock.clear(this.silence);
    // The answer has come after all: take back the notice that the server is silent.
    if (this.isLate) StartFailure.hide();
    this.isLate = false;
  }

  private askForRoles(): void {
    const Login = use('LoginServerLayer');
    const info = WebParamInfo.getInfo();
    const vo: RequestOf<1301> = { server: info.select_serverid, first: info.isFirstLogin };
    if (Login.selRole) {
      vo.select_role = Number(info.role) === -1 ? Login.select_role : info.role;
      localStore.set(`game_severType_${info.uid}`, String(Login.select_role));
      localStore.set(`game_severId_${info.uid}`, String(Login.select_sever));
    }
    localStore.set(lastServerKey(), String(info.current_server_id));
    this.request10037();
    this.socket.regist(Cmd[1301], this.onGetRoleList, this);
    this.expectAnswer();
    this.socket.sendData(Cmd[1301], CSSocket.DATATYPE_JSON, vo);
  }

  /** Lets the operator note the login; nobody waits for the answer. */
  private request10037(): void {
    const { uid, select_serverid } = WebParamInfo.getInfo();
    askOperator(ConfigUtil.req10037(PlatFromConst.CURRENT_PLATFORM, uid, select_serverid), {}, () => {});
  }

  private onGetRoleList(_cmd: number, _type: number, { list = [], reconnect, result, msg }: Partial<RoleList>): void {
    this.answered();
    if (list.some(({ roleid }) => Number(roleid) === -1)) {
      const banned = GetTextUtil.gettext('数据异常,账号已被封');
      if (hasLeftLogin()) refuse(banned);
      versionTip.I.fakeMsg(banned);
      return;
    }
    console.log('= > [LoginServerLayer] reconnect', reconnect);
    WebParamInfo.getInfo().isFirstLogin = 0;
    const { func_loginFirst } = use('LoginServerLayer');
    if (Number(reconnect) === 0) {
      console.log('= > [LoginServerLayer] LoginServerLayer.func_loginFirst is regist', !!func_loginFirst);
      func_loginFirst?.();
    }
    if (Number(result ?? 0) === -1) {
      console.log('= > [LoginServerLayer] 需要切线到 ', msg);
      refuse(GetTextUtil.gettext('串线了 , 需要重新打开'));
      return;
    }
    const [first] = list;
    if (!first) {
      if (hasLeftLogin()) refuse(accountError());
      return;
    }
    this.selRoleEnterGame(first.roleid);
    LoadConst.myId = Number(first.roleid);
  }

  private selRoleEnterGame(roleId: number): void {
    this.socket.regist(Cmd[1304], this.handleCallback, this);
    this.expectAnswer();
    this.socket.sendData(Cmd[1304], CSSocket.DATATYPE_JSON, { uid: roleId });
  }

  private handleCallback(cmd: number, _type: number, { result }: { result: number }): void {
    if (Number(cmd) !== 1304) return;
    this.answered();
    if (Number(result) !== 0) {
      if (hasLeftLogin()) refuse(accountError());
      return;
    }
    if (use('LoginServerLayer')._isDispose) {
      GameEventDispatcher.notify(GameEvent.SHOW_GAME);
      return;
    }
    if (!hasLeftLogin()) tellWebHost();
    GameEventDispatcher.notify(GameEvent.SHOW_LOADING);
    this.login.leave(() => GameEventDispatcher.notify(GameEvent.SHOW_GAME));
  }
}
