import type { Cell } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { moduleLoader, openModule } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { onceHandle } from '@/core/util/onceHandle';
import { clock } from '@/engine/clock';
import { openingProgress } from '../openingProgress';
import { StoryEvent } from '../StoryEvent';
import { ZYEvent } from '../ZYEvent';
import { StoryItemStore } from './objects/StoryItemStore';
import { StroyEventCall } from './popups/StroyEventCall';
import { flowRows } from './script/flowRows';
import { playerRows } from './script/playerRows';
import { StoryTasks } from './script/StoryTasks';
import { stageRows } from './script/stageRows';
import { type Handlers, LOG, type StoryRow, str } from './script/storyRows';
import { StoryChatControl } from './talk/StoryChatControl';

const NO_MAP = -1;
const FIRST_PLOT = 1001;

/** The row that places a layer's objects, the row that starts its story, and its first main task. */
const LAYERS: Readonly<Record<number, { create: string; ready: string; task: number }>> = {
  [StoryEvent.TYPE_MAP_ID_layer1]: { create: '10', ready: '11', task: 101 },
  [StoryEvent.TYPE_MAP_ID_layer2]: { create: '12', ready: '13', task: 201 },
};

const isNoviceType = (mapType: unknown): boolean => Number(mapType) === StoryEvent.TYPE_MAP_XINSHOU;

/** Interprets the event rows of the two novice maps, and keeps their story tasks. */
export class MapStoryManager {
  /** Has the scene manager delay every change of map. */
  static DEBUG_store = false;
  /** Logs each row that runs. */
  static DEBUG_LOG = true;
  private static check_live = false;
  private static _curMapID = NO_MAP;
  /** How many trigger objects listen for the player's steps, for state calls and for fights. */
  private static check_near = 0;
  private static check_kill = 0;
  private static check_hp = 0;
  private static made: MapStoryManager | null = null;

  private readonly _eventRun: Handlers = { ...flowRows, ...stageRows, ...playerRows };
  /** Ids of the rows that are running now; none of them can start again meanwhile. */
  private readonly _eventCur = new Set<string>();
  /** What waits for the save. */
  private readonly _onceHandle = new onceHandle();
  /** The loading screen hasn't started the story yet. */
  private _waitInit = true;
  /** The tutorial was finished or skipped: rows that timers and animations still owe don't run. */
  private isOver = false;
  private tasks: StoryTasks | null = null;

  static get I(): MapStoryManager {
    return (MapStoryManager.made ??= new MapStoryManager());
  }

  private constructor() {
    // Never removed: the notifier doesn't allow that during a notification.
    ZYEvent.event.regist(ZYEvent.GET_XINSHOU, this.onSave, this);
  }

  /** The scene has said which map it is. */
  static get mapInfoInit(): boolean {
    return MapStoryManager._curMapID !== NO_MAP;
  }

  static get isAct_hp(): boolean {
    return MapStoryManager.check_hp > 0;
  }

  static isAct_live(): boolean {
    return MapStoryManager.check_live;
  }

  static isAct_near(): boolean {
    return MapStoryManager.check_near > 0;
  }

  static isAct_call(): boolean {
    return MapStoryManager.check_kill > 0;
  }

  static isAct_nextLayer(): boolean {
    return MapStoryManager.check_live && MapStoryManager._curMapID === StoryEvent.TYPE_MAP_ID_layer1;
  }

  /** The main task and the branch tasks in progress; empty on other maps. */
  static list_taskCur(): Cell[] {
    return MapStoryManager.check_live ? (MapStoryManager.I.tasks?.current ?? [0]) : [];
  }

  static flashMapKey(mapId: number, mapType: number): void {
    const wasLive = MapStoryManager.check_live;
    MapStoryManager.check_live = isNoviceType(mapType);
    MapStoryManager._curMapID = Number(mapId);
    if (wasLive && !MapStoryManager.check_live) MapStoryManager.I.end();
  }

  static flashEvtListen(kind: number, count: number): void {
    if (kind === StoryEvent.PARAM_EVT_17_near) MapStoryManager.check_near = count;
    else if (kind === StoryEvent.PARAM_EVT_17_call) MapStoryManager.check_kill = count;
    else if (kind === StoryEvent.PARAM_EVT_17_4_Fight) MapStoryManager.check_hp = count;
  }

  static task_flash(): void {
    // The save may come before the loading screen has started the story.
    if (MapStoryManager.check_live && MapStoryManager.I.tasks) MapStoryManager.I.task_check();
  }

  /** Builds the current layer's story and starts it; true when the naming or the fog comes first. */
  static preUI(): boolean {
    const map = LocalConfig.getMapData(GameService.scene.mySceneInfo?.sceneid ?? 0);
    if (!map || !isNoviceType(map.type)) return false;
    const mapId = Number(map.id);
    MapStoryManager.I.startCreate(mapId);
    if (mapId === StoryEvent.TYPE_MAP_ID_layer1) {
      GEvent.event.notifyEvent(GEvent.MAOXIAN_TICK, false);
      if (openStage()) return true;
      GEvent.event.notifyEvent(GEvent.MAOXIAN_TICK, true);
    }
    moduleLoader().showSkipNoviceButton();
    MapStoryManager.I.startReady(mapId);
    openingProgress.forget();
    return false;
  }

  forInit(): void {
    this._waitInit = false;
  }

  /**
   * On a novice map, drops the trigger objects and asks for the save; the callback runs when it arrives. False on other
   * maps, undefined before `forInit`.
   */
  updateSet(callback: () => unknown = MapStoryManager.preUI, owner: object | null = null): boolean | undefined {
    if (this._waitInit) {
      console.warn(`${LOG} the story waits for the loading screen`);
      return undefined;
    }
    // Checks the map that is loaded: the scene record may still name the one before.
    if (!MapStoryManager.check_live) return false;
    this._onceHandle.setFun(callback, owner);
    StoryItemStore.I.clean();
    GameService.zhanyi.req12510();
    return true;
  }

  /** A loading screen starts the story as soon as the save comes. */
  get isLoadingScreenWaiting(): boolean {
    return GConst.IS_LOADING && this._onceHandle.cacheFun() !== null;
  }

  startCreate(mapId: number): void {
    const layer = LAYERS[mapId];
    if (!layer) {
      console.warn(`${LOG} no story to create on map`, mapId);
      return;
    }
    this.isOver = false;
    this.runEvent(layer.create);
    this.task_init(layer.task);
  }

  startReady(mapId: number): void {
    const layer = LAYERS[mapId];
    if (layer) {
      this.runEvent(layer.ready);
      this.task_check();
    } else console.warn(`${LOG} no story to start on map`, mapId);
    GEvent.event.notifyEvent(GEvent.UPDATE_ENEMYPOSITION);
  }

  /** Takes everything of the story off the screen, so that none of it follows the player into the city. */
  end(): void {
    this.isOver = true;
    StoryChatControl.I.cleanAllChat();
    StoryItemStore.I.clean();
    StroyEventCall.closeAll();
    moduleLoader().hideGuidControlPanel();
  }

  task_init(mainTask: Cell): void {
    const table = LocalConfig.mMapStory;
    this.tasks = new StoryTasks(
      mainTask,
      table.getStoryTask_branch(),
      (id) => table.getStoryTask(id),
      (story) => GameService.zhanyi.isStoryPass_xinshou(story),
    );
  }

  task_check(): void {
    if (!this.tasks) {
      console.error(`${LOG} the tasks are checked before they are set up`);
      return;
    }
    this.tasks.advance();
    GEvent.event.notifyEvent(GEvent.FLASH_BATTLE_TASK);
  }

  curProgress(story: Cell): number {
    return GameService.zhanyi.storyState(story);
  }

  runEvent(id: Cell): void {
    const row = LocalConfig.mMapStory.getEventRunByID(id);
    if (row) this.run(row);
    else console.warn(`${LOG} there is no row "${id}"`);
  }

  /** Runs a row that marks a story done with the outcome of a pop-up in place of its own arguments. */
  runEvent_byParam(id: Cell, value2: StoryRow['arg2'], value3: unknown): void {
    const row = LocalConfig.mMapStory.getEventRunByID(id);
    if (row?.type === StoryEvent.EVT_06_event_done) this.run({ ...row, arg2: value2, arg3: str(value3) });
    else console.warn(`${LOG} there is no row "${id}" that takes arguments`);
  }

  private run(row: StoryRow): void {
    const { id, type, next } = row;
    if (this.isOver) return;
    if (this._eventCur.has(id)) {
      console.warn(`${LOG} row ${id} is running already`);
      return;
    }
    if (MapStoryManager.DEBUG_LOG) console.log(`${LOG} row`, id, type, row.name);
    this._eventCur.add(id);
    try {
      if (type !== 0 && !this._eventRun[type]) console.warn(`${LOG} row ${id} has the unknown type`, type);
      this._eventRun[type]?.(row);
    } catch (error) {
      // Go on with the chain: a later row may give the controls back.
      clock.report(error);
    }
    if (next) this.runEvent(next);
    this._eventCur.delete(id);
  }

  private onSave(): void {
    this._onceHandle.runFun();
  }
}

/** Opens the naming plot or the fog, whichever is still to come on the first layer; false when both are past. */
function openStage(): boolean {
  const { STATE_noDone } = StoryEvent;
  const naming = GameService.zhanyi.storyState(StoryEvent.ID_RENAME);
  if (naming === StoryEvent.STATE_noInit) return true;
  if (naming === STATE_noDone) {
    const reached = openingProgress.get();
    const plot = reached > 0 && reached < StoryEvent.ID_END_ZHANYI ? reached : FIRST_PLOT;
    openingProgress.set(plot);
    if (!moduleLoader().isZhanyiing()) openModule('juqing_zhanyi', plot);
    return true;
  }
  if (GameService.zhanyi.storyState(StoryEvent.ID_OPEN_EYE) !== STATE_noDone) return false;
  openingProgress.forget();
  moduleLoader().showFog_open_eye(0);
  // The answer to the skip question shows this button. Show it here if the question was answered earlier.
  if (GameService.zhanyi.isStoryPass_xinshou(StoryEvent.ID_ASK_SKIP_XINSHOU)) moduleLoader().showSkipNoviceButton();
  return true;
}
