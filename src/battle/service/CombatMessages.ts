/*
 * Turns the server's fight messages into stored state and notifications. A command id picks an
 * entry of `readers`; its method converts the raw fields, updates the player's record, the actor
 * or the global flags where needed, and then hands the values on through the service's `tell` or
 * `announce`, or straight to the display. The start and the end of a fight share one timestamp and
 * one timer, so both first go through the same state method, which clears that timer.
 */
import { toInt } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DungeonsRule } from '@/config/rules/DungeonsRule';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { clock } from '@/engine/clock';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { QueueMgr } from '@/scene/move/QueueMgr';
import type { _BattleService } from '../_BattleService';
import { RoundFly2 } from '../fx/RoundFly2';
import { skillStorage } from '../skills/skillStorage';
import { SpaceTimeMgr } from '../timestop/SpaceTimeMgr';
import type { Attack, Buffs, Cast, Hit, Placements, TimeStopOrder, Vitals } from './battleMessages';
import { PlotTriggers } from './PlotTriggers';
import { RecoveryReason } from './RecoveryReason';

const SHIELD_TEXT_DELAY = 60;
/** An end of the fight that follows its start this closely is announced again after the same time. */
const SHORT_FIGHT = 300;

// biome-ignore format: one list
const OWN_VITALS = ['hp', 'maxhp', 'mp', 'maxmp', 'zhiyuan_mp_2', 'zhiyuan_maxmp_2', 'zhiyuan_mp_3', 'zhiyuan_maxmp_3'] as const;

/** By the server's reason for a change: the glyph before the number, its style, and whether it shows on the enemy. */
const CHANGE_TEXTS: ReadonlyMap<string, readonly [sign: string, style: string, onEnemy?: true]> = new Map([
  [RecoveryReason.life, ['t', 'recover']],
  [RecoveryReason.energy, ['s', 'recover_energy']],
  [RecoveryReason.enemyLife, ['t', 'recover', true]],
  [RecoveryReason.lifeCost, ['', 'hit']],
] as const);

/**
 * Looked up at each call, so the registry has to know the BattleManager only when a message needs
 * it, not when this module loads.
 */
const display = () => use('BattleManager').getInstance();

declare module '@/core/events/GEvent' {
  interface BusEvents {
    BLACK_FOG_CLEAR: [];
    UPDATE_BUHUOQIU_CHANED: [count: number, isUsed: boolean];
  }
}

/** Reads the messages of a fight and carries out what they mean for the player's record and the scene. */
export class CombatMessages {
  /** When a fight last began. */
  private oldTime = Number.NEGATIVE_INFINITY;
  private repeatTimer = 0;
  private readonly plots = new PlotTriggers();

  /** By command id. */
  readonly readers = {
    // Arrow functions keep `this`, so an entry can be taken from the table and called on its own.
    1406: () => this.died(),
    1407: () => this.service.revive(),
    1426: () => this.timedOut(),
    1601: (data: Attack) => this.attack(data),
    1621: (data: Hit) => this.hit(data),
    1630: (data: Cast) => this.cast(data),
    1641: (data: Buffs) => this.buffs(data),
    1643: (data: Vitals) => this.vitals(data),
    1647: (data: Placements) => this.placements(data),
    1652: (data: TimeStopOrder) => this.timeStop(data),
    1680: (data: AnswerOf<1680>) => this.fightBegan(data),
    1681: (data: AnswerOf<1681>) => this.fightEnded(data),
    11913: (data: AnswerOf<11913>) => this.changeText(data),
  };

  constructor(private readonly service: _BattleService) {}

  private died(): void {
    this.service.isDead = true;
    this.service.announce(Cmd[1406]);
  }

  private timedOut(): void {
    GConst.BLACK_FOG_CLEAR = true;
    GEvent.event.notifyEvent(GEvent.BLACK_FOG_CLEAR);
    const hud = moduleLoader().getBattleView();
    hud?.endlessStopCountDown();
    hud?.endlessEnd();
    moduleLoader().hideDxcJitanTip();
    // Not in the city, where no settlement follows that would take the notice away.
    if (!DungeonsRule.I.mapType_atCity()) moduleLoader().showOfflineTip();
  }

  private attack(data: Attack): void {
    const id = toInt(data.id);
    // Without an actor, or for one that is not a queued follower, the message's own x and y are
    // used.
    const actor = GameSceneManager.getMonster(id);
    // Followers walk on the client, so the server's cell for them is stale.
    const { x, y } = actor?.atQueue() && actor.is_suicong() ? actor.logicPoint : data;
    display().getAttackAction(id, toInt(data.skillid), toInt(data.dir), toInt(x), toInt(y), 0, 0, toInt(data.is_crit));
  }

  private hit(data: Hit): void {
    const own = GameService.scene.mySceneInfo;
    if (!own) return;
    const id = toInt(data.id);
    // `id` is the one who was hit, and `targetid` the attacker.
    const attacker = toInt(data.targetid);
    const hp = toInt(data.curhp);
    const maxhp = toInt(data.maxhp);
    const value = toInt(data.value);
    if (id === own.id) {
      const player = GameService.myDetail.myDetail;
      player.hp = hp;
      player.maxhp = maxhp;
    } else {
      GEvent.event.notifyEvent(GEvent.UPDATE_BUHUOQIU_CHANED, 0, true);
    }
    this.plots.onHealth(id, hp / maxhp);
    // Only the damage tally and the notification are skipped here: own health is already stored
    // and the plots are told. With curhp 30, maxhp 120 and value -5, onHealth still got 0.25.
    if (value < 0) {
      console.log(`报错===========${value}`);
      return;
    }
    if (id !== own.id) use('Calculatedamage').setInfo(id, attacker, value, maxhp);
    const { flag, gank, extra, skillid } = data;
    // biome-ignore format: one list
    this.service.tell('beAttacked', 1621, id, hp, maxhp, value, toInt(flag), attacker, toInt(gank), toInt(extra), toInt(skillid));
  }

  /** Notifies by command id alone: with a name, the display would get it twice. */
  private cast({ id, skillid, x, y, list }: Cast): void {
    const caster = [toInt(id), toInt(skillid), toInt(x), toInt(y)] as const;
    // Three targets give three notifications with the same caster. A missing or empty list still
    // gives one, with target 0 and aim -1, -1.
    for (const [target, aimX, aimY] of list?.length ? list : [[0, -1, -1] as const]) {
      this.service.tell('', 1630, ...caster, toInt(target), toInt(aimX), toInt(aimY), 0);
    }
  }

  private buffs(data: Buffs): void {
    const list = data.list ?? {};
    for (const id of Object.keys(list)) {
      if (LocalConfig.buff[id]) continue;
      console.log('= > [Skillview] updateBuff  !!! 跳过并且 告诉策划 发现一个表格没有的buff ', id);
      // `list` is the message's own object, so the entry vanishes from `buffInfo` as well as from
      // `buffList`. Deleting inside the loop is fine because Object.keys made its array
      // beforehand.
      Reflect.deleteProperty(list, id);
    }
    this.service.buffList = list;
    this.service.buffInfo = data;
    this.service.tell('getSkillBuffStatu', 1641, toInt(data.id), list, data.type);
  }

  private vitals(data: Vitals): void {
    const id = toInt(data.id);
    const actor = GameSceneManager.getMonster(id);
    if (!GameService.scene.mySceneInfo || !actor) return;
    const player = id === GConst.myId ? GameService.myDetail.myDetail : null;
    // A message may carry just some of the fields; those left out keep their value in the player's
    // record.
    for (const field of OWN_VITALS) if (player && data[field] !== undefined) player[field] = Number(data[field]);
    const holder = player ?? actor;
    // 12.7 becomes 12; a missing shield makes NaN, which `||` turns into 0.
    const shield = Math.floor(Number(data.shield)) || 0;
    // Compares with the shield held so far, so it has to run before the assignment below. Going
    // from 0 to 50 shows the text; going from 50 to 80 doesn't.
    if (shield > 0 && !Number(holder.shield)) clock.once(SHIELD_TEXT_DELAY, this.showShield, this, shield, id);
    holder.shield = shield;
    const { hp, maxhp, mp, maxmp, zhiyuan_mp_2, zhiyuan_maxmp_2, zhiyuan_mp_3, zhiyuan_maxmp_3 } = data;
    // biome-ignore format: one list
    this.service.tell('C1643', 1643, id, toInt(hp), toInt(maxhp), toInt(mp), toInt(maxmp), toInt(zhiyuan_mp_2), toInt(zhiyuan_maxmp_2), shield, toInt(zhiyuan_mp_3), toInt(zhiyuan_maxmp_3));
  }

  private showShield(shield: number, id: number): void {
    use('ObjectManager').getInstance().addS_DunFlyOne(shield, id);
  }

  private placements({ effectid, time, layer, type, uid, attacker, t = [] }: Placements): void {
    // Each placement is announced and then stored with the same nine values; without `t` nothing
    // happens.
    for (const { id, x, y } of t) {
      // biome-ignore format: one list
      const values = [toInt(id), toInt(effectid), toInt(x), toInt(y), toInt(time), toInt(layer), toInt(type), toInt(uid), toInt(attacker)] as const;
      this.service.announce(Cmd[1647], ...values);
      skillStorage.I.pushStorage(...values);
    }
  }

  private timeStop(data: TimeStopOrder): void {
    // Skips the notification too, not just the time stop.
    if (GConst.IS_HIDEN_SKILL) return;
    SpaceTimeMgr.ins()?.parse1652(data);
    this.service.tell('C1652', 1652, data);
  }

  private fightBegan({ r }: AnswerOf<1680>): void {
    // Comes first, since the branch below reads the flag that it sets.
    this.setFightState(r);
    if (GConst.isAutoFight) {
      RoundFly2.doAllFlyDone();
      QueueMgr.ins.stopForceTheOppositeDirection();
      this.oldTime = clock.now;
    }
    this.service.tell('C1680', 1680);
  }

  private fightEnded(data: AnswerOf<1681>): void {
    this.setFightState(data.r);
    // With a start at 1000 and an end at 1200, 200 < 300 queues a second run for 1500, which then
    // sees a difference of about 500 and queues no more. Before any fight oldTime is minus
    // infinity, so the difference is infinite and nothing is queued.
    if (clock.now - this.oldTime < SHORT_FIGHT) this.repeatTimer = clock.once(SHORT_FIGHT, this.fightEnded, this, data);
    use('Calculatedamage').restHurtInfo();
    this.service.tell('C1681', 1681);
  }

  /** Drops a pending repeat, which would otherwise end the next fight. */
  private setFightState(r: number): void {
    clock.clear(this.repeatTimer);
    // `r` decides, not the command: 1 means fighting and anything else means not, whichever of the
    // two messages brought it.
    GConst.isAutoFight = Number(r) === 1;
    GConst.outFightTime = clock.now;
  }

  private changeText({ value, reason }: AnswerOf<11913>): void {
    const text = CHANGE_TEXTS.get(reason);
    if (!text) return;
    const [sign, style, onEnemy] = text;
    const actor = GameSceneManager.getMonster(onEnemy ? display().getAttackMonsterUID() : GConst.myId);
    // A value of 35.9 reads `t35` for `life` and just `35` for `lifeCost`.
    if (actor) display().showFly(`${sign}${Math.floor(Number(value))}`, GConst.myId, style, actor);
  }
}
