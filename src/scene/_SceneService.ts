import { GEvent } from '@/core/events/GEvent';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { provide, tryUse, use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { serviceWith } from '@/core/services/requests';
import { localStore } from '@/engine/storage';

declare module '@/core/registry' {
  interface Registry {
    _SceneService: typeof _SceneService;
  }
}

/** Where the player's own character stands. */
export interface SceneInfo {
  id: number;
  sceneid: number;
  x: number;
  y: number;
}

/** A way out of a map. */
export interface Info_Scene_Port {
  id: number;
  x: number;
  y: number;
  sceneID: number;
  toPortid: number;
  toSceneid: number;
  tox: number;
  toy: number;
  Name: string;
  source: number;
}

export interface Info_Scene_Transits {
  sceneID: number;
  sourceID: number;
  mapName: string;
  ports: Info_Scene_Port[];
}

/** The maps and who is on them. */
export class _SceneService extends serviceWith({ req1500: [1500, 'sceneid', 'continue'] }) {
  /** The map last asked for; -1 at the start and after a fresh login. */
  sceneID = -1;
  /** The map the player is on, and its type. */
  mapID = 0;
  mapType = 0;
  mySceneInfo: SceneInfo | null = null;
  /** Ways between maps, by scene and by port. */
  transits: Record<number, Info_Scene_Transits> = {};
  ports: Record<number, Info_Scene_Port> = {};

  constructor() {
    super();
    this.listenSocketCmd(
      ...[1500, 1501, 1502, 1503, 1504, 1505, 1507, 1650, 1510, 1511, 1512, 1513, 1522, 1532, 1599, 1515, 12327],
    );
    tryUse('LoginServerLayer')?.regLoginFirst(() => this.resetSceneID());
  }

  reqMySceneInfo(mapId: number, goOn = 0): void {
    if (this.mySceneInfo && mapId === this.sceneID) return;
    this.sceneID = mapId;
    this.mapID = mapId;
    this.req1500(mapId, goOn);
  }

  resetSceneID(): void {
    console.error('= > [LoginServerLayer] 重置scene id 为 -1 以便登录');
    this.sceneID = -1;
    GEvent.event.notifyEvent(GEvent.LOGIN_FIRST);
  }

  override parseData(cmd: number, type: number, data: Record<string, unknown>): void {
    if (cmd === 1500) this.enter(data);
    else if (cmd === 1505) this.fly(data);
    else super.parseData(cmd, type, data);
  }

  private enter({ roleid, sceneid, x, y }: Record<string, unknown>): void {
    this.mySceneInfo = { id: Number(roleid), sceneid: Number(sceneid), x: Number(x), y: Number(y) };
    GameService.myDetail.myDetail.setNowalk();
    const key = `${WebParamInfo.getInfo().uid}il9`;
    if (!localStore.get(key)) localStore.set(key, '1');
    this.notify('getMySceneInfo', 1500, this.mySceneInfo);
  }

  private fly({ result, mapid, x, y }: Record<string, unknown>): void {
    const ok = Number(result) === 0;
    if (ok) {
      this.mapID = Number(mapid);
      this.mapType = Number(use('LocalConfig').getMapData(this.mapID)?.type) || 0;
    }
    this.notify('c1505', 1505, result, this.mapID, ok ? Number(x) : 0, ok ? Number(y) : 0);
  }
}

provide({ _SceneService });
