import { LayerManager } from '@/core/launch/LayerManager';
import { LoadConst } from '@/core/launch/LoadConst';
import { PlatFromConst } from '@/core/launch/PlatFromConst';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { CSSocket } from '@/core/net/CSSocket';
import { type Provided, provide, tryUse, use } from '@/core/registry';
import { ColorConst } from '@/core/text/ColorConst';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { clock } from '@/engine/clock';
import { type Callback, listen, unlisten } from '@/engine/events';
import { res } from '@/engine/res';
import { stage } from '@/engine/stage';
import { view } from '@/engine/ui/view';
import { NewLoginWindow } from '../accounts/NewLoginWindow';
import { type AfterConsent, Agreements } from '../consent/Agreements';
import { fetchGame } from '../game/fetchAhead';
import { ConfigUtil } from '../host/ConfigUtil';
import { FIGURES_SCRIPT, needScript } from '../page/scripts';
import { page } from '../page/values';
import { versionTip } from '../versionTip';
import { AccountPaths } from './AccountPaths';
import { ChooseServerWindow } from './ChooseServerWindow';
import type { L_ServerData } from './L_ServerData';
import { LoginDebug } from './LoginDebug';
import { LoginFloatTip } from './LoginFloatTip';
import { LoginLink } from './LoginLink';
import { LoginMusic } from './LoginMusic';
import { LOGIN_PACKAGE, LoginWindow } from './LoginWindow';
import { Notices } from './Notices';
import { applyPreset } from './presets';
import { RealName } from './RealName';
import { RealNameWindow } from './RealNameWindow';
import { SelectRoleWindow } from './SelectRoleWindow';
import { ServerChoice } from './ServerChoice';
import { StartChecks } from './StartChecks';
import { chooseTheme, themeFile } from './theme';

const VIEW = view(LOGIN_PACKAGE, 'denglu_ui');

/** Between two accepted taps on the start button. */
const TAP_GAP = 3000;
/** Distance of the buttons from the left edge where a notch may cover it. */
const INSET = 50;
const OVERSEAS_GAP = 80;
/** Left over in packages of earlier versions. */
const ALWAYS_HIDDEN = ['btn_tp', 'n69', 'n74', 'n81'];

/** Back to front, from the middle of the screen. */
const FIGURES = [
  ['db3', 0, 0],
  ['db2', -390, 346],
  ['db1', 395, 346],
] as const;

const STATES: Readonly<Record<number, readonly [text: string, color: number]>> = {
  1: ['繁忙', ColorConst.K],
  2: ['正常', ColorConst.G],
  3: ['维护', ColorConst.H],
};

const skin = (file: string): string => ConfigUtil.getModuleSkin('denglu', file);

/** Passes the host's reports of free memory on, once the game is loaded. */
const receiveRam: Callback = (event) => tryUse('ResControl')?.receiveRam(event);

/** A role that the account has in a slot of the suggested servers. */
export interface JoinSlot {
  server: number | string;
  level: number | string;
  name: string;
}

/**
 * The login controller: shows the first screen, and brings an account onto a server. What it has to do lies with its
 * helpers: the checks at the start, servers, accounts, notices, real names, and the login on the connection, which goes on when
 * the screen is gone.
 */
export class LoginServerLayer extends LoginWindow<ReturnType<typeof VIEW.createInstance>> {
  /** The live controller. */
  static self_login: LoginServerLayer | null = null;
  static func_loginFirst: Callback | null = null;
  static _isDispose = false;
  /** The player has to start the game anew; no login is sent any more. */
  static _tips_bigError = false;
  /** The account has roles in slots, each on a server of its own. */
  static selRole = false;
  static select_role = 1;
  static select_sever: number | string = 0;
  /** The suggested servers by slot, from 1. */
  static must_joinDic: Readonly<Record<string, JoinSlot>> = {};
  static DEBUG_LOG_ABLE = false;
  /** Writes the steps of the login on the screen. */
  static DEBUG_LOGIN_LOG = false;
  private static _tips: LoginFloatTip | null = null;

  /** The login and loading screens are gone, and their UI package with them. */
  static get isPlaying(): boolean {
    return LoadConst.isInGame && !use('MainLoadingView').isShowing;
  }

  /** Float tip for every message before the game runs, and a toast in it. After a final one only a new start helps. */
  static tip(text: string, animate = true, noMerge = false, final = false): void {
    if (final) LoginServerLayer._tips_bigError = true;
    if (LoginServerLayer.isPlaying) {
      use('SystemAlert').showTip(text);
      return;
    }
    // On the loading screen, which would cover the box, show the text as its step.
    const loading = use('MainLoadingView');
    if (loading.isShowing) loading.setLang(text);
    LoginServerLayer._tips ??= new LoginFloatTip();
    LoginServerLayer._tips.tip(text, animate, noMerge);
  }

  /** The same for 8 seconds. */
  static tip_keep(text: string): void {
    LoginServerLayer._tips ??= new LoginFloatTip();
    LoginServerLayer._tips.tip_keep(text);
  }

  /** Called back when a role list arrives that is no reconnect. */
  static regLoginFirst(callback: Callback): void {
    LoginServerLayer.func_loginFirst = callback;
  }

  /** Applies the choice in `select_role` and `select_sever`. */
  static callback_selServer(name: string): void {
    LoginServerLayer.self_login?.servers.selByName(name);
  }

  readonly checks = new StartChecks(this);
  readonly servers = new ServerChoice(this);
  readonly accounts = new AccountPaths(this);
  readonly notices = new Notices(this);
  readonly realName = new RealName(this);
  readonly link = new LoginLink(this);
  readonly agreements = new Agreements();
  readonly debug = new LoginDebug(this);
  private readonly theme = chooseTheme();
  private readonly dragonboneData: { handle(): void }[] = [];
  private readonly music = new LoginMusic(this.theme.music);
  /** When the last start tap was accepted. */
  private loginFilter = Number.NEGATIVE_INFINITY;
  private _chooseServer: ChooseServerWindow | null = null;
  /** Windows of others that opened over the screen; they go with it. */
  private readonly opened = new Map<string, LoginWindow>();

  constructor() {
    super(VIEW, LayerManager.FUI_LAYER_SORT_2);
    this.createUI();
    this.initHttpsSet();
    this.initEventStatic();
    use('GameLoad').initCrc();
    this.checks.startgGettime();
    (page.wx ?? page.tt)?.hideLoading?.();
    ConfigUtil.checkSDK();
  }

  private createUI(): void {
    const comp = this.comp!;
    const info = WebParamInfo.getInfo();
    const overseas = WebParamInfo.VER_HaiWai;
    const miniGame = !!WebParamInfo.myWinAPI;
    this.skin(comp.m_bg, this.background);
    this.skin(comp.m_logo, ConfigUtil.getIconUrl('logo.png'));
    this.skin(comp.m_n67, skin(overseas ? 'logo2.png' : 'logo1.png'));
    this.skin(comp.m_dl_bg1_img, skin('login_bar3.png'));
    this.skin(comp.m_btn_gameStart.m_n2, skin('star.png'));
    comp.m_btn_gameStart.visible = false;
    comp.m_n66.visible = comp.m_btn_server.visible = comp.m_n40.visible = comp.m_n78.visible = !overseas;
    comp.m_btn_yinsi.visible = comp.m_btn_yonghu.visible = !overseas && !miniGame;
    comp.m_btn_loginOut.visible = overseas;
    // Shown only where the shell of an app offers this login.
    comp.m_btn_facebook.visible = overseas && ConfigUtil.has_SDK_func('login');
    comp.m_btn_logoff.visible = PlatFromConst.CURRENT_PLATFORM === 'code_korvanil_yh';
    const inShell = info.releaseType === 'ml' || info.releaseType === 'ios';
    comp.m_n30.visible = !PlatFromConst.CURRENT_PLATFORM && !inShell && !miniGame;
    for (const name of ALWAYS_HIDDEN) {
      const left = comp.getChild(name);
      if (left) left.visible = false;
    }
    comp.m_txt_version.text = GetTextUtil.gettext('版本：{0}', [info.banben]);
    comp.m_btn_loginOut.y = comp.m_btn_gonggao.y + OVERSEAS_GAP;
    comp.m_btn_facebook.y = comp.m_btn_loginOut.y + OVERSEAS_GAP;
    if (info.releaseType === 'ios' || miniGame) {
      const { m_btn_yinsi, m_btn_logoff, m_btn_yonghu, m_btn_gonggao, m_btn_server } = comp;
      for (const one of [m_btn_yinsi, m_btn_logoff, m_btn_yonghu, m_btn_gonggao, m_btn_server]) one.x += INSET;
    }
    info._comp = comp;
    const start = WebParamInfo.VER_noLink_debug ? () => this.debug.clickTestGame() : this.clickStartGame;
    this.tap(comp, start);
    this.tap(comp.m_btn_gameStart, start);
    if (LoginServerLayer.DEBUG_LOGIN_LOG) this.debug.showLog();
    this.tap(comp.m_btn_clickServer, this.chooseServer);
    this.tap(comp.m_btn_gonggao, () => this.notices.openGongGaoWin());
    this.tap(comp.m_btn_yinsi, () => this.agreements.openQGYinSi(1));
    this.tap(comp.m_btn_yonghu, () => this.agreements.openQGYinSi(2));
    this.tap(comp.m_btn_logoff, () => this.agreements.openQGYinSi(3));
    this.tap(comp.m_n66, () => this.agreements.showSltip());
    this.tap(comp.m_btn_server, this.openSelServerWin);
    this.tap(comp.m_btn_loginOut, () => this.accounts.switchAccount());
    this.tap(comp.m_btn_facebook, () => this.accounts.loginByShell());
    this.flash_ver();
  }

  get background(): string {
    return skin(themeFile(this.theme, 'bg'));
  }

  /** Calls back once the background is there, or can't be had. */
  whenPainted(callback: () => void): void {
    res.getResByUrl(this.background, callback, null, 'image');
  }

  /** Brings life into the screen, once it can be seen and used. */
  bringFigures(): void {
    this.whenPainted(() => needScript(FIGURES_SCRIPT, () => this.showFigures()));
  }

  private showFigures(): void {
    const { comp, theme } = this;
    const RoleModule = tryUse('RoleModule');
    if (!comp || !RoleModule || this.dragonboneData.length) return;
    FIGURES.forEach(([key, x, y], index) => {
      const file = themeFile(theme, key);
      if (!file) return;
      const figure = new RoleModule(comp.m_men1);
      this.dragonboneData.push(figure);
      figure.playRloadLongguenwu(file, x, y, 'idle', 1, 0, index);
    });
    fetchGame();
  }

  private initHttpsSet(): void {
    const info = WebParamInfo.getInfo();
    WebParamInfo.IS_H5_VER = info.assetsUrl.includes('https:');
    const { CURRENT_PLATFORM, WX, AUTO_OPEN_SERVER_TAP } = PlatFromConst;
    LoadConst.IsHttps =
      globalThis.location?.protocol === 'https:' ||
      [WX, AUTO_OPEN_SERVER_TAP].includes(CURRENT_PLATFORM) ||
      !!page.Q4SDK ||
      !!WebParamInfo.myWinAPI ||
      ['ios', 'ml'].includes(info.releaseType);
    applyPreset();
  }

  private initEventStatic(): void {
    console.log('= > [LoginServerLayer] init event static');
    const former = LoginServerLayer.self_login;
    former?.unbind();
    this.bind();
    former?.destroy();
    LoginServerLayer._isDispose = false;
    LoginServerLayer.self_login = this;
  }

  /** What the controller hears for the rest of the run. */
  private bind(): void {
    for (const [event, callback] of this.hostEvents) listen(stage, event, callback, this.accounts);
    listen(stage, 'callRAM', receiveRam);
    this.link.bind();
  }

  private unbind(): void {
    for (const [event, callback] of this.hostEvents) unlisten(stage, event, callback, this.accounts);
    this.link.unbind();
    this.checks.abort();
  }

  private get hostEvents(): readonly (readonly [event: string, callback: Callback])[] {
    const { loginTest, quickLoginBack, getQuickChangeLoginBack, getQuickLoginFail } = this.accounts;
    const quick = [
      ['getQuickLogin', quickLoginBack],
      ['getQuickChangeLogin', getQuickChangeLoginBack],
      ['getQuickLoginFail', getQuickLoginFail],
    ] as const;
    return [['loginiosevent', loginTest], ...(WebParamInfo.getInfo().releaseType === 'qd' ? quick : [])];
  }

  // What the helpers tell the player and do on the screen.

  /** The waiting mark takes the place of the start button. */
  showLoadingMsg(): void {
    if (!this.comp) return;
    this.comp.m_waiting.visible = true;
    this.comp.m_btn_gameStart.visible = false;
  }

  hideLoadingMsg(): void {
    if (this.comp) this.comp.m_waiting.visible = false;
  }

  /** The start button leads on from here: into the game, or to another try where something has failed. */
  offerStart(): void {
    if (!this.comp) return;
    this.hideLoadingMsg();
    this.comp.m_btn_gameStart.visible = true;
  }

  showServer({ fu_name, status }: L_ServerData): void {
    if (!this.comp) return;
    const [text, color] = STATES[Number(status)] ?? ['', ColorConst.WHITE];
    this.comp.m_txt_serverName2.text = fu_name;
    this.comp.m_txt_status.text = ColorConst.addUBBColor(GetTextUtil.gettext(text), ColorConst.getSymbolColor(color));
    this.offerStart();
    // Load the background of the loading screen, which comes with the next tap.
    this.whenPainted(() => use('MainLoadingView').loadBackground());
    this.music.playMusic();
  }

  flash_ver(): void {
    const info = WebParamInfo.getInfo();
    const inShell = info.releaseType === 'ml' || info.releaseType === 'ios';
    let versions: readonly unknown[] = inShell ? [page.cdnAssetVersion, page.RVersion] : ['XXXX', 'XXXX'];
    if (WebParamInfo.myWinAPI) versions = [info.CDNVersion, info.appRVersion];
    const stamp = this.checks.packetTime ?? WebParamInfo.APP_VER_TIME_HEX;
    if (this.comp) this.comp.m_n77.text = `${stamp}--${versions[0]}---${versions[1]}--${info.server}`;
    versionTip.I.flash(this);
  }

  /** Fades the screen out, where it is to be seen, and then calls back. */
  leave(done: () => void): void {
    this.debug.mark_debug_text('d:startGame121');
    if (this.comp && this.isShowing) this.comp.m_t0.play({ onEnd: done });
    else done();
  }

  // Accounts.

  recordUid(account: string, key = ''): void {
    this.link.pid = account;
    this.link._password = key;
    WebParamInfo.getInfo().uid = account;
  }

  /** The account is known: chooses its server. */
  setUidComplete(account: string, key = ''): void {
    this.recordUid(account, key);
    if (['ml', 'ios', 'wx'].includes(WebParamInfo.getInfo().releaseType)) this.servers.getServerByNum(this.link.pid);
    else this.servers.selToJoinServer();
  }

  openAccountWindow(callback: (account: string, password: string) => void): void {
    this.open('account', () => new NewLoginWindow(callback)).show();
  }

  /** Runs after the player's consent. A player who refuses is asked again by the start button. */
  afterConsent(next: AfterConsent): void {
    let isAsked = false;
    this.agreements.afterConsent((hasStartedShell) => {
      if (isAsked) this.showLoadingMsg();
      next(hasStartedShell);
    });
    isAsked = this.agreements.isWithheld;
    if (isAsked) this.offerStart();
  }

  /** Has the player enter a name and an identity number. */
  openShiming(): void {
    const window = this.open('realName', () => new RealNameWindow(this.realName));
    window.initEvent();
    window.show();
  }

  // Taps.

  private clickStartGame(): void {
    if (!this.comp?.m_btn_gameStart.visible) return;
    const { checks, servers } = this;
    if (!servers.serverData) {
      const since = clock.now - checks.waitConfig;
      if (!checks.startgGettime()) LoginServerLayer.tip(GetTextUtil.gettext('正在尝试登陆 : {0}', [since]));
      return;
    }
    if (this.agreements.isWithheld) {
      this.agreements.openGameYinSi();
      return;
    }
    const since = clock.now - this.loginFilter;
    if (since < TAP_GAP) {
      LoginServerLayer.tip(`${GetTextUtil.gettext('尝试询问登陆中 {0}', [since])}/${TAP_GAP}`);
      return;
    }
    this.loginFilter = clock.now;
    LoadConst.CLICK_START_GAME = true;
    const record = servers._currentSelectInfo;
    if (!record) {
      LoginServerLayer.tip(GetTextUtil.gettext('网络波动请更换网络重新进入！'));
      this.accounts.initCheckIN();
      return;
    }
    servers.warnOfTestServer(record);
    this.startLogin(record);
  }

  private startLogin(record: L_ServerData): void {
    this.debug.mark_debug_text('d:startGame100');
    this.comp!.touchable = false;
    Object.assign(WebParamInfo.getInfo(), {
      current_server_id: record.id,
      select_serverid: record.server_id,
      hefu_serverid: record.hefu_id,
      select_servername: record.fu_name,
      isFirstLogin: 1,
    });
    CSSocket.getInstance().closeConnect();
    this.servers.settle();
    this.servers.freeList();
    clock.once(TAP_GAP, this.delayBtnEnable, this);
    this.showLoadingMsg();
    this.loginToCurrent(true);
  }

  private delayBtnEnable(): void {
    if (!this.comp) return;
    this.comp.touchable = true;
    this.offerStart();
  }

  /** Logs in on the chosen server; `force` opens a new connection. */
  loginToCurrent(force: boolean): void {
    const info = WebParamInfo.getInfo();
    const record = this.servers._currentSelectInfo ?? (info._currentSelectInfo as L_ServerData | null);
    if (!info.uid || !record) {
      this.hideLoadingMsg();
      LoginServerLayer.tip(GetTextUtil.gettext('无法登录 , 账号为空'));
      return;
    }
    this.debug.mark_debug_text('d:startGame110');
    this.link.connectGameServer(record.server_ip, record.server_port, force);
  }

  private chooseServer(): void {
    this._chooseServer ??= new ChooseServerWindow(this.servers.changeServer, this.servers);
    this._chooseServer.setInfo(this.servers.menu_zone);
    this._chooseServer.start();
    this._chooseServer.show();
  }

  private openSelServerWin(): void {
    const window = this.open('servers', () => new SelectRoleWindow());
    window.initModule(LoginServerLayer.must_joinDic);
    window.initEvent();
    window.show();
    const { pid } = this.link;
    if (pid) this.servers.bringRoles(pid, (slots) => window.showRoles(slots));
  }

  /** A window over the screen, made once and again when it has freed itself. */
  private open<W extends LoginWindow>(name: string, make: () => W): W {
    const known = this.opened.get(name) as W | undefined;
    const found = known && !known.disposed ? known : make();
    this.opened.set(name, found);
    return found;
  }

  // Life.

  removeEvent(): void {
    this.stopEvent();
  }

  cleanResView(): void {
    if (!this.comp) return;
    console.log('= > [LoginServerLayer] cleanResView ');
    this.freeSkins();
    for (const figure of this.dragonboneData.splice(0)) figure.handle();
    this._chooseServer?.destroy();
    this._chooseServer = null;
    for (const window of this.opened.values()) window.destroy();
    this.opened.clear();
    this.notices.destroy();
    this.agreements.destroy();
    this.hideLoadingMsg();
    this.comp.m_t0.stop();
    this.music.stop();
    this.servers.forget();
    LoginServerLayer._tips?.destroy();
    LoginServerLayer._tips = null;
  }

  override destroy(): void {
    if (!this.comp) return;
    this.cleanResView();
    super.destroy();
    LoginServerLayer._isDispose = true;
    LoadConst.isInGame = true;
    WebParamInfo.getInfo()._comp = null;
  }
}
const classes = provide({ LoginServerLayer });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
