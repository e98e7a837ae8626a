import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { provide, use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { serviceWith } from '@/core/services/requests';
import { ZYEvent } from './ZYEvent';

declare module '@/core/registry' {
  interface Registry {
    _ZhanYiService: typeof _ZhanYiService;
  }
}

type Slots = Record<number, number>;

export interface CampaignTask {
  id: number;
  txt: string;
  /** 2: kill monsters. */
  type: number;
  overNumber?: number;
  monsterNumber?: number;
}

// TODO(story): a stand-in with only the requests and records that other features need so far.
/** The campaign, and which stories of the newcomer maps are done. */
export class _ZhanYiService extends serviceWith({
  req12390: [12390, null],
  req12393: [12393, 'id', 'arg2'],
  req12396: [12396, 'id', 'type'],
  req12398: [12398, 'id'],
  req12399: [12399, 'mon_uid'],
  req12511: [12511, 'id', 'arg1', 'arg2'],
}) {
  static readonly STATE_noInit = -2;
  static readonly STATE_noKey = -1;
  static readonly STATE_noDone = 0;
  static readonly STATE_finish = 1;

  private xinshouProcess: Record<string, number> | null = null;
  private plot: unknown = null;
  /** The events of the campaign map, from 12393. */
  getZYEvent: { done?: Record<string, unknown> } | null = null;
  private progress: Record<number, { boss: number }> | null = null;
  private readonly pass: { id: number } | null = null;
  private readonly task: CampaignTask | null = null;
  private readonly zhixian: { zhixian: Record<number, number> } | null = null;

  constructor() {
    super();
    this.listenSocketCmd(12390, 12391, 12392, 12393, 12394, 12395, 12398, 1003, 12510, 12511);
  }

  /** The current plot; undefined before it has come. */
  get getPlot(): unknown {
    return this.plot;
  }

  /** By pass id. */
  getProgress(): Record<number, { boss: number }> | null {
    return this.progress;
  }

  curPass(): { id: number } | null {
    return this.pass;
  }

  getRenwuInfo(): CampaignTask | null {
    return this.task;
  }

  getZhixian(): { zhixian: Record<number, number> } | null {
    return this.zhixian;
  }

  /** How far a newcomer story is: one of the four `STATE_` values. */
  storyState(id: number | string): number {
    if (!this.xinshouProcess) return _ZhanYiService.STATE_noInit;
    if (!Object.hasOwn(this.xinshouProcess, id)) return _ZhanYiService.STATE_noKey;
    return Number(this.xinshouProcess[id]) === 0 ? _ZhanYiService.STATE_noDone : _ZhanYiService.STATE_finish;
  }

  isStoryPass_xinshou(id: number | string): boolean {
    return this.storyState(id) === _ZhanYiService.STATE_finish;
  }

  /** On the newcomer map, adds characters, pets and skills to the line-up, each by slot. */
  updateChuzhan(roles: Slots = {}, pets: Slots = {}, skills: Slots = {}): void {
    const { battle, scene } = GameService;
    const config = battle.battleConfig;
    const map = scene.mySceneInfo && LocalConfig.getMapData(scene.mySceneInfo.sceneid);
    if (!config || !ZYEvent.IS_XINSHOU || map?.type !== use('StoryEvent').isXinShouMap) return;
    const merge = GConst.parseJsonToObj;
    battle.req1941(merge(config.js, roles), merge(config.pet, pets), merge(config['1_skill'], skills));
  }

  /** TODO(story): drops the record of the campaign's events. */
  cleanZYEvent(): void {}

  /** The branch line follows the campaign: the server tells it anew. */
  dealZhixianInfo(): void {
    this.req12398(0);
  }

  override parseData(cmd: number, type: number, data: { list?: Record<string, number> }): void {
    if (cmd === 12390) this.progress = data as Record<number, { boss: number }>;
    if (cmd === 12392) this.plot = data;
    if (cmd === 12393) this.getZYEvent = data as typeof this.getZYEvent;
    if (cmd === 12510) this.xinshouProcess = data.list ?? {};
    super.parseData(cmd, type, data);
  }
}

provide({ _ZhanYiService });
