import type { PointData } from 'pixi.js';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { MapUtil } from '@/core/geometry/MapUtil';
import { PlatFromConst } from '@/core/launch/PlatFromConst';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { clock } from '@/engine/clock';
import { GameSceneManager } from '@/scene/GameSceneManager';
import type { SceneMonster } from '@/scene/objects/SceneMonster';
import { SkillManager } from '../SkillManager';
import { ATTACK_REACH, PlayerActions } from './PlayerActions';
import { PlayerMovement } from './PlayerMovement';
import { PortalTransition } from './portal/PortalTransition';
import { clearLastMap } from './sceneEntry';
import { TargetLock } from './TargetLock';

/** Answers of `isCanPorial`. */
const Travel = { able: 0, missing: -1, dead: -2, held: -3 } as const;
/** On this platform music resumes after a delay: its web view can't play sound right after it has come back. */
const SLOW_PLATFORM = 'pallo_qd1ios';
const SLOW_RESUME = 3000;

const TEXT_LINKS = [
  GEvent.TEXTLINK_TRACE_ATTACK,
  GEvent.TEXTLINK_TRACE_NPC,
  GEvent.TEXTLINK_DUNGEONS_EVENT,
  GEvent.TEXTLINK_TRACE_SCENE,
  GEvent.TEXTLINK_TRACE_AUTO_KILLMONSTER,
  'xstask_track_link_event',
] as const;

declare module '@/core/events/GEvent' {
  interface BusEvents {
    ATTACK_PLAYER: [id: number];
    ENTER_BG: [];
    EVENT_ACTION_STOP: [];
    EVENT_ATTACK_DONE: [...details: unknown[]];
    EVENT_CHANGE_STATU: [state: number];
    EVENT_FIGHT: [];
    /** Puts the character on a cell. */
    EVENT_FORCEPOS: [x: number, y: number];
    EVENT_LOCKID: [id: number];
    EVENT_STOP_MOVE_NOW: [];
    EVENT_UNLOCK: [id: number];
    EVENT_XBXS_NEXT_LAYER: [];
    EXIT_BG: [];
    YAOGAN_LOCK: [];
    testmove: [x: number, y: number];
  }
}

/** The controller of the own character: its movement, its target and actions, and its way through portals. */
export class _ActionCollecter {
  /** The camera jumps to the end of each step instead of following it. */
  static model_jumpViewPort = false;

  static is_porialing(): boolean {
    return GameSceneManager.I.mCollecter.portal.isRunning;
  }

  readonly movement: PlayerMovement = new PlayerMovement({
    get jumpsCamera() {
      return _ActionCollecter.model_jumpViewPort;
    },
    onStepBegun: () => {
      this.resetSkillIsUsed();
      moduleLoader().getBattleView()?.breakPortalSkill();
    },
    onIdle: () => this.actions.afterStep(),
  });
  readonly target = new TargetLock();
  readonly actions: PlayerActions = new PlayerActions(this.target, this.movement);
  private readonly portal = new PortalTransition();
  /** The tutorial may lead on to its second map, which has no real portal. */
  private canFakePortal = false;
  private resumeTimer = 0;

  constructor() {
    const { movement, actions, target } = this;
    const { event } = GEvent;
    event.regist(GEvent.YAOKONG_RUN, movement.parseMove, movement);
    event.regist(GEvent.EVENT_STOP_MOVE_NOW, movement.stopMoveNow, movement);
    // A plot or a story scene that takes the stick away ends a run along a path too.
    event.registEvents(actions.endRun, actions, GEvent.EVENT_STOP_MOVE_NOW, GEvent.COPY_JOYSTICK_CANCEL);
    event.regist(GEvent.EVENT_FORCEPOS, this.getForcePos, this);
    event.regist(GEvent.EVENT_ACTION_STOP, this.stopActionHandle, this);
    event.regist(GEvent.GAME_ONBACKGROUND, this.onGameToBackGround, this);
    event.regist(GEvent.ATTACK_PLAYER, actions.thisObjectById, actions);
    event.regist(GEvent.EVENT_ATTACK_DONE, actions.attackDone, actions);
    event.regist(GEvent.EVENT_CHANGE_STATU, this.stopActionHandle, this);
    event.regist(GEvent.EVENT_LOCKID, target.lockObj, target);
    event.regist(GEvent.EVENT_UNLOCK, this.unlock, this);
    event.regist(GEvent.EVENT_FIGHT, this.fightClick, this);
    event.regist(GEvent.YAOGAN_LOCK, this.lockMon, this);
    event.regist('testmove', this.testmove, this);
    event.registEvents(actions.execute, actions, ...TEXT_LINKS);

    const { scene, battle } = GameService;
    scene.registCommand(Cmd[1503], actions.onObjectMoved, actions);
    scene.registCommand(Cmd[1504], this.getForcePos, this);
    battle.registCommand(Cmd.req1514, this.get1514, this);
    battle.registCommand(Cmd[1634], this.resetSkillIsUsed, this);
    battle.registCommand(Cmd[1645], target.lockObj, target);
    battle.registCommand(Cmd.startAutoFight, this.stopActionHandle, this);
    GameSceneManager.I.regClick(this.thisClick, this.stopActionHandle, null, this);
  }

  /** 0 when nothing is locked. */
  getlockId(): number {
    return this.target.lockID;
  }

  /** Lets go of the former map. Runs before the listeners of the scene entry. */
  get1500Clear(): void {
    this.movement.reports.forget();
    this.portal.onSceneEntered();
    clearLastMap();
    if (WebParamInfo.VERTYPE_XINSHOU) this.enterTutorialMap();
  }

  /** Drops what waits for an answer: requests that were sent before the connection broke may be lost. */
  reconnectReset(): void {
    this.stopActionHandle();
    this.movement.stopMoveNow();
    this.movement.reports.forget();
    this.resetSkillIsUsed();
  }

  getForcePos(x: number, y: number, type = 0): void {
    const player = GameSceneManager.getPlayer();
    if (!player) {
      console.error('= > [_ActionCollecter] getForcePos myPlayer is null');
      return;
    }
    GConst.FORCE_15041505 = true;
    this.actions.clearAction('getForcePos');
    this.movement.force(player, x, y, type);
  }

  /** Negative when the character can't use a portal; -2 when it is dead. */
  isCanPorial(): number {
    const player = GameSceneManager.getPlayer();
    if (!player) return Travel.missing;
    if (player.isDead) return Travel.dead;
    return player.isMabi ? Travel.held : Travel.able;
  }

  /** Leads the party to the next map; the id says which way where there are several. */
  startPortal_toNext(portId = 0): void {
    this.stopActionHandle();
    this.portal.start(portId);
  }

  tick_stopPorial(reason = 0): void {
    this.portal.tick_stopPorial(reason);
  }

  /** The whole party has come into view. */
  delayTimePlayAlpha(): void {
    this.portal.onPartyArrived();
  }

  /** A tap on the scene attacks the monster under it, or runs there. */
  private thisClick({ global }: { global: PointData }): void {
    const { assets } = GameSceneManager;
    const { x, y } = assets.toLocal(global);
    const tapped = assets.getClickObj(x, y);
    const monster = assets.showAroundMonList().find((one) => one === tapped);
    if (monster) this.actions.thisObjectById(monster.id);
    else this.actions.runTo(MapUtil.toLogicByXY(x, y));
  }

  private stopActionHandle(): void {
    this.movement.stopMove();
    this.actions.clearAction('stopActionHandle');
  }

  private resetSkillIsUsed(): void {
    SkillManager.getInstance().isUseSkill = false;
  }

  private unlock(id: number): void {
    this.actions.onObjectDied(id);
    this.target.unlock(id);
  }

  private lockMon(): void {
    const monster = nearestEnemy();
    if (monster) this.target.lockObj(monster.id);
  }

  /** Attacks the locked or the nearest enemy, or runs to one that is out of reach. */
  private fightClick(): void {
    const monster = this.target.getLockObj() ?? nearestEnemy();
    if (!monster) return;
    const distance = MapUtil.getDistance(GameSceneManager.getPlayerLogicPoint(), monster.logicPoint);
    if (distance > ATTACK_REACH) this.actions.runTo(monster.logicPoint);
    else this.actions.thisObjectById(monster.id);
  }

  /** Shows over a monster what it would drop. */
  private get1514({ targetid, list }: AnswerOf<1514>): void {
    if (Array.isArray(list)) GameSceneManager.getMonster(targetid)?.setReward({ list });
  }

  private testmove(x: number, y: number): void {
    if (!GConst.DEBUG_VER_RELEASE) this.actions.runTo({ x, y });
  }

  private enterTutorialMap(): void {
    const story = use('MapStoryManager');
    GEvent.event.remove(GEvent.EVENT_XBXS_NEXT_LAYER, this.to_xinshou_next, this);
    if (story.isAct_live()) {
      // Another `updateSet` would start the story before its save has come. The first request may be lost, though.
      if (story.I.isLoadingScreenWaiting) GameService.zhanyi.req12510();
      else if (!story.I.updateSet()) console.log('= > [_ActionCollecter] 不需要换地图初始化');
    }
    this.canFakePortal = story.isAct_nextLayer();
    if (this.canFakePortal) GEvent.event.regist(GEvent.EVENT_XBXS_NEXT_LAYER, this.to_xinshou_next, this);
  }

  private to_xinshou_next(): void {
    if (this.canFakePortal && !this.portal.isRunning) this.startPortal_toNext();
  }

  private onGameToBackGround(hidden: boolean): void {
    try {
      GConst.isBackgroundMode = hidden;
      clock.clear(this.resumeTimer);
      GEvent.event.notifyEvent(hidden ? GEvent.ENTER_BG : GEvent.EXIT_BG);
      console.log(hidden ? '进入后台：' : '恢复游戏:', clock.now);
      if (hidden) use('GameSoundManager').I.setBG(false);
      else if (PlatFromConst.CURRENT_PLATFORM !== SLOW_PLATFORM) this.onClick();
      else this.resumeTimer = clock.once(SLOW_RESUME, this.onClick, this);
    } catch (error) {
      console.error('= > [_ActionCollecter] onGameToBackGround ', error);
    }
  }

  /** Resumes the music after the background. */
  private onClick(): void {
    use('GameSoundManager').I.setBG(true);
  }
}

function nearestEnemy(): SceneMonster | undefined {
  const from = GameSceneManager.getPlayerLogicPoint();
  const distance = ({ logicPoint }: SceneMonster) => MapUtil.getDistance3(from.x, from.y, logicPoint.x, logicPoint.y);
  return GameSceneManager.assets.showAroundMonList().sort((a, b) => distance(a) - distance(b))[0];
}
