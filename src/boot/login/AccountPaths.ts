import { logout } from '@/core/host/logout';
import { PlatFromConst } from '@/core/launch/PlatFromConst';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { loginTip } from '@/core/net/loginTip';
import { localStore, secretStore } from '@/engine/storage';
import { ConfigUtil } from '../host/ConfigUtil';
import { page } from '../page/values';
import type { LoginServerLayer } from './LoginServerLayer';

/** The account of the last login on a page without a channel. */
const ACCOUNT = 'web_uid';
const PASSWORD = 'web_psw';

/** Mini-game hosts that ask for the player's consent before they open a game. */
const ASK_THEMSELVES: readonly string[] = [PlatFromConst.TT, PlatFromConst.WX];

const info = (): WebParamInfo => WebParamInfo.getInfo();

/** What a stage event of the host carries. */
interface HostEvent<T> {
  data?: T;
}

interface QuickAnswer {
  status: boolean;
  data?: { uid?: string };
  message?: string;
}

/** How each channel gives an account. All ways end in `setUidComplete`, directly or once the notices are read. */
export class AccountPaths {
  /** The account comes from the player, not from a channel or a signed address. */
  private canRetype = false;
  private isShellReady = false;

  constructor(private readonly login: LoginServerLayer) {}

  /** The player's consent comes first, then the kit of the app's shell, then the login. */
  initCheckIN(): void {
    const way = this.chooseWay();
    if (ASK_THEMSELVES.includes(PlatFromConst.CURRENT_PLATFORM)) {
      way.call(this);
      return;
    }
    this.login.afterConsent((hasStartedShell) => {
      if (!this.isShellReady) this.startShell(hasStartedShell);
      way.call(this);
    });
  }

  /** For the login button of overseas apps. */
  loginByShell(): void {
    if (this.login.agreements.isWithheld) this.login.agreements.openGameYinSi();
    else ConfigUtil.loginSDK();
  }

  /** For the account button of overseas apps: the player chooses in the shell, or types an account on a plain page. */
  switchAccount(): void {
    if (this.login.agreements.isWithheld) this.login.agreements.openGameYinSi();
    else if (!ConfigUtil.call_SDK_func('switchAccounts') && this.canRetype) this.typeAccountAnew();
  }

  /** The answer of the iOS shell, and of Android shells on some channels, to a login. */
  loginTest({ data }: HostEvent<string>): void {
    // Ignore an account that nobody has asked for: the login follows the player's consent.
    if (this.login.agreements.isWithheld) return;
    if (!data) {
      // The player has cancelled the login, and can begin it again with the start button.
      this.login.offerStart();
      return;
    }
    const { link } = this.login;
    if (link.isInUse) {
      // Another account: load the page anew, since what is loaded belongs to the former one.
      if (data !== link.pid) logout();
      return;
    }
    this.login.recordUid(data);
    this.login.notices.read();
  }

  quickLoginBack({ data }: HostEvent<QuickAnswer>): void {
    this.loginTest({ data: data?.status ? data.data?.uid : '' });
  }

  getQuickChangeLoginBack(event: HostEvent<QuickAnswer>): void {
    if (event.data?.status) logout();
  }

  getQuickLoginFail({ data }: HostEvent<QuickAnswer>): void {
    if (data?.message) loginTip(data.message);
    this.login.offerStart();
  }

  /** The server has refused the account. Where the player can type another, asks for it. */
  askAgain(refused: string): void {
    if (!this.canRetype) return;
    // Forget the account only if it is the remembered one: the address may have named another.
    if (localStore.get(ACCOUNT) === refused) {
      localStore.remove(ACCOUNT);
      void secretStore.remove(PASSWORD);
    }
    // Keeps the server that the player has chosen.
    this.askForAccount((account, password) => this.login.recordUid(account, password));
  }

  private chooseWay(): () => unknown {
    const { debug, releaseType } = info();
    if (Number(debug) === 1) return this.PF_debug;
    if (releaseType === 'qd') return this.PF_qd;
    if (releaseType === 'ml') return this.PF_ml;
    if (releaseType === 'ios') return this.PF_ios;
    return WebParamInfo.myWinAPI ? this.PF_wx : this.PF_debug;
  }

  private startShell(hasStarted: boolean): void {
    const { releaseType, uid, code, game_key } = info();
    this.isShellReady = true;
    if (releaseType === 'qd') ConfigUtil.initQuick(code, game_key);
    if (releaseType === 'ios') ConfigUtil.initIOSMEQO();
    // An account that came with the launch means that the shell's kit runs already.
    if (releaseType === 'ml' && !uid && !hasStarted) ConfigUtil.initQuickMEQO();
  }

  /** A plain page: the account that the address names, the one that was here last, or one that the player types. */
  private async PF_debug(): Promise<void> {
    const { uid, sign } = info();
    const last = localStore.get(ACCOUNT);
    this.canRetype = !sign;
    if (uid) {
      this.login.setUidComplete(uid, sign);
      return;
    }
    if (last) this.login.setUidComplete(last, await secretStore.get(PASSWORD));
    else this.typeAccountAnew();
  }

  private typeAccountAnew(): void {
    this.askForAccount((account, password) => this.login.setUidComplete(account, password));
  }

  private askForAccount(take: (account: string, password: string) => void): void {
    this.login.openAccountWindow((account, password) => {
      localStore.set(ACCOUNT, account);
      void secretStore.set(PASSWORD, password);
      take(account, password);
    });
  }

  private PF_qd(): void {
    ConfigUtil.loginQuick();
  }

  private PF_ml(): void {
    const { uid } = info();
    if (PlatFromConst.CURRENT_PLATFORM === PlatFromConst.TAPTAP) this.typeAccount();
    else if (uid) this.loginTest({ data: uid });
    else ConfigUtil.loginSDK();
  }

  private PF_ios(): void {
    if (PlatFromConst.CURRENT_PLATFORM === PlatFromConst.IOS) this.typeAccount();
    else ConfigUtil.loginSDK();
  }

  private typeAccount(): void {
    this.login.openAccountWindow((account: string, password: string) => this.login.setUidComplete(account, password));
  }

  private PF_wx(): void {
    const { openid = '', invitationId = '', systemParam } = WebParamInfo.myWinAPI!;
    this.login.recordUid(openid);
    Object.assign(info(), {
      invitationId,
      phone_type: systemParam?.platform === 'ios' ? 2 : 1,
      vaildCode: page.params?.pf ?? '',
    });
    console.log('手机类型：  ', info().phone_type);
    console.log('平台传参query： ', info().vaildCode);
    if (PlatFromConst.CURRENT_PLATFORM === PlatFromConst.TT && page.doShiming) {
      this.login.realName.check();
      return;
    }
    this.login.setUidComplete(info().uid);
    this.login.notices.openNotice();
  }
}
