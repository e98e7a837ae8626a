import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { type AnswerOf, Cmd, type Incoming } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { send, serviceWith } from '@/core/services/requests';
import {
  campaignMessages,
  type MapEventRecord,
  type NoviceSave,
  type NpcMove,
  type PlotRecord,
  type SideLineRecord,
} from './campaignMessages';
import { openingProgress } from './openingProgress';
import { StoryEvent } from './StoryEvent';
import { currentPlot, type SideLineTask, sideLineTask } from './sideLine';
import { ZYEvent } from './ZYEvent';

const HEARD = [12390, 12391, 12392, 12393, 12394, 12395, 12398, 1003, 12510, 12511] as const;
const TUTORIAL_CHAPTER = 1;
/** From this plot on the older tutorial can be skipped. */
const FIRST_SKIPPABLE_PLOT = 2001;

type Slots = Record<number, number>;

/** The campaign's records and the save of the novice maps. */
export class _ZhanYiService extends serviceWith(campaignMessages) {
  npcMove: Partial<NpcMove> | null = null;
  /** The server has granted the latest request to end the tutorial. */
  isEndGranted = false;
  private ZYprogress: AnswerOf<12390> | null = null;
  private dataCurPass: AnswerOf<12391> | null = null;
  private ZYplot: PlotRecord | null = null;
  private ZYEvent: MapEventRecord | null = null;
  private ZYZhiXian: SideLineRecord | null = null;
  private reuwuInfo: SideLineTask = {};
  /** The side-line record for which a completion was last requested. */
  private claimedWith = '';
  /** Story states by id; null until the first save arrives. */
  private xinshouProcess: Map<string, number> | null = null;
  private _xinshouBoss = 0;
  private _mapLayer = -1;

  get getPlot(): PlotRecord | null {
    return this.ZYplot;
  }

  get getZYEvent(): MapEventRecord | null {
    return this.ZYEvent;
  }

  get xinshou_layer(): number {
    return this._mapLayer;
  }

  get xinshou_boss(): number {
    return this._xinshouBoss;
  }

  /** By chapter id. */
  getProgress(): AnswerOf<12390> | null {
    return this.ZYprogress;
  }

  curPass(): AnswerOf<12391> | null {
    return this.dataCurPass;
  }

  getZhixian(): SideLineRecord | null {
    return this.ZYZhiXian;
  }

  getRenwuInfo(): SideLineTask {
    return this.reuwuInfo;
  }

  cleanZYEvent(): void {
    this.ZYEvent = null;
  }

  /** Ends the plot; the answer closes its window and leaves the map. */
  req1003(): void {
    this.isEndGranted = false;
    send(Cmd[1003], {});
  }

  /** Begins a chapter. */
  req12391(id = TUTORIAL_CHAPTER): void {
    send(Cmd[12391], { id });
  }

  /** Chooses an option of a map event. */
  req12393(id: number | string = 0, arg2?: number | string): void {
    send(Cmd[12393], arg2 === undefined ? { id } : { id, arg2 });
  }

  /** Moves an NPC of the plot to a cell. */
  req12394(bl = '', x: number, y: number): void {
    send(Cmd[12394], { bl, x, y });
  }

  /** Reports the plot reached. The server doesn't follow the plot before a novice's naming: the device remembers it. */
  req12396(id: number | string, type: number): void {
    if (!WebParamInfo.VERTYPE_XINSHOU) send(Cmd[12396], { id, type });
    else if (Number(id) <= StoryEvent.ID_END_ZHANYI) openingProgress.set(id);
  }

  isStoryLoad_xinshou(): boolean {
    return this.xinshouProcess !== null;
  }

  /** One of the `STATE_` values of `StoryEvent`. */
  storyState(id: number | string): number {
    if (!this.xinshouProcess) return StoryEvent.STATE_noInit;
    const state = this.xinshouProcess.get(String(id));
    if (state === undefined) return StoryEvent.STATE_noKey;
    return state === 0 ? StoryEvent.STATE_noDone : StoryEvent.STATE_finish;
  }

  isStoryPass_xinshou(id: number | string): boolean {
    return this.storyState(id) === StoryEvent.STATE_finish;
  }

  /** On a tutorial map, adds characters, pets and skills to the line-up, each by slot. */
  updateChuzhan(roles: Slots = {}, pets: Slots = {}, skills: Slots = {}): void {
    const { battle, scene } = GameService;
    const config = battle.battleConfig;
    const map = scene.mySceneInfo && LocalConfig.getMapData(scene.mySceneInfo.sceneid);
    if (!config || !ZYEvent.IS_XINSHOU || Number(map?.type) !== StoryEvent.isXinShouMap) return;
    const merge = GConst.parseJsonToObj;
    battle.req1941(merge(config.js, roles), merge(config.pet, pets), merge(config['1_skill'], skills));
  }

  /** Works out the side-line task of the current plot, and completes it when its condition is met. */
  dealZhixianInfo(): void {
    const record = this.ZYZhiXian;
    if (!record?.zhixian) return;
    const plot = currentPlot(record);
    const player = GameService.myDetail.myDetail;
    const cell = LocalConfig.mZhanYi.getZhanYiJuBen2()[plot]?.fenzhirenwu;
    const { task, isDue } = sideLineTask(record, plot, cell, player ? Number(player.zhanyi_juben2_id) : undefined);
    // A refusal is answered with the same record; asking again would never end.
    const fingerprint = JSON.stringify(record);
    if (isDue && fingerprint !== this.claimedWith) {
      this.claimedWith = fingerprint;
      this.req12398(plot);
    }
    this.reuwuInfo = task;
    this.announce(Cmd.req12398, record);
  }

  override parseData(...[cmd, , data]: Incoming<(typeof HEARD)[number]>): void {
    // Only a plot message may be empty: the server has lost the plot.
    if (!data && cmd !== 12392) return;
    switch (cmd) {
      case 12390:
        this.takeProgress(data);
        break;
      case 12391:
        this.dataCurPass = data;
        use('ZhanYiWinManager').getInstance().initEvent();
        break;
      case 12392:
        this.ZYplot = data || null;
        break;
      case 12393:
        this.ZYEvent = data;
        break;
      case 12394:
        this.npcMove = data;
        GameService.scene.updataMonsterINfo(data);
        use('NewZhanyiNpc').getInstance().npcMoveBack();
        break;
      case 12395:
        this.npcMove = data;
        break;
      case 12398:
        this.ZYZhiXian = data;
        this.dealZhixianInfo();
        return;
      case 1003:
        if (Number(data.ret) !== 1) return;
        this.isEndGranted = true;
        leaveTutorial();
        return;
      case 12510:
        this.takeSave(data);
        return;
      case 12511:
        this.takeStoryDone(Number(data.id));
        return;
    }
    this.notify(`get${cmd}`, cmd, data);
  }

  private takeProgress(progress: AnswerOf<12390>): void {
    this.ZYprogress = progress;
    const tutorial = progress[TUTORIAL_CHAPTER];
    const wasNovice = ZYEvent.IS_XINSHOU;
    if (tutorial) {
      ZYEvent.IS_XINSHOU = Number(tutorial.boss) === 0;
      if (ZYEvent.IS_XINSHOU) use('ZhanYiWinManager').getInstance().initEvent();
      else ZYEvent.zy_plotState = {};
    }
    if (wasNovice && !ZYEvent.IS_XINSHOU) closeSkipQuestion();
    // On the novice maps the story shows the button; this message only takes it away when the tutorial is over.
    if (ZYEvent.IS_XINSHOU && WebParamInfo.VERTYPE_XINSHOU_init && WebParamInfo.VERTYPE_XINSHOU) return;
    const plot = Number(GameService.myDetail.myDetail?.zhanyi_juben2_id);
    if (ZYEvent.IS_XINSHOU && plot >= FIRST_SKIPPABLE_PLOT) moduleLoader().showSkipNoviceButton();
    else moduleLoader().hideSkipNoviceButton();
  }

  private takeSave({ list, boss, ceng }: NoviceSave): void {
    const save = (this.xinshouProcess ??= new Map());
    for (const [id, state] of Object.entries(list ?? {})) save.set(id, Number(state));
    // The story is built while the flag and the layer still have their old values, and then hears of their change.
    ZYEvent.event.notifyEvent(ZYEvent.GET_XINSHOU);
    if (isNew(boss, this._xinshouBoss)) {
      this._xinshouBoss = Number(boss);
      ZYEvent.event.notifyEvent(ZYEvent.XINSHOU_UPDATE_BOSS);
    }
    if (isNew(ceng, this._mapLayer)) {
      this._mapLayer = Number(ceng);
      ZYEvent.event.notifyEvent(ZYEvent.XINSHOU_UPDATE_LAYER);
    }
    use('MapStoryManager').task_flash();
  }

  private takeStoryDone(id: number): void {
    if (id === StoryEvent.ID_RENAME) openingProgress.forget();
    this.xinshouProcess?.set(String(id), StoryEvent.STATE_finish);
    use('MapStoryManager').task_flash();
  }
}

const isNew = (sent: unknown, stored: number): boolean => Number.isFinite(Number(sent)) && Number(sent) !== stored;

/** The question comes back when a skip stays unanswered; the answer may only have been late. */
function closeSkipQuestion(): void {
  moduleLoader().hideSkipNoviceWin();
  moduleLoader().hideFog_open_eye();
}

function leaveTutorial(): void {
  closeSkipQuestion();
  moduleLoader().hideZhanyi();
  use('MapStoryManager').I.end();
  GameService.copy.req12317();
}
