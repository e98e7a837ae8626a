import { Point, type PointData } from 'pixi.js';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { CSSocket } from '@/core/net/CSSocket';
import { type AnswerOf, Cmd, type Incoming, type RequestOf } from '@/core/net/messages';
import { tryUse, use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { send, serviceWith } from '@/core/services/requests';
import { clock } from '@/engine/clock';
import { localStore } from '@/engine/storage';
import { QueueMgr } from './move/QueueMgr';
import type { Info_Scene_Npc } from './records/Info_Scene_Npc';
import type { Info_ScenePlayer } from './records/Info_ScenePlayer';
import { readAppear } from './records/readAppear';
import type { Info_Scene_Port, Info_Scene_Transits } from './service/ports';
import { num, readOwnRecord } from './service/readOwnRecord';
import { type Appearance, DROP_FIELDS, type ItemEvent, type SceneEntry, sceneMessages } from './service/sceneMessages';

// biome-ignore format: one line
const HEARD = [1500, 1501, 1502, 1503, 1504, 1505, 1507, 1650, 1510, 1511, 1512, 1513, 1522, 1532, 1599, 1515, 12327] as const;
const PICK_ATTEMPTS = 3;
const PICK_PAUSE = 1000;
const PICK_DATA_TYPE = 0;

/** What is remembered of an object that has appeared: its story label and its cell. */
export interface Appeared {
  bl: string;
  id: number;
  x: number;
  y: number;
}

declare module '@/core/events/GEvent' {
  interface BusEvents {
    LOGIN_FIRST: [];
    NPC_OPEN: [npcid: number];
  }
}

/** The maps and who is on them. */
export class _SceneService extends serviceWith(sceneMessages) {
  /** The map last asked for; -1 at the start and after a fresh login. */
  sceneID = -1;
  /** The map the player is on, and the type of the map of the last fly result. */
  mapID = 0;
  mapType = 0;
  /** Null before the first scene entry. */
  mySceneInfo: Info_ScenePlayer | null = null;
  /** Ways between maps, by scene and by port. */
  transits: Record<number, Info_Scene_Transits> = {};
  ports: Record<number, Info_Scene_Port> = {};
  readonly sceneNpcs: Record<number, Info_Scene_Npc[]> = {};
  readonly npcs: Record<number, Info_Scene_Npc> = {};
  /** The NPC to search for after the next scene entry; 0 for none. */
  transfer_npcid = 0;
  readonly mPickPoint = new Point();
  autoFindInfo: AnswerOf<1650> | null = null;
  /** The scene entry that has no answer yet. */
  private entry: RequestOf<1500> | null = null;
  private readonly mPickLog = new Map<number, [time: number, attempts: number]>();
  /** Oldest first, one entry for each id and label. */
  private readonly monsterINfo = new Map<string, Appeared>();

  constructor() {
    super();
    tryUse('LoginServerLayer')?.regLoginFirst(() => this.resetSceneID());
  }

  get isInit_1500(): boolean {
    return this.mySceneInfo !== null;
  }

  getSceneTransit(sceneId: number): Info_Scene_Transits | undefined {
    return this.transits[sceneId];
  }

  getAllPorts(): Record<number, Info_Scene_Port> {
    return this.ports;
  }

  getPortInfo(portId: number): Info_Scene_Port | undefined {
    return this.ports[portId];
  }

  getAllNpcs(sceneId: number): Info_Scene_Npc[] | undefined {
    return this.sceneNpcs[sceneId];
  }

  getNpcInfo(npcId: number): Info_Scene_Npc | undefined {
    return this.npcs[npcId];
  }

  resetSceneID(): void {
    console.log('= > [LoginServerLayer] 重置scene id 为 -1 以便登录');
    this.sceneID = -1;
    this.entry = null;
    GEvent.event.notifyEvent(GEvent.LOGIN_FIRST);
  }

  /** Asks for scene entry, unless that map is the one entered last. */
  reqMySceneInfo(mapId: number, goOn = 0): void {
    if (this.mySceneInfo && mapId === this.sceneID) return;
    this.sceneID = this.mapID = mapId;
    this.entry = { sceneid: mapId, continue: goOn };
    send(Cmd[1500], this.entry);
  }

  /** A connection was lost, and maybe the answer to a scene entry with it. */
  repeatEntry(): void {
    if (this.entry) send(Cmd[1500], this.entry);
  }

  /** Reports a cell that the own player has reached. The callbacks hear it from here, not from the server's echo. */
  sendMove(x: number, y: number, type: number | string): void {
    GConst.FORCE_15041505 = false;
    if (!GConst.IS_HIDEN_MOVE) send(Cmd[1503], { x, y, type });
    if (this.mySceneInfo) {
      this.mySceneInfo.x = x;
      this.mySceneInfo.y = y;
      GameService.myDetail.myDetail.setNowalk();
    }
    this.notify('getObjectrMove', 1503, GConst.myId, x, y, Number(type), 0);
  }

  clickPort(portid: number): void {
    GEvent.event.notifyEvent(GEvent.EVENT_ACTION_STOP);
    send(Cmd[1505], { portid });
  }

  autoFindPath(points: readonly PointData[] | null): void {
    send(Cmd[1506], { flag: points?.length ? 0 : 1, pt: points });
  }

  recordTime(value: unknown): void {
    send(Cmd[1509], { data: JSON.stringify(value) });
  }

  findNpc(npcid: number): void {
    GConst.FIND_NPC = true;
    send(Cmd[1532], { npcid });
  }

  reqPickItem(itemid: number, x = 0, y = 0): void {
    GConst.prePickID = itemid;
    this.mPickPoint.set(x, y);
    this.setPickLog(itemid);
    CSSocket.getInstance().sendData(Cmd[1512], PICK_DATA_TYPE, { itemid, tx: x, ty: y });
  }

  setPickLog(itemId: number): void {
    this.mPickLog.set(itemId, [clock.now, (this.mPickLog.get(itemId)?.[1] ?? 0) + 1]);
  }

  canPick(itemId: number): boolean {
    const [time, attempts] = this.mPickLog.get(itemId) ?? [-Infinity, 0];
    return attempts < PICK_ATTEMPTS && clock.now - time > PICK_PAUSE;
  }

  removePickLog(itemId: number): void {
    this.mPickLog.delete(itemId);
  }

  /** Remembers an object that has appeared. */
  getMonsterINfo({ id, x, y, bl = '' }: Appearance): void {
    const key = `${id}_${bl}`;
    if (!this.monsterINfo.has(key)) this.monsterINfo.set(key, { bl, id: num(id), x: num(x), y: num(y) });
  }

  /** Moves a remembered object, and the logic cell of its actor. */
  updataMonsterINfo(move: Record<'mon_id' | 'x' | 'y', number | string>): void {
    const entry = [...this.monsterINfo.values()].find(({ id }) => id === num(move.mon_id));
    if (!entry) return;
    entry.x = num(move.x);
    entry.y = num(move.y);
    use('GameSceneManager').getMonster(entry.id)?.logicPoint.set(entry.x, entry.y);
  }

  /** The oldest remembered object with that story label; one on the map goes before those of earlier visits. */
  getMonsterBl(label: string): Appeared | null {
    const known = [...this.monsterINfo.values()].filter(({ bl }) => bl === label);
    const entry = known.find(({ id }) => use('GameSceneManager').getMonster(id)) ?? known[0];
    return entry ? { ...entry } : null;
  }

  override parseData(...[cmd, , data]: Incoming<(typeof HEARD)[number]>): void {
    switch (cmd) {
      case 1500:
        this.enter(data);
        break;
      case 1501:
        if (GConst.IS_HIDEN_MONSTER) break;
        this.getMonsterINfo(data);
        this.notify('getObjAppear', cmd, readAppear(data));
        break;
      case 1502:
        this.notify('getObjDisAppear', cmd, num(data.pick), num(data.id));
        break;
      case 1503:
        this.move(data);
        break;
      case 1504:
        if (this.mySceneInfo) Object.assign(this.mySceneInfo, { x: num(data.x), y: num(data.y) });
        this.notify('getForcePos', cmd, num(data.x), num(data.y), 0, '');
        break;
      case 1505:
        this.fly(data);
        break;
      case 1507:
        console.error('= > [_SceneService] toPointArr be no use ');
        break;
      case 1510:
        if (!GConst.HIDE_DROP) this.notify('C1510', cmd, ...DROP_FIELDS.map((field) => num(data[field])));
        break;
      case 1511:
        if (!GConst.HIDE_DROP) this.notify('C1511', cmd, num(data.id), data.pick ?? 0);
        break;
      case 1512:
        this.notify('C1512', cmd, num(data.result));
        break;
      case 1513:
        this.notify('get1513_playerPro', cmd, data);
        break;
      case 1515:
        this.itemEvent(data);
        break;
      case 1522:
        if (num(data.result) === 1) this.transfer_npcid = num(data.npcid);
        break;
      case 1532:
        if (data.flag !== undefined) GConst.FIND_NPC = num(data.flag) === 1;
        if (num(data.npcid) > 0) GEvent.event.notifyEvent(GEvent.NPC_OPEN, num(data.npcid));
        break;
      case 1650:
        this.autoFindInfo = data;
        this.notify('get1650', cmd, data);
        break;
      case 12327:
        this.notify('12327', cmd, data);
        break;
    }
  }

  private enter(data: SceneEntry): void {
    this.entry = null;
    const before = this.mySceneInfo;
    if (before) console.log('= > [_SceneService] 1500 ', before.x, before.y, '=>', data.x, data.y);
    const own = readOwnRecord(data);
    this.mySceneInfo = own;
    GConst.myId = own.id;
    if (own.horseid > 0) GConst.IS_RIDING = true;
    QueueMgr.ins.resetQueue();
    GameService.myDetail.myDetail.setNowalk();
    use('Calculatedamage').initSetHurt();
    // The loading screen of later starts chooses its background by this.
    const key = `${WebParamInfo.getInfo().uid}il9`;
    if (!localStore.get(key)) localStore.set(key, '1');
    use('GameSceneManager').I.mCollecter.get1500Clear();
    this.notify('getMySceneInfo', 1500, own);
  }

  private move({ id, x, y, type }: AnswerOf<1503>): void {
    const mover = Math.trunc(num(id));
    if (this.mySceneInfo && mover === GConst.myId) return;
    this.notify('getObjectrMove', 1503, mover, Math.trunc(num(x)), Math.trunc(num(y)), num(type), 0);
  }

  private fly({ result, mapid, x, y }: AnswerOf<1505>): void {
    const arrived = Number(result) === 0;
    if (arrived) {
      this.mapID = num(mapid);
      this.mapType = Math.trunc(num(use('LocalConfig').getMapData(this.mapID)?.type));
    }
    GConst.FORCE_15041505 = true;
    this.notify('c1505', 1505, Number(result), this.mapID, arrived ? num(x) : 0, arrived ? num(y) : 0);
  }

  private itemEvent(data: ItemEvent): void {
    const { id, goodsid, x, y, isShow, make_x, make_y, disappear, quality } = data;
    const numbers = [id, goodsid, data.num, x, y, isShow, make_x, make_y, disappear, quality].map(num);
    this.notify('c1515', 1515, ...numbers, data.is_drop, num(data.is_num));
  }
}
