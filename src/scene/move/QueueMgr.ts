import type { PointData } from 'pixi.js';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { AvatarCons } from '@/core/geometry/AvatarCons';
import { MapUtil } from '@/core/geometry/MapUtil';
import { use } from '@/core/registry';
import { TimeBattle } from '@/core/time/TimeBattle';
import { clock } from '@/engine/clock';
import { VtyAstar } from '../map/VtyAstar';
import type { DragonMonster } from '../objects/DragonMonster';
import { beside, catchUp, onward, Side } from './formation';
import { objMove } from './objMove';
import type { ObjectId } from './Tracker';

export interface PartyEntry {
  readonly id: number;
}

const FOLLOW_STEP = 200;
/** Cells of one track, and its milliseconds when running and when dashing. */
const STRIDE = 3;
const RUN_TIME = 300;
const DASH_TIME = 160;
const FIRST_DUST = 1500;
const NEXT_DUST = 1000;
const DASH_SOUND = 'dz1';
/** The style whose special mode has dust of its own. */
const SPECIAL_DUST_STYLE = 70035;

const actorOf = (entry: PartyEntry | undefined): DragonMonster | null =>
  entry ? use('GameSceneManager').getMonster(entry.id) : null;

/** The own party: who is in it, how it follows the leader, and what it plays together. */
export class QueueMgr {
  /** Dust effects of the dash: its start, its repetition, and the repetition of the special mode. */
  static readonly YanWu = 8701;
  static readonly YanWu2 = 8702;
  static readonly JNYanWu = 8703;
  private static made: QueueMgr | null = null;

  /** In order of arrival. */
  private readonly selfQueue: PartyEntry[] = [];
  /** The repeating dust effect runs. */
  private mIsCharge = false;

  static get ins(): QueueMgr {
    return (QueueMgr.made ??= new QueueMgr());
  }

  addSelfQueue(id: ObjectId): void {
    if (this.isSelfQueue(id)) return;
    this.selfQueue.push({ id: Math.trunc(Number(id)) });
    console.log(`addSelfQueue======>>>>>>>${JSON.stringify(this.selfQueue)}`);
  }

  deleteQueue(id: ObjectId): void {
    const place = this.placeOf(id);
    if (place >= 0) this.selfQueue.splice(place, 1);
    objMove.I.spliceMonster(id);
  }

  /** Tracks go too: one left running would carry its member's new actor to a place of the previous map. */
  resetQueue(): void {
    this.selfQueue.length = 0;
    objMove.I.cleanMove();
  }

  isSelfQueue(id: ObjectId): boolean {
    return this.placeOf(id) >= 0;
  }

  getSelfQueue(): readonly PartyEntry[] {
    return this.selfQueue;
  }

  /** Appends the summoned beasts. */
  getZhaoHuan(list: PartyEntry[] = []): PartyEntry[] {
    list.push(...this.selfQueue.filter((entry) => actorOf(entry)?.is_zhaohuan()));
    return list;
  }

  /** Lets the party follow until it has caught up. */
  startAutoNavigation(): void {
    if (TimeBattle.I.haveLogic(TimeBattle.QUEUE_START)) return;
    TimeBattle.I.pushUpdate(this.newAutoNavigation, this, TimeBattle.QUEUE_START, '', FOLLOW_STEP);
  }

  stopMove(): void {
    TimeBattle.I.removeUpdate(TimeBattle.QUEUE_START);
  }

  onStopMove(key: string): void {
    const member = use('GameSceneManager').getMonsterByKey(key);
    if (member && !member.isDead) member.playAction(AvatarCons.ACTION_IDLE);
  }

  /** Lines the party up on the first side of the leader with room for all. The caller shows the leader again. */
  queueProof(): void {
    const leader = use('GameSceneManager').getPlayer();
    if (!leader) return;
    leader.alpha = 0;
    const lines = Object.values(Side).map((side) =>
      this.selfQueue.map((_, i) => beside(leader.logicPoint, side, i + 1)),
    );
    const line = lines.find((cells) => !cells.some(VtyAstar.isBlock)) ?? [];
    for (const [place, cell] of line.entries()) put(actorOf(this.selfQueue[place]), cell);
  }

  /** Places the newest member at the end of the line. */
  orderTeamLast(): void {
    const before = actorOf(this.selfQueue.at(-2));
    const last = actorOf(this.selfQueue.at(-1));
    const side = this.getFangxiang();
    if (!before || !last || !side) return;
    put(last, beside(before.logicPoint, side, this.selfQueue.length));
    console.log(`queueProof----......tmpPoint:${JSON.stringify({ x: last.x, y: last.y })}`);
  }

  /** The side on which the line goes on; null when the members that show it are missing. */
  getFangxiang(): Side | null {
    if (this.selfQueue.length < 3) {
      const leader = use('GameSceneManager').getPlayer();
      return !leader || leader.dir > AvatarCons.DIR_B ? Side.left : Side.right;
    }
    const [from, to] = [actorOf(this.selfQueue.at(-3)), actorOf(this.selfQueue.at(-2))];
    return from && to ? onward(from.logicPoint, to.logicPoint) : null;
  }

  /** The party runs on the spot; `flip` turns it round unless it faces along a diagonal. */
  runForceTheOppositeDirection(flip = true): void {
    const facing = this.leader?.dir ?? 0;
    const dir = flip && facing % 2 === 0 ? (facing + 4) % 8 : facing;
    for (const actor of this.everybody) {
      actor.playAction(AvatarCons.ACTION_RUN, dir, false);
      actor.anctionPlay('walk', 1, -1);
    }
  }

  stopForceTheOppositeDirection(alpha = -1): void {
    if (this.leader && plays(this.leader, AvatarCons.ACTION_WIN)) return;
    for (const actor of this.everybody) {
      if (alpha !== -1) actor.alpha = alpha;
      actor.playAction(AvatarCons.ACTION_IDLE);
    }
  }

  playActionAttackWin(): void {
    for (const actor of this.everybody) actor.playAction(AvatarCons.ACTION_WIN, -1, true);
  }

  allPlayAttack_Idle(): void {
    const [leader, ...members] = this.everybody;
    leader?.playAction(AvatarCons.ACTION_ATTACK_IDLE);
    for (const member of members) member.playAction(AvatarCons.ACTION_IDLE);
  }

  roleDirFace(face: number): void {
    this.leader?.flashFace(face);
  }

  roleDirYWEff(): void {
    if (GConst.isCharge) this.leader?.setDirYanWu();
  }

  /** After each step of the player: starts the dust of a dash. */
  allPlay(): void {
    if (!GConst.isCharge || this.mIsCharge) return;
    this.mIsCharge = true;
    this.playAllChargeEffect();
    clock.once(FIRST_DUST, this.playChargeEffect, this);
  }

  playAllChargeEffect(): void {
    const place = LocalConfig.createZDJN_TX_Info(QueueMgr.YanWu);
    if (place) this.leader?.showYanWu(QueueMgr.YanWu, place.x, place.y);
    use('GameSoundManager').I.playSND(DASH_SOUND);
  }

  playChargeEffect(): void {
    const { leader } = this;
    if (!GConst.isCharge || !leader) {
      this.mIsCharge = false;
      this.removeYanWu();
      return;
    }
    const effect = leader.getStyle() === SPECIAL_DUST_STYLE && leader.getAttack() ? QueueMgr.JNYanWu : QueueMgr.YanWu2;
    const place = LocalConfig.createZDJN_TX_Info(effect);
    if (place) leader.showYanWu(effect, place.x, place.y, place.scale);
    clock.once(NEXT_DUST, this.playChargeEffect, this);
  }

  removeYanWu(): void {
    for (const actor of this.everybody) actor.removeYanWu();
  }

  /** Null when missing or dead. */
  private get leader(): DragonMonster | null {
    const player = use('GameSceneManager').getPlayer();
    return player && !player.isDead ? player : null;
  }

  /** The leader, then the members on the map; nobody without a living leader. */
  private get everybody(): DragonMonster[] {
    const { leader } = this;
    return leader ? [leader, ...this.selfQueue.map(actorOf).filter((actor) => actor !== null)] : [];
  }

  private placeOf(id: ObjectId): number {
    return this.selfQueue.findIndex((entry) => entry.id === Math.trunc(Number(id)));
  }

  private newAutoNavigation(): void {
    const tracks = objMove.I;
    if (!this.leader) {
      tracks.cleanMove();
      this.stopMove();
      return;
    }
    tracks.regMoveDone(this.onStopMove, this);
    tracks.regMoveNext(this.newAutoNavigation_each, this);
    for (const [place, { id }] of this.selfQueue.entries()) {
      if (!tracks.isMoveing(id)) this.newAutoNavigation_each(id, place, true);
    }
    if (!tracks.atRuning()) this.stopMove();
  }

  /** Gives a member that is too far behind its next track. */
  private newAutoNavigation_each(id: number, place: number, start = false): void {
    const member = use('GameSceneManager').getMonster(id);
    const { leader } = this;
    if (!member || !leader) return;
    if (member.noObjAsset) {
      member.x = leader.x;
      member.y = leader.y;
      return;
    }
    const pace = catchUp(MapUtil.getDistance(member.logicPoint, leader.logicPoint), place, start);
    const target = pace > 0 ? this.nextCell(member, leader, place) : null;
    if (!target) return;
    const dashes = GConst.isCharge || plays(member, AvatarCons.ACTION_WALK2);
    const action = dashes ? AvatarCons.ACTION_WALK2 : AvatarCons.ACTION_RUN;
    const dir = MapUtil.getDirByPoint(member.logicPoint, target);
    if (!plays(member, action)) member.playAction(action, dir, true);
    member.setdir(dir);
    if (GConst.isCharge) member.setDirYanWu();
    // A line-up or a fight may have moved the sprite since its last track.
    if (start) objMove.I.forView(id, member.x, member.y, place);
    member.logicPoint.copyFrom(target);
    const { x, y } = MapUtil.toLocal(target);
    objMove.I.forMove(id, x, y, (dashes ? DASH_TIME : RUN_TIME) / pace, place);
  }

  /** Without a path to the leader, only a summoned beast goes on: to the member before it. */
  private nextCell(member: DragonMonster, leader: DragonMonster, place: number): PointData | null {
    const cell = VtyAstar.getPath(member.logicPoint, leader.logicPoint)[STRIDE - 1];
    if (cell || !member.is_zhaohuan()) return cell ?? null;
    const before = actorOf(this.selfQueue[place - 1]);
    return before && MapUtil.toLogic(before.localPoint);
  }
}

/** An actor names what it plays by action id or by animation. */
const plays = (actor: DragonMonster, action: string): boolean =>
  AvatarCons.actName(actor.getCurrAction) === AvatarCons.actName(action);

const STEPS = [AvatarCons.ACTION_WALK, AvatarCons.ACTION_RUN, AvatarCons.ACTION_WALK2];
const stands = (actor: DragonMonster): boolean => !STEPS.some((step) => plays(actor, step));

function put(member: DragonMonster | null, cell: PointData): void {
  if (!member) return;
  objMove.I.stopMove(member.id);
  if (!stands(member)) member.playAction(AvatarCons.ACTION_IDLE);
  member.logicPoint.copyFrom(cell);
  const { x, y } = MapUtil.toLocal(cell);
  member.x = x;
  member.y = y;
}
