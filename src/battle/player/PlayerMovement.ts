import { Point, type PointData } from 'pixi.js';
import { battleRule } from '@/config/rules/battleRule';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { AvatarCons } from '@/core/geometry/AvatarCons';
import { MapUtil } from '@/core/geometry/MapUtil';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { gettext } from '@/core/text/GetTextUtil';
import { TimeBattle } from '@/core/time/TimeBattle';
import { clock } from '@/engine/clock';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { VtyAstar } from '@/scene/map/VtyAstar';
import { QueueMgr } from '@/scene/move/QueueMgr';
import { type Actor, centreOf, placeAt, speedOf } from '../actor';
import { SpaceTimeMgr } from '../timestop/SpaceTimeMgr';
import { MoveReports } from './MoveReports';
import { actionOfSpeed, Steering } from './steering';

const WALK = 1;
const RUN = 2;
/** How far a held joystick carries the character, as a share of the step. */
const RUN_ON = 1.5;
/** A step of more cells than this is taken in a fixed time. */
const LONGEST_STEP = 10;
// In seconds.
const LONG_STEP_TIME = 0.1;
const SHORTEST_STEP_TIME = 0.001;
const TICK_LINGERS = 3;
/** After this many attempts in vain a character that is walled in is moved out. */
const BLOCKED_ATTEMPTS = 30;
const PETRIFIED_TIP_GAP = 5000;
/** A forced position of this type leaves the character's action alone. */
const KEEP_ACTION = 5;

/** One step of the own character. */
export interface Step extends PointData {
  action: string | null;
  moveType: number;
}

/** What the movement needs of the controller. */
export interface MovementHost {
  /** The camera jumps to the end of each step instead of following it. */
  readonly jumpsCamera: boolean;
  onStepBegun(): void;
  /** A step has ended and the joystick isn't held. */
  onIdle(): void;
}

const ticking = () => TimeBattle.I.haveLogic(TimeBattle.TICK_PLAYER_MOVE);
const restParty = () => QueueMgr.ins.stopForceTheOppositeDirection();

declare module '@/core/events/GEvent' {
  interface BusEvents {
    EVENT_UPDATE_MYPOSITION: [x: number, y: number];
  }
}

/** Walks the own character cell by cell, as the joystick or a queued action says. */
export class PlayerMovement {
  readonly reports = new MoveReports();

  // The joystick.
  private dirArm = -1;
  private disArm = 0;
  private dir_angle = 0;
  private mTouching = false;

  // The step under way; its times are seconds.
  private readonly m_startPos = new Point();
  private readonly m_offsetLen = new Point();
  private readonly m_armLogicPos = new Point();
  private m_time = 0;
  private m_timeTotal = 0;
  private m_lastMoveType = 0;
  private exportMax = RUN_ON;

  private readonly steering = new Steering();
  private checkBlock = 0;
  private projTickTime = Number.NEGATIVE_INFINITY;
  private readonly cell = new Point();

  constructor(private readonly host: MovementHost) {}

  /** The joystick's direction, speed code and angle; a negative direction or code keeps the last one. */
  parseMove(dir = -1, speed = 0, angle = 0): void {
    if ((dir < 0 || speed < 0) && this.dirArm < 0) {
      restParty();
      return;
    }
    this.takeInput(dir < 0 ? this.dirArm : dir, speed < 0 ? this.disArm : speed, angle);
    const player = GameSceneManager.getPlayer();
    if (!player) {
      this.missPlayer();
    } else if (player.isMabi) {
      this.tellPetrified();
    } else if (!player.isDead) {
      this.lookAround(player);
      // `lookAround` may have ended the movement.
      if (!this.mTouching) this.stopMoveNow();
      else if (!(this.m_time < this.m_timeTotal && ticking())) this.advance(player);
    }
  }

  /** Starts a step to a cell. */
  moveDoToNextPoint(speed: number, { x, y }: PointData): void {
    this.delayDoMove({ action: actionOfSpeed(speed), moveType: speed === WALK ? WALK : RUN, x, y });
  }

  delayDoMove(step: Step): void {
    const player = GameSceneManager.getPlayer();
    if (!player) return;
    if (!GConst.isAutoFight) player.setExecuting(true, 'delayDoMove');
    player.preIsAttack = false;
    this.m_armLogicPos.set(step.x, step.y);
    this.m_lastMoveType = step.moveType;
    const action = GConst.isCharge ? AvatarCons.ACTION_WALK2 : step.action!;
    player.playAction(action, MapUtil.getDirByPoint(player.logicPoint, step));

    const start = MapUtil.toLogicFloat(player, this.cell);
    const length = MapUtil.getDistance3(start.x, start.y, step.x, step.y);
    const tooLong = length > LONGEST_STEP;
    const time = length / (speedOf(player) * (GConst.isCharge ? 2 : 1));
    if (tooLong) console.error('= > [_ActionCollecter] delayDoMove is too long , need time ', time);
    const goal = centreOf(step.x, step.y);
    this.exportMax = tooLong ? 1 : RUN_ON;
    this.m_startPos.set(player.x, player.y);
    this.m_offsetLen.set(goal.x - player.x, goal.y - player.y);
    // Never 0, so that the step ends even when running on has brought the character to its goal already.
    this.m_timeTotal = tooLong ? LONG_STEP_TIME : Math.max(time, SHORTEST_STEP_TIME);
    this.m_time = 0;
    TimeBattle.I.markUpdate(this.countMove, this, TimeBattle.TICK_PLAYER_MOVE);
    if (this.host.jumpsCamera) GameSceneManager.I.jumpToCenter(goal.x, goal.y);
    this.host.onStepBegun();
  }

  stopMoveNow(): void {
    this.stopMove();
    restParty();
  }

  /** Ends the step under way on the nearest cell, and lets go of the joystick. */
  stopMove(): void {
    this.disArm = 0;
    this.mTouching = false;
    const player = GameSceneManager.getPlayer();
    if (player && ticking()) {
      const nearest = MapUtil.toLogicNear(player, this.cell);
      if (!VtyAstar.isBlock(nearest)) player.logicPoint.copyFrom(nearest);
      if (!player.isMabi) player.setExecuting(false, 'stopMove');
    }
    this.stopCountMove();
  }

  /** Puts the character where the server says. */
  force(player: Actor, x: number, y: number, type: number): void {
    this.stopMove();
    this.reports.forget();
    if (player.isDead) player.playAction(AvatarCons.ACTION_DEAD, player.dir, true);
    else if (type !== KEEP_ACTION) player.playAction(AvatarCons.ACTION_IDLE);
    if (player.isMabi) player.setExecuting(true, 'getForcePos');
    placeAt(player, x, y);
    this.notifyMyPosition(player);
  }

  private stopCountMove(): void {
    this.m_time = this.m_timeTotal + TICK_LINGERS + 1;
    TimeBattle.I.removeUpdate(TimeBattle.TICK_PLAYER_MOVE);
  }

  private takeInput(dir: number, speed: number, angle: number): void {
    const refused = speed > 0 && GConst.isAutoFight;
    const allowed = !refused && (GConst.CC_1423_FLAG || GConst.ZHANYI_FLAG_DONE);
    if (refused) battleRule.I.debug_msg_idle(gettext('无法移动 , 战斗中'));
    if (allowed) this.dirArm = dir;
    this.disArm = allowed ? speed : 0;
    this.mTouching = this.disArm > 0;
    this.dir_angle = angle;
  }

  private missPlayer(): void {
    if (!this.mTouching) {
      this.stopCountMove();
    } else if (!use('MapStoryManager').isAct_live()) {
      battleRule.I.debug_msg_idle(gettext('无法移动 , 角色指定为空'));
      battleRule.I.throw_toCity();
    }
  }

  private tellPetrified(): void {
    if (clock.now - this.projTickTime < PETRIFIED_TIP_GAP) return;
    this.projTickTime = clock.now;
    battleRule.I.debug_msg(gettext('无法移动 , 角色被石化'));
  }

  /** Monsters and things of the map story react to the character's coming near. */
  private lookAround(player: Actor): void {
    battleRule.I.checkToFight(player);
    if (!WebParamInfo.VERTYPE_XINSHOU) return;
    const story = use('MapStoryManager');
    if (story.isAct_live() && story.isAct_near()) use('StoryItemStore').I.checkNear(player.x, player.y);
  }

  private advance(player: Actor): void {
    player.setdir(this.dirArm);
    player.setPlayDir();
    if (this.steering.findStep(player.logicPoint, this.dirArm, this.disArm, this.dir_angle, this.cell)) {
      this.checkBlock = 0;
      this.moveDoToNextPoint(this.disArm, this.cell);
    } else {
      this.checkStand(player.logicPoint);
    }
  }

  private checkStand(from: PointData): void {
    if (++this.checkBlock < BLOCKED_ATTEMPTS) return;
    this.checkBlock = 0;
    if (!VtyAstar.isBlock_Roundxy(from.x, from.y)) return;
    const offset = { x: 0, y: 0 };
    VtyAstar.nearSpace_xy(from.x, from.y, offset);
    if (!offset.x && !offset.y) return;
    const free = { x: from.x + offset.x, y: from.y + offset.y };
    this.moveDoToNextPoint(RUN, free);
    battleRule.I.debug_msg(gettext('卡墙角了 , 踢回 x{0} y{1}', [free.x, free.y]));
  }

  private countMove(elapsed: number): void {
    if (SpaceTimeMgr.ins()?.battle_isPauseing()) return;
    const ended = this.m_time >= this.m_timeTotal;
    this.m_time += elapsed / 1000;
    if (ended) {
      if (this.m_time > this.m_timeTotal + TICK_LINGERS) this.stopCountMove();
      return;
    }
    const player = GameSceneManager.getPlayer();
    if (!player || player.isDead) {
      this.stopCountMove();
      return;
    }
    const share = Math.min(this.m_time / this.m_timeTotal, this.mTouching ? this.exportMax : 1);
    player.x = this.m_startPos.x + this.m_offsetLen.x * share;
    player.y = this.m_startPos.y + this.m_offsetLen.y * share;
    if (share >= 1) {
      this.markMoveDone(player);
      QueueMgr.ins.startAutoNavigation();
      this.onMoveDone(player);
    }
    if (!this.host.jumpsCamera) GameSceneManager.I.resetToCenter(player.x, player.y);
  }

  private markMoveDone(player: Actor): void {
    const { x, y } = this.m_armLogicPos;
    player.logicPoint.set(x, y);
    player.checkAlpha();
    this.reports.sendMove(x, y, this.m_lastMoveType);
  }

  private onMoveDone(player: Actor): void {
    player.setExecuting(false, 'onMoveDone');
    if (!this.host.jumpsCamera) this.notifyMyPosition(player);
    QueueMgr.ins.allPlay();
    if (player.isDead) {
      console.log('dead:::onMoveDone');
    } else if (!this.mTouching) {
      this.lookAround(player);
      this.host.onIdle();
    } else if (moduleLoader().getBattleView()) {
      this.parseMove(this.dirArm, this.disArm, this.dir_angle);
    } else {
      // The joystick has gone with the HUD, so its release will never come.
      console.error('= > [_ActionCollecter] onMoveDone without a battle view');
      this.stopMoveNow();
    }
  }

  private notifyMyPosition({ x, y }: Actor): void {
    GEvent.event.notifyEvent(GEvent.EVENT_UPDATE_MYPOSITION, x, y);
  }
}
