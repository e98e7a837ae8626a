/*
 * Takes the client from an empty stage to a running game as a chain of callbacks. Once on the
 * stage, the object reads the launch parameters, installs an address rule, loads a small resource
 * configuration, then the 'login' group, and shows the login panel. SHOW_LOADING later brings in
 * the game module, and SHOW_GAME tells that the login is complete. Either may finish first, so
 * both paths end in startGame, which passes only when the two flags are set. The statics are
 * shared with the game module, which sets `_canEnterGame` itself on its first start.
 */
import { Container } from 'pixi.js';
import { GameEvent } from '@/core/events/GameEvent';
import { GameEventDispatcher } from '@/core/events/GameEventDispatcher';
import { LayerManager } from '@/core/launch/LayerManager';
import { LoadConst } from '@/core/launch/LoadConst';
import { PlatFromConst } from '@/core/launch/PlatFromConst';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { CSSocket } from '@/core/net/CSSocket';
import { askOperator } from '@/core/net/operator';
import { type Provided, provide, tryUse, use } from '@/core/registry';
import { LANGUAGES, settings } from '@/core/settings';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { clock } from '@/engine/clock';
import { Ev, listen, unlisten } from '@/engine/events';
import { random } from '@/engine/random';
import { type GroupEvent, ResEv, res } from '@/engine/res';
import { stage } from '@/engine/stage';
import { UIRoot } from '@/engine/ui/UIRoot';
import { JsnProcessor } from '@/res/loaders/JsnProcessor';
import { ConfigUtil } from '../host/ConfigUtil';
import { LoginServerLayer } from '../login/LoginServerLayer';
import { FIGURES_SCRIPT, GAME_SCRIPT, needScript } from '../page/scripts';
import { page } from '../page/values';
import { StartFailure } from '../StartFailure';
import { versionTip } from '../versionTip';
import { fetchTables } from './fetchAhead';
import { MainLoadingView } from './MainLoadingView';
import { chooseReview, takeMiniGame } from './miniGame';
import {
  fileNameOf,
  fileOf,
  hasNewer,
  kindOf,
  miniGameUrl,
  packaged,
  packFolder,
  pickUrl,
  plainUrl,
  served,
  subPath,
} from './urlRules';

const MAX_LOADS = 6;
const OVERLAY_STAYS = 500;
/** A stage that is reported smaller than this isn't laid out yet. */
const LEAST_WIDTH = 500;
const LEAST_HEIGHT = 100;

/** The entry class: takes the client from the launch page to the login screen, and from there into the game module. */
export class GameLoad extends Container {
  static DEBUG_LOG = false;
  /** The login lets the game begin. */
  static _canEnterGame = false;
  /**
   * Stays 0 until initGameLoad has run, and initCrc changes nothing as long as it is 0.
   */
  private static senNum = 0;
  /** Files that the plain address rule leaves alone until the game module has loaded. */
  private static fileExcept_contain: readonly string[] | null = ['lang.xml', 'jsonVersion.txt', 'resourceVersion.txt'];

  /**
   * The address rules under the names of this class, so that code holding the class from the
   * registry can reach them without importing urlRules.
   */
  static readonly url_type = kindOf;
  static readonly hasCdn = hasNewer;
  static readonly url_cdn = served;
  static readonly url_asset = packaged;
  static readonly url_sub = subPath;
  static readonly url_file = fileOf;
  static readonly getFileName = fileNameOf;
  static readonly parseOrd_fileExcept_dlc = packFolder;

  /** Maps every address that the resource manager fetches. */
  static url_pick(url: string): string {
    // Names the class instead of `this`, because setVirtualUrl_autoZip hands this method over as a
    // bare function. The flag is read at each call, so a switch works at once.
    return pickUrl(url, GameLoad.DEBUG_LOG);
  }

  /** True only when all of them have newer copies. */
  static hasCdn_batch(paths: readonly string[]): boolean {
    // The null check comes first: without a version library the answer is false even for an empty
    // list, for which `every` alone would give true.
    return WebParamInfo.getInfo().baseVLib !== null && paths.every(hasNewer);
  }

  /**
   * Takes effect at the next address, without a new hook: the closure in setVirtualUrl_normal
   * reads the field each time it is called.
   */
  static clear_fileExcept_contain(): void {
    GameLoad.fileExcept_contain = null;
  }

  static initCrc(): void {
    if (GameLoad.senNum !== 0) WebParamInfo.CRC_KEY = WebParamInfo.APP_CRC;
  }

  /**
   * Read when the object is made, and published as `senNum` only at the end of initGameLoad.
   */
  private readonly senCRC = WebParamInfo.APP_CRC;
  /** The earliest time at which the launch page's overlay goes. */
  private overlayEnds = 0;
  /**
   * Set from initFui until the game module has run. While it is set, initFui builds no second
   * panel.
   */
  private loginPanel: LoginServerLayer | null = null;
  /**
   * Typed by the one method needed here, not by Main: that class comes with the game module and is
   * fetched from the registry by name.
   */
  private _maingame: (Container & { onEenterGame(): void }) | null = null;
  /** The game module has run. The resources that it needs may still be loading. */
  private hasModule = false;
  /**
   * Comes later than `hasModule`: proStartGame sets it when the module's own resource step has
   * called back.
   */
  private _loadMainComplete = false;

  constructor() {
    super();
    // The versions have to be copied from the page before the tip reads them from the parameters.
    if (page.Q4SDK) {
      takeVersions();
      const { CDNVersion, appRVersion } = WebParamInfo.getInfo();
      versionTip.I.setVersion(CDNVersion, appRVersion);
    }
    listen(this, Ev.ADDED_TO_STAGE, this.onAddToStage, this);
  }

  onAddToStage(): void {
    // Without this, adding the object to the stage again would run the whole start a second time.
    unlisten(this, Ev.ADDED_TO_STAGE, this.onAddToStage, this);
    if (page.showLoadProgress) {
      page.showLoadProgress(100, GetTextUtil.gettext('即将进入游戏...'));
      this.overlayEnds = clock.now + OVERLAY_STAYS;
    }
    const info = WebParamInfo.getInfo();
    if (WebParamInfo.myWinAPI) takeMiniGame(WebParamInfo.myWinAPI);
    // Runs before the 'ios' branch, so there the page's values win over those from the address. A
    // host without `location` yields an empty query.
    if (PlatFromConst.CURRENT_PLATFORM !== PlatFromConst.WX) info.parse(globalThis.location?.search ?? '');
    if (info.releaseType === 'ios') {
      takeVersions();
      info.appVersion = page.Vversion ?? info.appVersion;
      info.assetsUrl = page.assetsUrl ?? info.assetsUrl;
    }
    this.initGameLoad();
  }

  /**
   * The order matters: address hook, 'jsn' processor, language and listeners all have to be in
   * place before loadConfig, whose events drive the rest of the start.
   */
  private initGameLoad(): void {
    this.configEngine();
    this.logLogin();
    res.registerProcessor('jsn', new JsnProcessor());
    PlatFromConst.dealCurrentChannel();
    selectLanguage();
    page.LOADING_STATUS = 'MAIN_HAS_LOADED';
    listen(res, ResEv.CONFIG_COMPLETE, this.onLoadLogin, this);
    listen(res, ResEv.GROUP_PROGRESS, this.loadingProgress, this);
    // Not removed after the login, so it also answers when the game module's own configuration,
    // default.res.json, can't be loaded.
    listen(res, ResEv.CONFIG_ERROR, this.onLoadFailed, this);
    listen(res, ResEv.GROUP_ERROR, this.onGroupError, this);
    GameEventDispatcher.regist(GameEvent.SHOW_GAME, this.enterGameComplete, this);
    GameEventDispatcher.regist(GameEvent.SHOW_LOADING, this.showMainLoading, this);
    const info = WebParamInfo.getInfo();
    if (WebParamInfo.myWinAPI) info.baseUrl = 'resource/';
    // The random query makes each launch ask for a new address, so no cache can answer with an old
    // configuration. Mini games read from 'resource/' and go without it.
    const suffix = WebParamInfo.myWinAPI ? '' : `?${random()}`;
    res.loadConfig(`${info.baseUrl}default1.res.json${suffix}`, info.baseUrl);
    GameLoad.senNum = this.senCRC;
  }

  private configEngine(): void {
    res.maxLoading = MAX_LOADS;
    // Width and height are judged separately: a reported 1600 x 90 becomes 1600 x 720, and 499 x
    // 800 becomes 1280 x 800. The design size below stays 1280 x 720 in either case.
    const { stageWidth, stageHeight } = stage;
    LoadConst.STAGE_REAL_WIDTH = stageWidth < LEAST_WIDTH ? 1280 : stageWidth;
    LoadConst.STAGE_REAL_HEIGHT = stageHeight < LEAST_HEIGHT ? 720 : stageHeight;
    console.log('舞台大小： ', stageWidth, stageHeight);
    LoadConst.STAGE_WIDTH = 1280;
    LoadConst.STAGE_HEIGHT = 720;
    if (page.Q4SDK && page.assetsUrl) WebParamInfo.getInfo().assetsUrl = page.assetsUrl;
    // Exactly one hook gets installed. The mini game is asked about first, so USE_DOWN_LOAD_AUTO
    // has no say there.
    if (WebParamInfo.myWinAPI) this.setVirtualUrl_miniGame();
    else if (WebParamInfo.USE_DOWN_LOAD_AUTO) this.setVirtualUrl_autoZip();
    else this.setVirtualUrl_normal();
  }

  private setVirtualUrl_miniGame(): void {
    const info = WebParamInfo.getInfo();
    info.debug = 0;
    console.log('小程序', info.debug);
    res.urlHook = miniGameUrl;
  }

  private setVirtualUrl_autoZip(): void {
    res.urlHook = GameLoad.url_pick;
  }

  private setVirtualUrl_normal(): void {
    res.urlHook = (url) => plainUrl(url, GameLoad.fileExcept_contain);
  }

  /** Tells the operator of the launch; nobody waits for the answer. */
  private logLogin(): void {
    const url = WebParamInfo.LOG_TOLOGIN + encodeURIComponent(PlatFromConst.CURRENT_PLATFORM);
    console.log('----request---- ', url);
    askOperator(url, {}, () => {});
  }

  private onLoadLogin(): void {
    unlisten(res, ResEv.CONFIG_COMPLETE, this.onLoadLogin, this);
    listen(res, ResEv.GROUP_COMPLETE, this.onLoginLoadComplete, this);
    // The login group is asked for only when the texts are there. Where chooseReview is used, it
    // receives this function, and loading waits until it is called.
    const load = () => GetTextUtil.whenLoaded(() => res.loadGroup('login'));
    if (WebParamInfo.myWinAPI && page.gVer) chooseReview(page.gVer, load);
    else load();
  }

  /**
   * Other groups are not fatal here; the game module, for one, loads its 'preload' group again by
   * itself.
   */
  private onGroupError({ groupName }: GroupEvent): void {
    if (groupName === 'login') this.onLoadFailed();
  }

  /** A resource configuration, the login screen's files or a script stayed away after all tries. */
  private onLoadFailed(): void {
    GetTextUtil.whenLoaded(() => StartFailure.show());
  }

  private loadingProgress({ groupName, itemsLoaded, itemsTotal, item }: GroupEvent): void {
    console.log(
      `= > [Main] loadingProgress [${groupName}]  => [${itemsLoaded}/${itemsTotal}] 加载中···············：${item?.name}`,
    );
  }

  private onLoginLoadComplete({ groupName }: GroupEvent): void {
    if (groupName !== 'login') return;
    unlisten(res, ResEv.GROUP_COMPLETE, this.onLoginLoadComplete, this);
    // The raw word list is released right after parsing, so this order has to stay.
    ConfigUtil.parseConfig('filter', res.getRes('filter_word_json'));
    res.destroyRes('filter_word_json');
    try {
      this.initFui();
    } catch (error) {
      console.error('[GameLoad] error onLoginLoadCompleteinitFui ', error);
    }
  }

  /**
   * The layers are set up first because `uiLayer` is used two lines on. The launch page's overlay
   * goes only after the panel reports that it has been painted.
   */
  private initFui(): void {
    this.initApp();
    UIRoot.inst.setXY(0, 0);
    LayerManager.uiLayer.addChild(UIRoot.inst);
    listen(stage, 'tumbeloShareNotice', this.tumbeloCallback, this);
    if (this.loginPanel) return;
    this.loginPanel = new LoginServerLayer();
    this.loginPanel.sortingOrder = LayerManager.FUI_LAYER_SORT_2;
    this.loginPanel.initEvent();
    this.loginPanel.show();
    page.LOGIN_STATUS = 'LOGIN_HAS_SHOWN';
    this.loginPanel.whenPainted(() => this.removeOverlay());
  }

  /** Until there is something to see, the player keeps the launch page's picture, and its link to load anew. */
  private removeOverlay(): void {
    // Waits for what is left of the minimum stay: with the 100% report at 1000 the overlay ends at
    // 1500, so a login painted at 1200 waits another 300, and one painted at 1700 waits 0.
    clock.once(Math.max(0, this.overlayEnds - clock.now), () => page.removeLoad?.());
  }

  private initApp(): void {
    LayerManager.init(stage);
  }

  private tumbeloCallback(): void {
    console.log('tb分享成功~load');
    GameEventDispatcher.notify(GameEvent.TB_SHARE_CALLBACK);
  }

  private showMainLoading(): void {
    // Once in the game, a new login must not bring the loading view back, but the module is still
    // asked for.
    if (!LoadConst.isInGame) {
      MainLoadingView.initLoading();
      MainLoadingView.showLoading();
    }
    this.onLoadMain();
  }

  private onLoadMain(): void {
    // With the game object already made, nothing is loaded again; it only gets told to enter once
    // more.
    if (this._maingame) {
      this._maingame.onEenterGame();
      return;
    }
    if (WebParamInfo.myWinAPI) {
      console.log('==========开始加载分包资源=========');
      const success = () => {
        console.log('==========分包资源加载完成=======');
        this.loadMainComplete();
      };
      (page.wx ?? page.tt)?.loadSubpackage?.({ name: 'sub1', success, fail: () => this.onLoadFailed() });
      return;
    }
    MainLoadingView.setLang(GetTextUtil.gettext('10 加载游戏主程序'));
    fetchTables();
    // The registry knows 'Main' as soon as the game module has run. Otherwise the two scripts come
    // strictly one after the other, since the second is requested only in the callback of the
    // first.
    if (tryUse('Main')) this.loadMainComplete();
    else this.loadScript(FIGURES_SCRIPT, () => this.loadScript(GAME_SCRIPT, () => this.loadMainComplete()));
  }

  /**
   * Being late isn't the end: the notice appears, and if the script still arrives, `done` takes it
   * away and the start goes on. The flag belongs to one call, so each script answers for its own
   * delay.
   */
  private loadScript(name: string, next: () => void): void {
    let isLate = false;
    const done = () => {
      // Only hide the notice about this script: there may be another reason why the game can't start.
      if (isLate) StartFailure.hide();
      next();
    };
    const late = () => {
      isLate = true;
      this.onLoadFailed();
    };
    needScript(name, done, late);
  }

  private loadMainComplete(): void {
    // The module was asked for twice: a lost connection has logged in again meanwhile.
    if (this.hasModule) return;
    // Set before the resource step below, which may take a while: `_maingame` is still null until
    // then and couldn't stop a second run.
    this.hasModule = true;
    MainLoadingView.setLang(GetTextUtil.gettext('11 完成加载游戏主程序'));
    if (this.loginPanel) {
      this.loginPanel.hide();
      this.loginPanel.removeEvent();
      this.loginPanel.cleanResView();
      // From here on showMainLoading leaves the loading view alone.
      LoadConst.isInGame = true;
      versionTip.I.Frize(true);
      this.loginPanel = null;
    }
    tryUse('HeartBeat')?.I.startPinPong();
    GameLoad.clear_fileExcept_contain();
    ConfigUtil.start_sdkzip();
    // Both branches end in proStartGame; with the preloader present, it is called back from there.
    const packs = tryUse('ResExtraPreLoad');
    if (packs) packs.forInitModule(this.proStartGame, this);
    else {
      console.warn('= > [GameLoad] ResExtraPreLoad 还没有 ? ');
      this.proStartGame();
    }
  }

  private proStartGame(): void {
    // Has to be set before showGame, because startGame, called at its end, tests it.
    this._loadMainComplete = true;
    ConfigUtil.isIosCanPay();
    this.showGame();
  }

  private showGame(): void {
    const info = WebParamInfo.getInfo();
    // Must happen before Main is put on the stage, where it reads `baseUrl` for its own
    // configuration.
    if (PlatFromConst.CURRENT_PLATFORM === PlatFromConst.WX) info.baseUrl = `${info.branchRoot}resource/`;
    this._maingame = new (use('Main'))();
    // Adding it starts its loading through ADDED_TO_STAGE. Index 0 puts it behind everything that
    // the root already holds.
    stage.root.addChildAt(this._maingame, 0);
    this.startGame();
  }

  /** Begins the game once the game module has loaded and the login is complete, whichever comes last. */
  private startGame(): void {
    // If SHOW_GAME comes first, this returns with false === true in the log, and the call from
    // showGame passes later. In the other order the call from enterGameComplete passes.
    if (!this._loadMainComplete || !GameLoad._canEnterGame) {
      console.log(`[GameLoad] startGame ${this._loadMainComplete} === ${GameLoad._canEnterGame}`);
      return;
    }
    LoadConst.IS_CONNECTING = true;
    GameEventDispatcher.notify(GameEvent.SOCKET_CONNECT);
    CSSocket.getInstance().resetReConnectCout();
    GameEventDispatcher.remove(GameEvent.SHOW_LOADING, this.showMainLoading, this);
    // Against its name, the flag turns true once a pass is done. On the first pass Main goes on by
    // itself when its files are there; later passes have to tell it to enter.
    if (this._maingame && LoadConst.isFirstInit) this._maingame.onEenterGame();
    LoadConst.isFirstInit = true;
  }

  private enterGameComplete(): void {
    GameLoad._canEnterGame = true;
    this.startGame();
  }
}

function selectLanguage(): void {
  // A missing setting counts as 'zh-CN'. Index 0 and -1, for a language not in the list, both
  // leave the current language as it is.
  const id = LANGUAGES.indexOf(settings.language ?? 'zh-CN');
  if (id > 0) GetTextUtil.selectLang(id);
}

/** What the shell has put on the page. */
function takeVersions(): void {
  const info = WebParamInfo.getInfo();
  info.assetCnd = page.assetCnd ?? info.assetCnd;
  info.CDNVersion = page.cdnAssetVersion ?? info.CDNVersion;
  info.appRVersion = page.RVersion ?? info.appRVersion;
  // Unlike the values above, this one doesn't keep its old content: without a library on the page
  // it becomes null, and hasCdn_batch then answers false.
  info.baseVLib = page.baseVLib ?? null;
}

/**
 * Puts the class into the registry; the declaration below gives its name there the right type.
 */
const classes = provide({ GameLoad });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
