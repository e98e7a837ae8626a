import { LocalConfig } from '@/config/archive/LocalConfig';
import { App } from '@/core/App';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { LoadConst } from '@/core/launch/LoadConst';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { Cmd } from '@/core/net/messages';
import { OtherUtil } from '@/core/OtherUtil';
import { moduleLoader, openModule } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { TimeUI } from '@/core/time/TimeUI';
import { random, randomInt } from '@/engine/random';
import { res } from '@/engine/res';
import { view } from '@/engine/ui';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { cover, isScreenThere, whenThere } from '@/ui/windows/cover';
import type { ShownBy } from '@/ui/windows/createView';
import { NewUIWin } from '@/ui/windows/NewUIWin';
import { PauseType } from '../../pauses';
import { JumpingTip } from './JumpingTip';
import { isWaitToastDue, pickTip } from './loadingRules';
import { checkStoredPlot, hasOpeningPlot, MISSING_PLOT_KEY, PlotListener } from './openingPlot';
import { Walkers } from './Walkers';

const VIEW = view('jiazai', 'loading');
const SECOND = 1000;
const HUD = 'dungeonsMain';
const STORY = 'juqing';
const PLOT = 'juqing_zhanyi';
const MAP_POLL = 'dxcLoadingWaitMap';
/** Below this plot progress the tutorial opens with a plot in place of the tips. */
const PLOT_OPENING_END = 1019;
const PLOT_FIRST_BATTLE = 1001;

declare module '@/core/openModule' {
  interface ModuleParams {
    /** 0 opens it without the zoom. */
    dxcLoading: number | undefined;
  }
}

const plotProgress = (): number => Number(GameService.myDetail.myDetail?.zhanyi_juben2_id);

/** Covers the way into a fight map until the map and its story are ready, then hands over to the plot or the HUD. */
export class DxcLoading extends NewUIWin<ShownBy<typeof VIEW>, number | undefined> {
  static readonly key_debug_plot = MISSING_PLOT_KEY;
  /** True while a loading screen is open. */
  static waiting_opening_12392 = false;
  static isCheckSkipNovice = true;
  /** Entering battle while the HUD is open shows the HUD again instead of loading the map. */
  static BLACK_TEST_REPLACE = true;
  /** Outlives the screen: a plot that comes late is still handed over. */
  private static readonly plotListener = new PlotListener();

  private _countdown = randomInt(2, 4) * SECOND;
  private secondsWaited = 0;
  private isOpen = false;
  private hasBegun = false;
  private isProgressOverdue = false;
  private readonly walkers: Walkers;
  private readonly tip: JumpingTip;
  /** The server's answer to 1419 may arrive before the tips start. */
  private readonly isFirstEver = GameService.copy.loading === 0;

  constructor() {
    super(VIEW);
    const comp = this._viewComp;
    comp.m_img_jzbj.url = this.loadUI('jiazai', 'img_jzbj.png');
    comp.m_img_diqiu.url = this.loadUI('jiazai', 'img_diqiu.png');
    comp.m_txtx_sec.text = '';
    comp.m_n9.visible = comp.m_n10.visible = true;
    this.walkers = new Walkers(comp, comp.m_img_diqiu);
    this.tip = new JumpingTip(comp, comp.m_txtx_sec);
    if (this.isFirstEver) GameService.copy.req1419(1);
    GameService.copy.req1423(PauseType.pause, 'loading1');
  }

  /** Mini-game hosts skip the tutorial's naming step. */
  static get VER_SKIP_NAME(): boolean {
    return !!WebParamInfo.myWinAPI;
  }

  /** Plays the pending story scene, or else opens the HUD. A scene that plays already goes on. */
  static openBattleUI(): void {
    const { juqingId } = GameService.copy;
    if (moduleLoader().getIsCurrWin(STORY)) return;
    if (juqingId > 0) openModule(STORY, juqingId);
    else openModule(HUD);
  }

  /** Hands over to whatever follows the loading screen. */
  static checkXinshou(): void {
    if (DxcLoading.VER_SKIP_NAME) {
      DxcLoading.finish_name();
      return;
    }
    const { IS_XINSHOU, XINSHOU_ZHANYI } = use('ZYEvent');
    if (IS_XINSHOU && GameService.zhanyi.getPlot) {
      GEvent.event.notifyEvent(XINSHOU_ZHANYI);
    } else {
      DxcLoading.openBattleUI();
      moduleLoader().hideMaskTop();
    }
    if (IS_XINSHOU && plotProgress() < PLOT_FIRST_BATTLE) moduleLoader().loadGroup_onlyLoad(HUD);
  }

  /** Ends the tutorial's naming step without a naming window. */
  static finish_name(): void {
    LoadConst.IS_CREATE = GConst.IS_CREATE = true;
    OtherUtil.logCompleteRegistrationEvent();
    OtherUtil.tutorialBegin();
    GameService.myDetail.reqVip();
    moduleLoader().hideCreatRole();
    GEvent.event.notifyEvent(use('ZYEvent').TRIGGER_PLOT, use('StoryEvent').ID_END_ZHANYI);
    GEvent.event.notifyEvent(GEvent.MAOXIAN_TICK, true);
  }

  /** In mini-game hosts: catches the plot up, or asks whether to skip the tutorial. True when it did either. */
  static checkSkipNoviceWin(skipAnswer?: unknown): boolean {
    if (DxcLoading.isCheckSkipNovice && DxcLoading.VER_SKIP_NAME) {
      const scene = GameService.scene.mySceneInfo;
      if (!scene) return false;
      if (Number(LocalConfig.getMapData(scene.sceneid)?.type) === use('StoryEvent').isXinShouMap) {
        if (!GameService.myDetail.myDetail) return false;
        if (DxcLoading.advanceTutorial(skipAnswer)) return true;
      }
    }
    DxcLoading.isCheckSkipNovice = false;
    return false;
  }

  /** Asks for the save of a live novice map; false on any other map. */
  static updateForMapStoryManager(callback: () => void, owner: object): boolean {
    const story = use('MapStoryManager');
    if (!story.isAct_live()) return false;
    story.I.forInit();
    story.I.updateSet(callback, owner);
    return true;
  }

  private static advanceTutorial(skipAnswer: unknown): boolean {
    const end = use('StoryEvent').ID_END_ZHANYI;
    if (plotProgress() < end) {
      GameService.zhanyi.req12396(end, 0);
      return true;
    }
    GEvent.event.notifyEvent(use('ZYEvent').UPDATE_PLOT);
    GameService.zhanyi.dealZhixianInfo();
    const answer = Number(skipAnswer ?? GameService.myDetail.myDetail.zhanyi_win_1);
    if (answer !== 0 || plotProgress() !== end) return false;
    moduleLoader().showSkipNoviceWin();
    return true;
  }

  override initModule(params: number | undefined): void {
    super.initModule(params);
    if (params === 0) this._isUseOpenEffect = false;
  }

  override initEvent(): void {
    super.initEvent();
    this.isOpen = DxcLoading.waiting_opening_12392 = GConst.IS_LOADING = true;
    this.sortingOrder = App.FUI_LAYER_LOADING;
    GEvent.event.notifyEvent(GEvent.MAOXIAN_TICK, false);
    this.hasBegun = this.isProgressOverdue = false;
    const { myDetail, zhanyi } = GameService;
    // After a page load the mode answer may overtake what tells the tutorials apart, and whether the older one is ahead.
    this.eL.addServicCommand(Cmd.reqMyDetail, this.begin, myDetail);
    this.eL.addServicCommand(Cmd.req12390, this.begin, zhanyi);
    this.eL.atStop(
      whenThere(
        () => this.hasBegun,
        () => this.beginAnyhow(),
      ),
    );
    this.begin();
  }

  override closeWindow(): void {
    // The map's screen or a plot may still have to be loaded.
    cover(isScreenThere, true);
    this.hide();
    this.releaseMap();
    super.closeWindow();
  }

  override stopEvent(): void {
    super.stopEvent();
    if (!this.isOpen) return;
    this.isOpen = DxcLoading.waiting_opening_12392 = false;
    this.clearStage();
    if (!DxcLoading.VER_SKIP_NAME) {
      DxcLoading.checkXinshou();
    } else if (!DxcLoading.checkSkipNoviceWin()) {
      openModule(HUD);
      moduleLoader().hideMaskTop();
    }
  }

  override destroy(): void {
    if (this.disposed) return;
    this.clearStage();
    super.destroy();
    this.dispose();
    this.releaseMap();
  }

  private beginAnyhow(): void {
    this.isProgressOverdue = true;
    this.begin();
  }

  private begin(): void {
    const { myDetail, zhanyi } = GameService;
    if (this.hasBegun || !(myDetail.myDetail.level > 0)) return;
    const mayOpenWithPlot = !WebParamInfo.VERTYPE_XINSHOU && plotProgress() < PLOT_OPENING_END;
    if (mayOpenWithPlot && !zhanyi.getProgress() && !this.isProgressOverdue) return;
    this.hasBegun = true;
    if (WebParamInfo.VERTYPE_XINSHOU) this.waitForMap();
    else this.waitForPlot();
  }

  private clearStage(): void {
    this.walkers.clear();
    this.tip.stop();
  }

  private releaseMap(): void {
    GConst.IS_LOADING = false;
    GEvent.event.notifyEvent(GEvent.UPDATE_XUNLUO);
  }

  private showWaiting(visible: boolean): void {
    this._viewComp.m_n10.visible = visible;
  }

  private waitForMap(): void {
    if (use('MapStoryManager').mapInfoInit) {
      this.onMapKnown();
      return;
    }
    SystemAlert.showTip(gettext('稍等 , 正在检测游戏地图'));
    this.walkers.show();
    TimeUI.I().cycleCall(this.pollMap, this, MAP_POLL, SECOND);
    this.eL.atStop(this.stopPolling);
  }

  private stopPolling(): void {
    TimeUI.I().removeUpdate(MAP_POLL);
  }

  private pollMap(): void {
    if (use('MapStoryManager').mapInfoInit) {
      this.stopPolling();
      this.onMapKnown();
    } else if (isWaitToastDue(++this.secondsWaited)) {
      SystemAlert.showTip(gettext('等待地图信息中'));
    }
  }

  private onMapKnown(): void {
    this.showWaiting(true);
    if (!DxcLoading.updateForMapStoryManager(this.onStorySave, this)) this.startTips();
  }

  private onStorySave(): void {
    if (!this.isOpen) return;
    if (use('MapStoryManager').preUI()) this.closeWindow();
    else this.startTips();
  }

  private waitForPlot(): void {
    DxcLoading.plotListener.stop();
    const opensWithPlot = plotProgress() < PLOT_OPENING_END && use('ZYEvent').IS_XINSHOU;
    if (DxcLoading.VER_SKIP_NAME || !opensWithPlot) {
      this.startTips();
      return;
    }
    moduleLoader().loadGroup_onlyLoad(PLOT);
    DxcLoading.plotListener.start(() => this.onPlot());
    this.onPlot();
  }

  private onPlot(): void {
    const { plotListener } = DxcLoading;
    // The switch can change while the screen waits.
    if (WebParamInfo.VERTYPE_XINSHOU) {
      plotListener.stop();
      if (checkStoredPlot() && this.isOpen) this.closeWindow();
    } else if (!this.isOpen) {
      plotListener.stop();
      DxcLoading.checkXinshou();
    } else if (hasOpeningPlot()) {
      plotListener.stop();
      this.closeFor([PLOT]);
    }
  }

  private startTips(): void {
    this.showWaiting(false);
    this.tip.show(pickTip(LocalConfig.parseWenan(), this.isFirstEver, random())?.text ?? '');
    this.walkers.show();
    this.eL.every(SECOND, this.countDown);
    moduleLoader().loadGroup_onlyLoad(HUD);
    if (GameService.copy.juqingId > 0) moduleLoader().loadGroup_onlyLoad(STORY);
    use('fetchHud')();
  }

  private countDown(): void {
    this._countdown -= SECOND;
    if (this._countdown > 0) return;
    this.eL.cancel(this.countDown);
    this.closeFor([HUD, STORY], () => GameSceneManager.I.renderable);
  }

  /** Closes once there is something to see behind the screen. */
  private closeFor(modules: readonly string[], isReady = () => true): void {
    const isThere = () => isReady() && !modules.some((key) => res.isGroupLoading(key));
    this.eL.atStop(whenThere(isThere, () => this.closeWindow()));
  }
}
