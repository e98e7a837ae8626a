import type { Rectangle } from 'pixi.js';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { battleRule } from '@/config/rules/battleRule';
import { DungeonsRule } from '@/config/rules/DungeonsRule';
import { SoundSpecialRule } from '@/config/rules/SoundSpecialRule';
import type { L_MapData } from '@/config/tables/L_MapData';
import { App } from '@/core/App';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { MapUtil } from '@/core/geometry/MapUtil';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { HeartBeat } from '@/core/net/HeartBeat';
import { Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { type Registry, tryUse, use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { clock } from '@/engine/clock';
import { Ev, listen } from '@/engine/events';
import { stage } from '@/engine/stage';
import { LP_MapConfig } from '@/res/packs/LP_MapConfig';
import { ResExtraZipMap } from '@/res/packs/ResExtraZipMap';
import { type Pooled, PoolManager } from '@/res/pools/PoolManager';
import { askToRetry, closeRetryQuestion } from '@/ui/dialogs/askToRetry';
import { cover, hideUntil, whenThere } from '@/ui/windows/cover';
import { SceneRoot } from './layers/SceneRoot';
import { VtyAstar } from './map/VtyAstar';
import { viewPortCtrl } from './map/viewPortCtrl';
import { monsterMove } from './move/monsterMove';
import { QueueMgr } from './move/QueueMgr';
import type { Info_ScenePlayer } from './records/Info_ScenePlayer';
import { playSceneMusic } from './sceneMusic';
import { PortalManager } from './world/PortalManager';

const NONE = -1;
const FIND_NPC_DELAY = 1000;
const DEBUG_FLY_DELAY = 8000;
const LOADING_SCREENS = ['dxcLoading', 'timeLoading'] as const;
/** The player chose to go on from the settlement of the tower or of the endless mode. */
const CONTINUES: readonly number[] = [GConst.MAINCITY_JUMP_YUESHEN2, GConst.MAINCITY_JUMP_WUJIN2];

type Arrival = [mapId: number, x: number, y: number, extra?: unknown];

declare module '@/core/events/GEvent' {
  interface BusEvents {
    GAME_ONBACKGROUND: [hidden: boolean];
    MAP_CHANGED: [map: number];
    UPDATE_XUNLUO: [];
  }
}

/** The root of the explorable scene: loads the map that the server moves the player to, and brings the player in. */
export class GameSceneManager extends SceneRoot {
  /** Effects that end with the next scene entry. */
  static readonly sceneEffectDic: Pooled[] = [];
  private static made: GameSceneManager | null = null;

  // Made in `init`: they reach for the singleton while they are built.
  mCollecter!: InstanceType<Registry['_ActionCollecter']>;
  portalCtrl!: PortalManager;
  zhanyiPortalCtrl!: InstanceType<Registry['ZhanYiPortalManager']>;
  /** The map last loaded; 0 after a fresh login. */
  lastMapid = 0;
  /** The map whose tiles wait for its picture pack, and the one whose completion is expected. */
  private mapWaiting = NONE;
  private dl_mapid = 0;
  /** The load that waits for its grid file. */
  private awaited: Arrival | null = null;
  /** The player is being asked what to do about a missing grid. */
  private isAsking = false;
  /** The camera may move; false while a map is being set up. */
  private m_isInit = true;

  static getInstance(): GameSceneManager {
    if (!GameSceneManager.made) {
      GameSceneManager.made = new GameSceneManager();
      GameSceneManager.made.init();
    }
    return GameSceneManager.made;
  }

  static get I(): GameSceneManager {
    return GameSceneManager.getInstance();
  }

  /** The tile queue holds its loads meanwhile. */
  get isWaitingMap(): boolean {
    return this.mapWaiting !== NONE;
  }

  getFlyResult(result: number, mapId: number, x: number, y: number): void {
    if (GameService.scene.isInit_1500 && mapId === this.lastMapid && !this.awaited) {
      GEvent.event.notifyEvent(GEvent.UPDATE_XUNLUO);
      return;
    }
    use('GameSoundManager').I.closeWalkSound();
    GEvent.event.notifyEvent(GEvent.EVENT_ACTION_STOP);
    if (result !== 0) return;
    if (mapId !== GConst.ID_MAP_CITY && ResExtraZipMap.I.will_toDownZipMap(mapId)) this.toCheckZipMap(mapId);
    this.toLoadMap(mapId, x, y);
  }

  getReviveResult(mapId: number, x: number, y: number): void {
    if (Number(mapId) !== GameService.scene.mapID) {
      this.loadScene(Number(mapId), x, y);
      return;
    }
    const player = GameSceneManager.getPlayer();
    if (player) {
      player.filters = GConst.FILTER_DEF;
      player.updateState(0);
      player.setHp(player.getInfo()?.maxhp ?? 0);
    }
    GEvent.event.notifyEvent(GEvent.EVENT_FORCEPOS, x, y);
  }

  toLoadMap(mapId: number, x: number, y: number): void {
    const again = mapId === this.lastMapid;
    this.loadScene(mapId, x, y);
    if (again) GConst.isSeltFace = false;
  }

  /** Loads a map with the own player arriving on that cell. */
  loadScene(mapId: number, x: number, y: number, extra: unknown = null): void {
    // The last map entered was left before its grid came. Forget it, or it couldn't be entered again.
    if (this.awaited) GameService.scene.sceneID = 0;
    this.awaited = null;
    // Whose pack is still on its way has been left.
    if (mapId !== this.mapWaiting) this.mapWaiting = NONE;
    this.keepFormerScreen(mapId);
    this.reset();
    this.lastMapid = mapId;
    const row = LocalConfig.getMapData(mapId);
    if (!row) {
      projUtils.showTip(gettext('地图数据异常 ') + mapId);
      console.error('检查地图!!!!!!!!!!!!!!', mapId);
      return;
    }
    this.initSceneBGM(mapId);
    if (mapId === GConst.ID_MAP_CITY) {
      GameService.scene.reqMySceneInfo(mapId, CONTINUES.includes(GConst.BACK_TO_MAINCITY) ? 1 : 0);
    } else {
      this.MAOXIAN_TICK(true);
      hideUntil(this, () => this.isWhole());
      const grid = this.gridOf(row.sceneid, [mapId, x, y, extra]);
      if (!grid) return;
      this.setUpMap(mapId, row.sceneid, grid, x, y);
    }
    this.releaseAssets();
    use('MapStoryManager').flashMapKey(row.id, row.type);
  }

  get1500(own: Info_ScenePlayer): void {
    own.type = GConst.AVATAR_TYPE_PLAYER;
    use('ObjectManager').getInstance().getObjAppear(own);
    const player = GameSceneManager.getPlayer();
    if (player) {
      if (GConst.isPortal) player.alpha = 0;
      if (own.sceneid === GConst.ID_MAP_CITY) return;
      this.resetToCenter(player.x, player.y);
    } else projUtils.showTipError(gettext('主角不见了 , 无法执行1500'));
    this.recycle_effect();
    if (GameService.scene.transfer_npcid > 0) App.timer.doOnce(FIND_NPC_DELAY, this.delayFindNpc, this);
    const story = use('MapStoryManager');
    if (story.isAct_live() && story.isAct_near() && WebParamInfo.VERTYPE_XINSHOU) use('StoryItemStore').I.resetView();
  }

  delayFindNpc(): void {
    const { scene } = GameService;
    scene.findNpc(scene.transfer_npcid);
    scene.transfer_npcid = 0;
  }

  loginRe(): void {
    this.lastMapid = 0;
  }

  initSceneBGM(mapId: number): void {
    playSceneMusic(mapId);
  }

  toCheckZipMap(mapId: number): boolean {
    return this.toDownLoadMap(mapId);
  }

  /** Starts the download of a map's picture pack. The map loads meanwhile; only its tiles wait. */
  toDownLoadMap(mapId: number): boolean {
    this.mapWaiting = this.dl_mapid = mapId;
    GEvent.event.regist(GEvent.RES_EXREA_MAP, this.waitLoadMap, this);
    this.reset();
    HeartBeat.I.startBeatCheck();
    this.initSceneBGM(mapId);
    ResExtraZipMap.I.startMapDownLoad(mapId);
    return true;
  }

  waitLoadMap(mapId: number): void {
    this.mapWaiting = NONE;
    if (this.dl_mapid === NONE) {
      console.log('= > [GameSceneManager] ResExt: 忽略掉下载完成回调');
      return;
    }
    if (mapId !== this.dl_mapid)
      projUtils.showTip(`d:GameSceneManager:ResExt: 地图数据不匹配 ${mapId}|${this.dl_mapid}`);
    this.dl_mapid = NONE;
  }

  /** Clears the view of the current map and hides the scene. */
  reset(): void {
    this.mMapLayer.reset();
    this.portalCtrl.reset();
    this.mEffectTop.cleanAllChildren();
    this.zhanyiPortalCtrl.reset();
    this.mAssetsLayer.reset();
    viewPortCtrl.I.reset();
    use('BattleManager').getInstance().removeEffectSkill();
    this.MAOXIAN_TICK(false);
    // Nobody waits for that map any more.
    this.renderable = true;
  }

  /** `reset`, and frees what is cached of the map: a run has ended. */
  recycle_map(): void {
    battleRule.I.resetAtkMonster();
    monsterMove.I().cleanMove(true);
    LP_MapConfig.recycle_LP_MapConfig();
    this.reset();
    this.recycle_effect();
    this.mMapLayer.cleanMap();
    use('ModuleItem').cleanModeItem();
  }

  recycle_effect(): void {
    for (const effect of GameSceneManager.sceneEffectDic.splice(0)) PoolManager.getInstance().recycle(effect);
  }

  /** Leaves the current mode towards the city. */
  error_toCity(): void {
    const { copy, endless } = GameService;
    const inEndless = DungeonsRule.I.mapType_Endless();
    if (!inEndless && Number(copy.dungeonsEventInfo?.boss) === 1) copy.req12313();
    else {
      if (inEndless) endless.reqExit();
      else copy.req12317();
      use('SpaceTimeMgr').ins()?.cleanRoleBuff();
    }
    const windows = moduleLoader();
    windows.hideZhanyiSuccessWin();
    windows.closeStatisticsHurtPanel();
    SoundSpecialRule.I.SetIsLeaveCur(true);
    SoundSpecialRule.I.SetIsLeaveDxc(true);
  }

  /** Centres the camera on a pixel at once. */
  resetToCenter(x: number, y: number, init = false): void {
    if (init) this.m_isInit = true;
    if (this.m_isInit) viewPortCtrl.I.setTo(x, y);
  }

  jumpToCenter(x: number, y: number, init = false): void {
    if (init) this.m_isInit = true;
    if (this.m_isInit) viewPortCtrl.I.jumpToCenter(x, y);
  }

  notifyRectChange(logicRect: Rectangle, offsetX: number, offsetY: number): void {
    this.position.set(offsetX, offsetY);
    this.portalCtrl.onRectChange(logicRect);
    this.zhanyiPortalCtrl.onRectChange(logicRect);
  }

  private init(): void {
    const { scene, battle } = GameService;
    const shake = use('shakeMap').I;
    shake.regShake(this.mAssetsLayer);
    shake.regShake(this.mMapLayer);
    this.mCollecter = new (use('_ActionCollecter'))();
    battle.registCommand(Cmd[1651], this.getReviveResult, this);
    scene.registCommand(
      Cmd[1505],
      use('MapStoryManager').DEBUG_store ? this.evt_delay_getFlyResult : this.getFlyResult,
      this,
    );
    viewPortCtrl.I.init(this.mMapLayer, this.notifyRectChange, this);
    this.portalCtrl = new PortalManager();
    this.zhanyiPortalCtrl = new (use('ZhanYiPortalManager'))();
    scene.registCommand(Cmd[1500], this.get1500, this);
    const bus = GEvent.event;
    bus.regist(GEvent.EVENT_UPDATE_MYPOSITION, this.resetToCenter, this);
    bus.regist(GEvent.JIEAUAN_TICK, this.JIEAUAN_TICK, this);
    bus.regist(GEvent.LOGIN_FIRST, this.loginRe, this);
    bus.regist(GEvent.JUQING_TICK, this.JUQING_TICK, this);
    bus.regist(GEvent.MAOXIAN_TICK, this.MAOXIAN_TICK, this);
    listen(stage, Ev.DEACTIVATE, () => bus.notifyEvent(GEvent.GAME_ONBACKGROUND, true), this);
    listen(stage, Ev.ACTIVATE, () => bus.notifyEvent(GEvent.GAME_ONBACKGROUND, false), this);
  }

  private evt_delay_getFlyResult(result: number, mapId: number, x: number, y: number): void {
    console.log('= > [GameSceneManager] 模拟延迟获得地图id');
    clock.once(mapId === GConst.ID_MAP_CITY ? 1 : DEBUG_FLY_DELAY, this.getFlyResult, this, result, mapId, x, y);
  }

  /** Where no loading screen hides the change. */
  private keepFormerScreen(mapId: number): void {
    const isLoadingScreenUp = () =>
      !!tryUse('MainLoadingView')?.isShowing ||
      moduleLoader().held.isShowing('MaskTop') ||
      LOADING_SCREENS.some((key) => moduleLoader().getIsCurrWin(key));
    const isThere = () =>
      mapId === GConst.ID_MAP_CITY ? !!tryUse('MainLayer')?.getInstance().isMainUIShowing() : this.renderable;
    if (!isLoadingScreenUp()) cover(() => isLoadingScreenUp() || isThere());
  }

  /** The scene's grid if it is there; otherwise the load is taken up again when it has come. */
  private gridOf(sceneId: number, arrival: Arrival): L_MapData | null {
    const [mapId] = arrival;
    let grid: L_MapData | null = null;
    this.awaited = arrival;
    if (WebParamInfo.VERTYPE_splitMap) {
      grid = LP_MapConfig.getMapData2_download([sceneId], this.gridArrived, this, this.gridFailed);
    } else console.log('= > [GameSceneManager] 已经不支持这种集合地图的写法');
    // The file may have come, and the map been set up, before the loader has answered.
    if (this.awaited !== arrival) return null;
    if (grid && !grid.data) {
      console.log('= > [GameSceneManager] 地图数据等待中 , mapid:', mapId, sceneId, clock.now);
      whenThere(
        () => this.awaited !== arrival,
        () => this.awaited === arrival && this.gridFailed(),
      );
      return null;
    }
    this.awaited = null;
    if (!grid) projUtils.showTipError(`${gettext('地图数据sceneid异常 ')}${mapId} , ${sceneId}`);
    return grid;
  }

  private gridArrived(): void {
    const arrival = this.awaited;
    this.awaited = null;
    if (this.isAsking) closeRetryQuestion();
    this.isAsking = false;
    if (arrival) this.loadScene(...arrival);
  }

  private gridFailed(): void {
    const arrival = this.awaited;
    if (!arrival) return;
    const whileAwaited = (act: () => void) => () => this.awaited === arrival && act();
    const windows = moduleLoader();
    this.isAsking = true;
    windows.hidePortalMask();
    const retry = whileAwaited(() => this.gridArrived());
    const goHome = whileAwaited(() => this.error_toCity());
    askToRetry(gettext('地图加载失败，是否返回主城？'), retry, goHome);
  }

  /** The tiles in view are there, and the party has its bodies. */
  private isWhole(): boolean {
    const player = GameSceneManager.getPlayer();
    const party = QueueMgr.ins.getSelfQueue().map(({ id }) => GameSceneManager.getMonster(id));
    const isDrawn = (member: typeof player) => !member || member.isBuilt || member.noObjAsset;
    return this.mMapLayer.isWhole && player !== null && isDrawn(player) && party.every(isDrawn);
  }

  private setUpMap(mapId: number, sceneId: number, grid: L_MapData, x: number, y: number): void {
    const { scene } = GameService;
    const arrival = MapUtil.toLocalByXY(x, y);
    scene.mapID = mapId;
    viewPortCtrl.I.viewRect_flash(arrival.x, arrival.y);
    viewPortCtrl.I.setMapData(sceneId, grid.width, grid.height);
    this.m_isInit = false;
    VtyAstar.InitMapData(grid.data, 1);
    scene.reqMySceneInfo(mapId);
    GEvent.event.notifyEvent(GEvent.MAP_CHANGED, mapId);
    this.portalCtrl.initChangeScene();
    this.zhanyiPortalCtrl.initChangeScene();
    this.resetToCenter(arrival.x, arrival.y, true);
  }
}
