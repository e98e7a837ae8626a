/*
 * Loads what the game needs in a fixed chain and then enters the scene. Being put on the stage
 * starts it: resource configuration, 'preload' group and design tables follow one another, each
 * begun in the callback of the one before. loadMainGameComplete then opens the gate for startGame,
 * which asks for the player's record, and the reply leads to entryScene. After a reconnect,
 * onEenterGame joins the chain at startGame, so nothing is loaded again.
 */
import { Container } from 'pixi.js';
import type { TouchEffect } from '@/battle/fx/TouchEffect';
import { App } from '@/core/App';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { ARY_SERVER } from '@/core/launch/services';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { HeartBeat } from '@/core/net/HeartBeat';
import { Cmd } from '@/core/net/messages';
import { askOperator } from '@/core/net/operator';
import { OtherUtil } from '@/core/OtherUtil';
import { type Provided, provide, use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { FioLang } from '@/core/text/FioLang';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { addUIPackage } from '@/core/uiPackages';
import { clock } from '@/engine/clock';
import { Ev, listen, unlisten } from '@/engine/events';
import { random } from '@/engine/random';
import { type GroupEvent, ResEv, res } from '@/engine/res';
import { stage, type TouchInfo } from '@/engine/stage';
import { CompressTextureProcessor, hasNoCompressedCopy } from '@/res/loaders/CompressTextureProcessor';
import { JnProcessor } from '@/res/loaders/JnProcessor';
import { NewProcessor } from '@/res/loaders/NewProcessor';
import { MainLayer } from '@/ui/loader/MainLayer';
import { cover, isScreenThere } from '@/ui/windows/cover';
import { page } from '../page/values';
import { GameLoad } from './GameLoad';
import { LevelBanner } from './LevelBanner';
import { LoadConfigManager } from './LoadConfigManager';
import { hasPlayed, MainLoadingView } from './MainLoadingView';

const PRELOAD = 'preload';
const PRELOAD_CHECK = 12_000;
const LANG_RETRY = 5000;
const FADE = 600;
const TAP_EFFECT = 7037;

/**
 * Adds the two events, which carry no arguments, to the typed event list; the handlers at the end
 * of the class send them.
 */
declare module '@/core/events/GEvent' {
  interface BusEvents {
    LIFE_CYCLE_PAUSE: [];
    LIFE_CYCLE_RESUME: [];
  }
}

/** Root of the game module: loads what the first scene needs, starts the services and enters the scene. */
export class Main extends Container {
  /** True while the system has paused the app. */
  static CYCLE_PAUSE = false;

  /**
   * -1 stands for no running timer.
   */
  private _preloadTid = -1;
  /** Items of the first group that failed since the last look. */
  private _preloadItemErr = 0;
  /**
   * Keeps startGame shut until resources and tables are there. An entry that comes too early is
   * simply dropped, as loadMainGameComplete calls startGame itself.
   */
  private _loadMaingameComp = false;
  /**
   * Set by the first entryScene; later replies are then treated as reconnects.
   */
  private for1400Init = false;
  /**
   * Null until firstShow, and also afterwards if the effect's init fails; taps then play nothing.
   */
  private touchEffect: TouchEffect | null = null;
  private readonly levels = new LevelBanner();

  constructor() {
    super();
    listen(this, Ev.ADDED_TO_STAGE, this.onAddToStage, this);
  }

  onAddToStage(): void {
    unlisten(this, Ev.ADDED_TO_STAGE, this.onAddToStage, this);
    this.initRes();
    listen(stage, Ev.TAP, this.onTouch, this);
    const info = WebParamInfo.getInfo();
    const top = page.Q4SDK?.getStatusBarHeight?.();
    // A value such as "24px" gives 24, and one that isn't a number gives 0. If the shell has no
    // such method, `screenTop` keeps its value.
    if (top !== undefined) info.screenTop = Number.parseInt(String(top), 10) || 0;
    MainLoadingView.setLang(GetTextUtil.gettext('12 正在加载 default.res'));
    listen(res, ResEv.CONFIG_COMPLETE, this.cfComp, this);
    res.loadConfig(`${info.baseUrl}default.res.json`, info.baseUrl);
    // Not for a new player, who doesn't begin in the town.
    if (hasPlayed()) use('fetchTown')();
  }

  /** A later entry: after the connection was lost, or after a fresh login. */
  onEenterGame(): void {
    console.log('= > [Main] onEenterGame 开始进行');
    HeartBeat.I.startPinPong();
    this.startGame();
  }

  private initRes(): void {
    res.registerProcessor('cfg', new NewProcessor());
    res.registerProcessor('jn', new JnProcessor());
    if (!GConst.IS_LOAD_KTX) return;
    // The image processor in use so far is fetched before the new one takes its name, and is
    // handed to it. Without IS_LOAD_KTX it simply stays registered.
    const pictures = new CompressTextureProcessor(hasNoCompressedCopy, false, res.getProcessor('image')!);
    res.registerProcessor('image', pictures);
  }

  private cfComp(): void {
    unlisten(res, ResEv.CONFIG_COMPLETE, this.cfComp, this);
    listen(res, ResEv.GROUP_PROGRESS, this.onResourceProgress, this);
    listen(res, ResEv.GROUP_COMPLETE, this.preResComp, this);
    listen(res, ResEv.GROUP_ERROR, this.preResError, this);
    listen(res, ResEv.ITEM_ERROR, this.onItemLoadError, this);
    MainLoadingView.setLang(GetTextUtil.gettext('3 正在加载UI资源'));
    // The watch is started before the group, so a load that fails at once is still noticed at the
    // next look.
    this._preloadTid = App.timer.doOnce(PRELOAD_CHECK, this.timeOutPreload, this);
    res.loadGroup(PRELOAD);
  }

  private onResourceProgress({ groupName, itemsLoaded, itemsTotal }: GroupEvent): void {
    if (groupName !== PRELOAD || GConst.IS_PUBLISH) return;
    MainLoadingView.setProgress(itemsLoaded, itemsTotal, MainLoadingView.RES_PROGRESS_proLoad_res);
  }

  private onItemLoadError({ groupName, item }: GroupEvent): void {
    if (groupName !== PRELOAD) return;
    console.warn(`Url:${item?.url} has failed to load`);
    // Only counts; loading again is left to timeOutPreload.
    this._preloadItemErr++;
    console.log('加载失败，重新加载');
  }

  private preResError({ groupName }: GroupEvent): void {
    console.warn(`Group:${groupName} has failed to load`);
    // Count this as a failed item, so that the next check loads the group again.
    if (groupName !== PRELOAD) return;
    // Turns 0 into 1 and leaves a higher count alone.
    this._preloadItemErr ||= 1;
    MainLoadingView.setLang(GetTextUtil.gettext('资源加载失败，正在重试···'));
  }

  /**
   * Looks at the group once per interval. It arms itself again first, so the watch goes on until
   * preResComp clears it. A failure halfway through the first interval is thus answered at its
   * end, with the whole group dropped and loaded anew, and a further failure one interval later.
   */
  private timeOutPreload(): void {
    this._preloadTid = App.timer.doOnce(PRELOAD_CHECK, this.timeOutPreload, this);
    if (!this._preloadItemErr) return;
    // Reset before loading again, so that the next look counts only new failures.
    this._preloadItemErr = 0;
    console.log('重新加载一次！！');
    res.destroyRes(PRELOAD);
    res.loadGroup(PRELOAD, 5);
  }

  private preResComp({ groupName }: GroupEvent): void {
    if (groupName !== PRELOAD) return;
    // Otherwise the watch would keep arming itself for good. The listeners go too, since later
    // groups are not this method's concern.
    App.timer.clearTimer(this._preloadTid);
    this._preloadTid = -1;
    this._preloadItemErr = 0;
    unlisten(res, ResEv.GROUP_PROGRESS, this.onResourceProgress, this);
    unlisten(res, ResEv.GROUP_COMPLETE, this.preResComp, this);
    unlisten(res, ResEv.GROUP_ERROR, this.preResError, this);
    unlisten(res, ResEv.ITEM_ERROR, this.onItemLoadError, this);
    // Every window uses parts of this package.
    addUIPackage('common');
    MainLoadingView.setLang(GetTextUtil.gettext('4 加载UI资源完毕，正在加载配置文件'));
    // Registered before the tables are requested, because onConfigLoadDown emits this event at its
    // end.
    listen(LoadConfigManager.getInstance(), LoadConfigManager.COMPLETE, this.loadMainGameComplete, this);
    // onConfigLoadDown builds the same address to release the raw file, so the two have to change
    // together.
    const tables = `${WebParamInfo.getInfo().baseUrl}config/config.cfg`;
    new (use('ConfigLoader'))().loadConfig(tables, this.onConfigLoadDown, this.loadConfigProgress, this);
  }

  private loadConfigProgress(parsed: number, total: number): void {
    if (!GConst.IS_PUBLISH) MainLoadingView.setProgress(parsed, total, MainLoadingView.RES_PROGRESS_config);
  }

  private onConfigLoadDown(): void {
    MainLoadingView.setLang(GetTextUtil.gettext('6 加载配置文件完毕，正在进入游戏'));
    res.destroyRes(`${WebParamInfo.getInfo().baseUrl}config/config.cfg`);
    use('GRES').init();
    LoadConfigManager.getInstance().emit(LoadConfigManager.COMPLETE);
  }

  /** Resources and design tables are there: the game begins. */
  loadMainGameComplete(): void {
    this._loadMaingameComp = true;
    unlisten(LoadConfigManager.getInstance(), LoadConfigManager.COMPLETE, this.loadMainGameComplete, this);
    // Doesn't wait for an answer: the game goes on while the language table is still being
    // fetched.
    this.initConfig();
    GameService.init();
    use('LP_NRES').parseSkillData(res.getRes<string>('skillShowPoint_xml'));
    use('SkillManager').getInstance().onSkillConfig(res.getRes<string>('skill_xml'));
    console.log('配置加载完毕****************');
    this.startGame();
  }

  private initConfig(): void {
    // The time in the query makes each request a new address, which keeps caches from answering.
    const table = `${ARY_SERVER.gn_ver2.asset}pallo_res/korvanil_lang/lang.xml?r=${clock.wall()}`;
    askOperator(table, {}, ({ ok, status, text }) => {
      if (ok) FioLang.parseConfig(text);
      // Without an answer it asks again: effects and figures take their times and places from there.
      else if (!status) clock.once(LANG_RETRY, this.initConfig, this);
    });
  }

  private startGame(): void {
    if (!this._loadMaingameComp) return;
    MainLoadingView.setLang(GetTextUtil.gettext('8 -----startGame------'));
    try {
      this.showGame();
    } catch (error) {
      console.error('= > [Main] ', error);
    }
  }

  private showGame(): void {
    // The flag means that the first pass is done, and is set only after firstShow returns: if that
    // throws, the next entry runs it again. The request for the player's record below is sent at
    // each entry.
    if (!GConst.isFirstInit) this.firstShow();
    GConst.isFirstInit = true;
    GameService.myDetail.reqMyDetail();
    MainLoadingView.setLang(GetTextUtil.gettext('9 -----1400------'));
    listen(stage, Ev.DEACTIVATE, this.deActivateHandle, this);
    listen(stage, Ev.ACTIVATE, this.activateHandle, this);
  }

  private firstShow(): void {
    GameLoad._canEnterGame = true;
    this.bridgeInit();
    use('SpaceTimeMgrCom').onInit();
    const effect = new (use('TouchEffect'))();
    this.touchEffect = effect.init() ? effect : null;
    if (!WebParamInfo.VER_noLink_debug) App.hideAll();
    // Has to be registered before showGame sends reqMyDetail, or the reply would find no handler
    // and the scene would not be entered.
    GameService.myDetail.registCommand(Cmd.reqMyDetail, this.entryScene, this);
    MainLayer.getInstance().initMain();
    use('ObjectManager').getInstance();
    use('BattleManager').getInstance();
    GEvent.event.regist(GEvent.UPDATE_CHANGE_LEVEL, this.levels.changeLevel, this.levels);
  }

  private bridgeInit(): void {
    GConst.LoadToMainBridge();
    App.LoaderToMainBridge();
    listen(stage, 'tumbeloShareNotice', this.tumbeloCallback, this);
  }

  /** Enters the game when the player's record has come. */
  private entryScene(): void {
    const { scene } = GameService;
    // On a reconnect a scene with a positive id is still standing and is left as it is. With any
    // other id the entry below runs again in full.
    if (this.for1400Init) {
      if (scene.sceneID > 0) return;
      console.warn('=== > [Main.entryScene] 重连 , 需要把之前的都初始化一下 ');
    }
    if (scene.sceneID > 0) console.error('=== > 流程检验 [Main] 异常, 1500 跑赢了 1400 ');
    // -1 becomes 0 before the other requests go out; other ids are kept.
    if (scene.sceneID === -1) scene.sceneID = 0;
    this.for1400Init = true;
    App.gradShow();
    clock.once(FADE, this.uncover, this);
    GameService.reqOther();
    const { name } = GameService.myDetail.myDetail;
    // A new player's role is reported later, when it gets its name.
    if (name) OtherUtil.reportRole(false, name);
  }

  /** The town, or a new player's map or prologue, may still be on its way. */
  private uncover(): void {
    cover(isScreenThere, true);
    MainLoadingView.dispose();
  }

  private tumbeloCallback(): void {
    OtherUtil.shareSuccess();
  }

  private onTouch({ stageX, stageY }: TouchInfo): void {
    this.touchEffect?.touch(TAP_EFFECT, stageX, stageY, 0.5, 0.5, 1000, 5000, random() * 360);
    if (GConst.BIG_CITY === 0) GEvent.event.notifyEvent(GEvent.CITY_VIEW, true);
  }

  private deActivateHandle(): void {
    // Set before the event goes out, so that listeners reading the flag already see the new state.
    // activateHandle keeps the same order.
    Main.CYCLE_PAUSE = true;
    GEvent.event.notifyEvent(GEvent.LIFE_CYCLE_PAUSE);
  }

  private activateHandle(): void {
    Main.CYCLE_PAUSE = false;
    GEvent.event.notifyEvent(GEvent.LIFE_CYCLE_RESUME);
  }
}

/**
 * GameLoad looks for this entry to tell whether the game module has run, and makes its Main from
 * it.
 */
const classes = provide({ Main });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
