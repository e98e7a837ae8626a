/*
 * Keeps the actors on the map in step with the server's appear and disappear messages. An
 * appearing record finds its actor by id or takes one from the pools, then fills it and adds it to
 * the scene; party members also join the follow queue and restart a shared arrival timer.
 * Disappearing undoes these steps, with exceptions for thieves and dragons. Drops are handed to
 * GroundDrops, and the remaining methods show texts over actors, apply display settings or open
 * the boss health display.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { battleRule } from '@/config/rules/battleRule';
import { GConst } from '@/core/const/GConst';
import { ObjTypeCons } from '@/core/const/ObjTypeCons';
import { GEvent } from '@/core/events/GEvent';
import { Cmd, type NoticeOf } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { ColorConst } from '@/core/text/ColorConst';
import { clock } from '@/engine/clock';
import { Tween } from '@/engine/Tween';
import { PoolManager } from '@/res/pools/PoolManager';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { VtyAstar } from '@/scene/map/VtyAstar';
import { monsterMove } from '@/scene/move/monsterMove';
import { QueueMgr } from '@/scene/move/QueueMgr';
import type { Info_SceneBase } from '@/scene/records/Info_SceneBase';
import { Info_SceneMonster } from '@/scene/records/Info_SceneMonster';
import { type Actor, isOwn } from './actor';
import { OVER_HEAD } from './appear/GainTexts';
import { GroundDrops } from './appear/GroundDrops';
import { changeProperties } from './appear/properties';
import type { RoundFly3 } from './fx/RoundFly3';
import { SkillManager } from './SkillManager';

const SERVER = ObjTypeCons.OBJTYPE_SERVER;
/** The party has arrived when no member has appeared for this long. */
const ARRIVAL_GAP = 300;
/** Treasure thieves: message 1502 leaves their figures, since the minimap plays the escape and removes them. */
const THIEVES: readonly number[] = [GConst.BAOZANGXIAOTOU_ID1, GConst.BAOZANGXIAOTOU_ID2];
/**
 * Numbers that SET_SIMPLE_STYLE carries; setSimpleStyle ignores others.
 */
const Setting = { simpleEnemies: 3, hideSummons: 4, hideFollowers: 5 } as const;
const SkillKind = { battle: 1, character: 2 } as const;

const controller = () => GameSceneManager.I.mCollecter;
const hideMarker = (id: number) => GEvent.event.notifyEvent(GEvent.HIDE_FRIEND, id, SERVER);

/**
 * Types the arguments of HIDE_FRIEND for hideMarker; it adds nothing at run time.
 */
declare module '@/core/events/GEvent' {
  interface BusEvents {
    HIDE_FRIEND: [id: number, type: number];
  }
}

/** Makes, changes and removes the actors and the drops that the server announces. */
export class ObjectManager {
  private static made: ObjectManager | null = null;

  static getInstance(): ObjectManager {
    return (ObjectManager.made ??= new ObjectManager());
  }

  private readonly drops = new GroundDrops();
  /**
   * Handle of the pending arrival call, shared by all members so that each new one can cancel the
   * call set by the one before.
   */
  private arrivalTimer = 0;

  private constructor() {
    const { scene, battle } = GameService;
    scene.registCommand(Cmd[1500], this.drops.forget, this.drops);
    scene.registCommand(Cmd[1501], this.getObjAppear, this);
    scene.registCommand(Cmd[1502], this.getObjDisAppear, this);
    scene.registCommand(Cmd[1513], this.get1513_playerPro, this);
    scene.registCommand(Cmd[1515], this.getItemEvent, this);
    battle.registCommand(Cmd[1682], this.showBoss, this);
    GEvent.event.regist(GEvent.SET_SIMPLE_STYLE, this.setSimpleStyle, this);
  }

  getObjAppear(record: Info_SceneBase): void {
    if (!(record instanceof Info_SceneMonster)) {
      if (GConst.DEBUG) console.log('= > [ObjectManager] getObjAppear info.type is unknow ', record.type);
      return;
    }
    const { id } = record;
    // A second message for an id already on the map reuses its actor and only replaces the record,
    // so create and its ground marking don't run twice.
    const actor = GameSceneManager.getMonster(id) ?? this.create(record);
    actor.setInfo(record);
    GameSceneManager.addObj(actor, SERVER);
    // Only the view is taken off the display. The actor stays registered under its id, and the
    // steps below still run for it.
    if (actor.noObjAsset) {
      console.log('= > [ObjectManager] no view by noObjAsset ', record.type, id);
      actor.removeFromParent();
    }
    const rule = battleRule.I;
    // Must follow setInfo and addObj, because the track starts from the actor's own position
    // rather than the record's.
    if (rule.canRan(record)) monsterMove.I().forView(id, actor.x, actor.y, record.attackrange, record.type2 !== 'npc');
    if (id === controller().getlockId()) GEvent.event.notifyEvent(GEvent.EVENT_LOCKID, id);
    if (rule.atQueue(record)) {
      QueueMgr.ins.addSelfQueue(id);
      use('Calculatedamage').addHurtList(id);
      hideMarker(id);
    } else if (isOwn(actor)) {
      GameSceneManager.I.waitAsset();
      // Each map has a new actor, which knows nothing of the equipment's look.
      SkillManager.getInstance().updateDc();
      SkillManager.getInstance().updateFY();
    } else {
      return;
    }
    // Reached only by the party and the own character; others returned above. During a portal
    // change they stay invisible until the arrival timer calls delayTimePlayAlpha.
    actor.alpha = GConst.isPortal ? 0 : 1;
    // Each arrival restarts the wait. With members appearing at 0, 200 and 450 ms, the calls due
    // at 300 and 500 are cancelled and the one at 750 runs.
    clock.clear(this.arrivalTimer);
    this.arrivalTimer = clock.once(ARRIVAL_GAP, () => controller().delayTimePlayAlpha());
  }

  getObjDisAppear(_pick: unknown, id: number): void {
    const actor = GameSceneManager.getMonster(id);
    if (!actor) return;
    // The track goes too, or the player would ask for a fight at the spot where the object last stood.
    monsterMove.I().spliceMonster(id);
    // Stops running tweens before the actor leaves, or they would go on changing it after its
    // removal. This also holds for thieves, which return on the next line.
    Tween.removeTweens(actor);
    if (actor.isMonster && THIEVES.includes(Number(actor.getInfo()?.baseid))) return;
    // Read before deleteQueue and kept, because the dragon case below needs the same answer after
    // the actor has left the queue.
    const ofParty = actor.isAsset() && actor.atQueue();
    if (ofParty) QueueMgr.ins.deleteQueue(id);
    actor.freeGround();
    if (ofParty && battleRule.I.isDragon(actor.getStyle())) {
      hideMarker(id);
      // A party dragon stays in the scene while its death plays. removeDragon then takes it out,
      // finding it by the id passed as the last argument.
      actor.playAction('dead', -1, true, this.removeDragon, this, 0, 1, id);
    } else {
      GameSceneManager.removeObj(id, SERVER);
    }
  }

  get1513_playerPro(data: Readonly<Record<string, unknown>>): void {
    changeProperties(data);
  }

  getItemEvent(...values: NoticeOf<1515>): void {
    // The notice is a plain list, so these names must keep the order of message 1515.
    const [id, goodsid, count, x, y, isShow, make_x, make_y, disappear, quality, thrown, is_num] = values;
    this.drops.take({
      id,
      goodsid,
      count,
      x,
      y,
      isShow,
      make_x,
      make_y,
      disappear,
      quality,
      is_drop: !!thrown,
      is_num,
    });
  }

  /** Shows a skill's name over the own character in `fly`, which isn't recycled: it belongs to the caller. */
  getSkillEventDisAppear(skillid: number, fly: RoundFly3, _ignored: unknown, kind: number): void {
    // A kind other than 1 or 2 makes the expression false, which ends the call just like a missing
    // row, before fly is touched. Character skills are looked up at level 1 whatever the real
    // level, as only the name is used.
    const row =
      kind === SkillKind.battle
        ? SkillManager.getInstance().getSkillById(skillid)
        : kind === SkillKind.character && LocalConfig.mRole.getRoleSkillByTypeLevel(skillid, 1);
    if (!row) return;
    fly.setFlyDoneRecycle(false);
    fly.position.set(0, OVER_HEAD);
    GameSceneManager.getPlayer()?.addChild(fly);
    fly.startText3(`${row.name}!!!`, ColorConst.WHITE);
  }

  /** Shows a gain of shield, or with a negative value a loss. */
  addS_DunFlyOne(value: number, id = 0): void {
    const actor = GameSceneManager.getMonster(id);
    if (!actor) return;
    // The own character and others use different number styles. The sign also picks the last
    // argument: -50 shows "-50" with 1, while 50 and 0 pass -1.
    const style = isOwn(actor) ? 'dun' : 'sdun';
    use('BattleManager')
      .getInstance()
      .showFly(String(value), id, style, actor, ColorConst.WHITE, value < 0 ? 1 : -1);
  }

  /** Applies a display setting to the actors that are on the map already. */
  setSimpleStyle(setting: number): void {
    // Reads the GConst switches as they are now, so they must be set before the event is sent.
    // Party actors react to settings 4 and 5 only, others to 3 only; setting 4, for example,
    // leaves enemy monsters alone.
    for (const key of GameSceneManager.getMonsterList()) {
      const actor = GameSceneManager.getMonsterByKey(key);
      const record = actor?.getInfo();
      if (!actor || !record || isOwn(actor)) continue;
      if (actor.atQueue()) {
        if (setting === Setting.hideSummons && actor.typeMonster()) actor.visible = !GConst.HIDE_SUMMON_BEAST;
        if (setting === Setting.hideFollowers && actor.typeHuman()) actor.visible = !GConst.HIDE_ENTOURAGE;
      } else if (setting === Setting.simpleEnemies && actor.typeMonster()) {
        if (GConst.IS_CHANGE_MONSTER) actor.setEnemySimpleStyle(record.baseid);
        else actor.resetStyle();
      }
    }
  }

  /**
   * Takes an actor from the pool that fits the record and sets whose side it is on. The caller
   * must still give it the record through setInfo.
   */
  private create(record: Info_SceneMonster): Actor {
    const pools = PoolManager.getInstance();
    const rule = battleRule.I;
    if (rule.typeHuman(record)) {
      const player = pools.create<Actor>(PoolManager.CDBPLAYER)!;
      player.setIsMe(rule.isLeadRole(record), record.team, record.zhenying);
      return player;
    }
    const monster = pools.create<Actor>(PoolManager.CDBMONSTER)!;
    monster.setIsMe(rule.atQueue(record), 0, record.zhenying);
    // Without a config row or a radius in it, Number gives NaN, which fails the test below, so no
    // ground is marked.
    const radius = Number(LocalConfig.mBoss.getMonsterByid(record.baseid)?.hazards);
    if (radius > 0) VtyAstar.setDynamicByCircleCenter(record.x, record.y, radius, true);
    return monster;
  }

  private removeDragon(id: number): void {
    GameSceneManager.removeObj(id, SERVER);
    hideMarker(id);
  }

  private showBoss({ monid }: { monid: number }): void {
    const record = GameSceneManager.getMonster(Number(monid))?.getInfo();
    const locked = controller().getlockId();
    // With a target locked, only that one's notice counts: lock 7 ignores boss 9. With no lock,
    // any boss on the map is shown.
    if (!record || (locked && locked !== record.id)) return;
    const loader = moduleLoader();
    // Set before loadBosshp, whose arguments don't say which boss is meant.
    loader.hpRankBossInfo = record;
    loader.loadBosshp(1, true);
  }
}
