import { skillStorage } from '@/battle/skills/skillStorage';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { battleRule } from '@/config/rules/battleRule';
import { DungeonsRule } from '@/config/rules/DungeonsRule';
import { App } from '@/core/App';
import { GConst } from '@/core/const/GConst';
import { eventLister } from '@/core/events/eventLister';
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { OtherUtil } from '@/core/OtherUtil';
import { moduleLoader, openModule } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { localStore } from '@/engine/storage';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { cover, isWhole } from '@/ui/windows/cover';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import { OnHookGift } from '../panels/OnHookGift';
import type { NewMainCity } from './NewMainCity';
import { NewMainCityData } from './NewMainCityData';

const TOWN = 0;
const LAST_MODE = 12;
/** Modes whose HUD decides by itself whether it and the scene are drawn. */
const SELF_MANAGED = [1, 2];
const LOADING = 'dxcLoading';
/** The tutorial campaign's scripts lie below this id. */
const FIRST_FREE_SCRIPT = 1001;
/** From this level on, a window that was open on leaving the city opens again on the return. */
const SAVES_WINDOWS_FROM = 60;
const TOWN_CHAPTER = '1';
const GIFT_TAKEN = 2;
const LOGIN_LINE = 3;

const hasLoadingScreen = (): boolean => moduleLoader().getWinConfig(LOADING) !== undefined;

/** Whether the loading screen is open or about to open. Asking for it again would close it. */
function isLoadingScreenDue(): boolean {
  const loader = moduleLoader();
  return loader.getIsCurrWin(LOADING) || loader.curLoading() === LOADING || !!App.loadingView?.willRetry(LOADING);
}

/** Switches between the town and the scene modes, as the server's mode answers and scene entries say. */
export class SceneSwitch {
  private _lastMap = 0;
  /** A mode answer has arrived. */
  private mViewJsonFlag = false;
  /** No scene mode has been entered yet. */
  private mFirst = true;

  constructor(private readonly hub: NewMainCity) {}

  registEvent(): void {
    const eL = eventLister.create(this);
    eL.addNotifyEvent(GEvent.GAME_SCENE_CHECK, this.get1602_gameSceneCheck);
    eL.addNotifyEvent(GEvent.LOGIN_FIRST, this.loginRe);
    eL.addServicCommand(Cmd[1500], this.get1500, GameService.scene);
  }

  /** False when the town was showing already. `onShown` runs before the return code is followed. */
  toMain(reason = 0, onShown?: () => void): boolean {
    if (!this.hub.isShowing) {
      cover(() => isWhole(this.hub));
      // A module window that was only hidden would still count as open. This comes first: a loading screen that closes
      // opens the HUD.
      moduleLoader().closeAllWindow();
    }
    if (GConst.BIG_CITY === 1) moduleLoader().hideBattle();
    // The dungeon HUD may still be loading, and must not open over the town.
    else if (!this.hub.isShowing) moduleLoader().hideBattleView();
    eventLister.notify(GEvent.MAOXIAN_TICK, false);
    if (this.hub.isShowing) {
      onShown?.();
      return false;
    }
    console.log('= > [NewMainCity] toMain', reason);
    NewMainCityData.I.cleanBeforeMainShow();
    // The next entry needs a loading screen of its own.
    GConst.isSeltFace = false;
    this.hub.show();
    onShown?.();
    NewMainCityData.I.main_afterJump();
    return true;
  }

  toBattle(mode: number, inBattle: unknown): void {
    const loader = moduleLoader();
    OnHookGift.stopHook();
    if (this.hub.isShowing) this.hub.hide();
    else this.hub.art.clearImage();
    if (loader.isBattleViewShowing()) {
      if (!SELF_MANAGED.includes(mode)) {
        loader.getBattleView()!.visible = true;
        eventLister.notify(GEvent.MAOXIAN_TICK, true);
      }
      loader.flashBattleView(inBattle);
      return;
    }
    const script = Number(GameService.myDetail.myDetail.zhanyi_juben2_id);
    if (use('ZYEvent').IS_XINSHOU && script < FIRST_FREE_SCRIPT) loader.openMaskTop();
    eventLister.notify(GEvent.UPDATE_FY);
    this.openMode();
  }

  private openMode(): void {
    // The loading screen opens the mode's screen when it is done.
    if (isLoadingScreenDue()) {
      this.mFirst = false;
      return;
    }
    if (!GConst.isSeltFace && hasLoadingScreen()) {
      GConst.isSeltFace = true;
      NewMainCityData.I.cleanBeforeMainShow();
    }
    if (hasLoadingScreen() && (DungeonsRule.I.mapType_atCity() || this.mFirst)) {
      this.mFirst = false;
      openModule(LOADING);
      return;
    }
    use('DxcLoading').openBattleUI();
  }

  private get1602_gameSceneCheck(inPlay: unknown, inBattle: unknown): void {
    const mode = Number(inPlay);
    battleRule.I.reset_throw_toCity();
    this.mViewJsonFlag = true;
    if (mode === TOWN) {
      this.toMain();
      return;
    }
    if (!(mode > TOWN && mode <= LAST_MODE)) {
      console.error('= > [NewMainCity] 跑到了不知名的玩法中', inPlay);
      SystemAlert.showTip(gettext('跑到了不知名的玩法中') + inPlay);
    }
    this.toBattle(mode, inBattle);
  }

  private loginRe(): void {
    this._lastMap = 0;
  }

  private get1500(): void {
    const loader = moduleLoader();
    const { xshd, scene } = GameService;
    loader.hpRankBossInfo = null;
    const gift = xshd.get12409;
    if (gift && Number(gift.endTime) === 0 && Number(gift.status) !== GIFT_TAKEN) xshd.req12409(0);
    if (!scene.mySceneInfo) {
      this.toMain(1);
      return;
    }
    loader.closeBossHpBuffPanel();
    loader.hideBossSkillPanel();
    const sceneId = Number(scene.mySceneInfo.sceneid);
    if (sceneId !== this._lastMap) this.enterNewScene(sceneId, Number(scene.mySceneInfo.clothtid) > 0);
  }

  private enterNewScene(sceneId: number, hasOutfit: boolean): void {
    const loader = moduleLoader();
    const map = LocalConfig.getMapData(sceneId);
    const isCity = sceneId === GConst.ID_MAP_CITY;
    const isTown = String(map?.chapter) === TOWN_CHAPTER;
    if (!isTown && this.hub.isShowing) PopUpWin.closeAll();
    // Keeps the loading screen, which the mode answer has already opened for this map after a page load.
    if (!isTown && !loader.getIsCurrWin(LOADING))
      loader.closeAllWindow(GameService.myDetail.myDetail.level >= SAVES_WINDOWS_FROM);
    const type = Number(map?.type);
    if (type === DungeonsRule.TYPE_MAP_dungeons || type === DungeonsRule.TYPE_MAP_BOSS) {
      GameService.copy.req1423(1, 'updateXunluo1');
    }
    // The saved window opens after the town has shown, since that closes every window.
    const reopen = () => isTown && loader.showSave();
    if (Number(map?.copy) !== 1) {
      this.toMain(2, reopen);
    } else {
      reopen();
      if (this.mViewJsonFlag) eventLister.notify(GEvent.UPDATE_XUNLUO);
    }
    if (isCity && hasOutfit) this.settleInCity();
    const isNewMap = GameService.scene.mapID !== this._lastMap;
    if (!GConst.isSeltFace && hasLoadingScreen() && !GConst.isPortal && !isCity && isNewMap) {
      GConst.isSeltFace = true;
      if (!isLoadingScreenDue()) openModule(LOADING);
    }
    OtherUtil.calcSuo();
    this._lastMap = sceneId;
  }

  private settleInCity(): void {
    const { music } = use('JueseManager').getJueseMusic(use('DEALINFO').battleRoleId(), LOGIN_LINE);
    localStore.set('login_role_music', music);
    this.hub.portrait.updateLihuiItem();
    this.hub.portrait.listenToTaps();
    GameService.zhanyi.cleanZYEvent();
    skillStorage.I.clean();
  }
}
