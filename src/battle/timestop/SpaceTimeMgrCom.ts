/*
 * Carries out the instructions of message 1652 through a table keyed by type, and runs the time
 * stop. Most act at once; changes of weapon, attack idle and plain-attack effect are stored and
 * begin when a time stop ends, as does the countdown of the attack mode. A stop passes through
 * stopTime, endTimeStop and, one timer later, resume, with endTimer holding the pending step.
 * Listeners learn of the pause through SPACE_STOP.
 */
import { type Cell, isPositive, toInt } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { SoundSpecialRule } from '@/config/rules/SoundSpecialRule';
import { GEvent } from '@/core/events/GEvent';
import { GameService } from '@/core/services/GameService';
import { clock } from '@/engine/clock';
import { stage } from '@/engine/stage';
import { PoolManager } from '@/res/pools/PoolManager';
import type { DragonMonster } from '@/scene/objects/DragonMonster';
import { SHAKE_BY_LEVEL } from '../fx/LayerShaker';
import type { RoundFly3 } from '../fx/RoundFly3';
import { shakeMap } from '../fx/shakeMap';
import { ActorChanges } from './ActorChanges';
import { getAvatar, LOG } from './getAvatar';
import { Highlight } from './Highlight';
import { SkeletalEffects } from './SkeletalEffects';
import { SpaceTimeMgr } from './SpaceTimeMgr';

type Args = readonly (string | undefined)[];

declare module '@/core/events/GEvent' {
  interface BusEvents {
    BREAK_CHETUI: [];
    DISABLE_CHETUI: [disabled: boolean];
    SPACE_STOP: [stopped: boolean];
  }
}

/** The types of message 1652. */
export const Cue = {
  TIME_STOP: 1,
  SKILL_ACTION: 2,
  WEAPON_OFF: 3,
  ATTACK_EFFECT: 4,
  SKELETAL_EFFECT: 5,
  ATTACK_ANIMATION: 6,
  ATTACK_IDLE: 7,
  HIGHLIGHT: 8,
  SHAKE: 9,
  SOUND: 10,
  PET_SKILL_NAME: 11,
  ACTION: 12,
} as const;

/** What is sent with message 1423. */
const Pause = { ON: 1, OFF: 0, TIME_STOP_OVER: -1 } as const;
const NAME_HEIGHT = 160;

const tellServer = (type: number): void => void GameService.copy.req1423(type, `IS_SPACE_TIME${type}`);

/**
 * Takes the first actor of a code, so code 5 gives a single pet. An absence is logged only for a
 * positive code.
 */
function actorOrLog(code: Cell | undefined): DragonMonster | undefined {
  const [actor] = getAvatar(code);
  if (!actor && isPositive(code)) console.log(`${LOG} startType2  no this role id `, code);
  return actor;
}

function playOnce(actor: DragonMonster | undefined, animation = ''): void {
  actor?.playAction(animation, actor.dir, true);
}

function showPetSkillName([code, skillId = '']: Args): void {
  const actor = actorOrLog(code);
  const skill = LocalConfig.mPet.getSkillById2(skillId);
  if (!actor || !skill) return;
  // Taken from the pool after both checks, so that an early return leaves no label unused.
  const label = PoolManager.getInstance().create<RoundFly3>(PoolManager.CRoundFly3)!;
  label.setFlyDoneRecycle(true);
  label.move(0, -NAME_HEIGHT);
  actor.addChild(label).startText4(`${skill.name}!!!`);
}

/** Carries out the cinematics that the server stages for big skills, and owns the pause of the battle. */
export class SpaceTimeMgrCom extends SpaceTimeMgr {
  /** The timer of the running time stop; 0 when there is none. */
  private endTimer = 0;
  private readonly changes = new ActorChanges();
  private readonly highlight = new Highlight();
  private readonly effects = new SkeletalEffects();

  private readonly instructions: Readonly<Record<number, ((args: Args) => unknown) | undefined>> = {
    // A length that is no number gives 0, and the stop still goes through all its steps.
    [Cue.TIME_STOP]: ([ms]) => this.stopTime(toInt(ms) || 0),
    [Cue.SKILL_ACTION]: ([code, animation]) => playOnce(actorOrLog(code), animation),
    [Cue.WEAPON_OFF]: (args) => this.changes.weaponOff.store(args),
    [Cue.ATTACK_EFFECT]: (args) => isPositive(args[1]) && this.changes.attackEffect.store(args),
    [Cue.SKELETAL_EFFECT]: (args) => this.effects.show(args),
    [Cue.ATTACK_ANIMATION]: (args) => this.changeAttack(args),
    [Cue.ATTACK_IDLE]: (args) => this.changes.attackIdle.store(args),
    [Cue.HIGHLIGHT]: ([codes = '', ms]) => this.highlight.show(codes, Number(ms)),
    [Cue.SHAKE]: ([level]) => shakeMap.I.shakeMap(SHAKE_BY_LEVEL, 0, Number(level) || 0),
    [Cue.SOUND]: ([id, type, time, shield]) =>
      GEvent.event.notifyEvent(GEvent.ENABLE_SOUND_SPECIAL, id, type, time, shield),
    [Cue.PET_SKILL_NAME]: showPetSkillName,
    [Cue.ACTION]: ([code, , animation = '']) => getAvatar(code)[0]?.playAction(animation),
  };

  static onInit(): void {
    console.log(`${LOG} 初始化`);
    SpaceTimeMgr._ins ??= new SpaceTimeMgrCom();
    // Creates the instance, which listens for the scripted sounds from then on.
    void SoundSpecialRule.I;
  }

  parse1652(message: { type: Cell; args?: readonly Cell[] | null }): void {
    const { type, args } = message;
    if (!Array.isArray(args)) {
      console.error(`${LOG} setSpaceTimeMilli dataBytes['args'] arg is null`, message);
      return;
    }
    if (SpaceTimeMgr.DEBUG_SPACETIMEMGR) console.log(`${LOG} parse1652 `, type, args);
    // Arguments beyond the end of the list get their defaults, but a null inside it becomes the
    // text 'null'. An unknown type does nothing.
    this.instructions[Number(type)]?.(args.map(String));
  }

  /** @param tell whether the server is notified */
  battle_pause(on: boolean, tell = false): void {
    if (tell) tellServer(on ? Pause.ON : Pause.OFF);
    this._is_space_time = on;
  }

  /**
   * Writes the same flag as battle_pause, so the last call of either decides. The server is told
   * each time, and the end goes out as -1 instead of 0.
   */
  spaceTime_pause(on: boolean): void {
    tellServer(on ? Pause.ON : Pause.TIME_STOP_OVER);
    this._is_space_time = on;
  }

  /** Removes the skeletal effects of a play mode: -1 when a fight ends, -2 at a portal, -3 when a run ends. */
  deleteSkillEff5(playMode: number): void {
    this.effects.removeAll(playMode);
  }

  /** Ends all lasting changes of actors, and a time stop that still runs. */
  cleanRoleBuff(): void {
    this.changes.clean();
    // Covers the running stop as well as the short wait before resume. Since resume starts no
    // stored changes, none begins after the clean.
    if (this.endTimer) this.resume();
  }

  private stopTime(ms: number): void {
    stage.root.interactiveChildren = false;
    // A new stop replaces the running one and adds nothing to it: 1000 ms begun 600 ms into a stop
    // of 3000 end at 1600.
    clock.clear(this.endTimer);
    this.endTimer = clock.once(ms, this.endTimeStop, this);
    this.spaceTime_pause(true);
    GEvent.event.notifyEvent(GEvent.SPACE_STOP, true);
    GEvent.event.notifyEvent(GEvent.BREAK_CHETUI);
    GEvent.event.notifyEvent(GEvent.DISABLE_CHETUI, true);
  }

  /** The pause itself ends on the next frame. */
  private endTimeStop(): void {
    this.endTimer = clock.once(0, this.resume, this);
    GEvent.event.notifyEvent(GEvent.DISABLE_CHETUI, true);
    // The stored changes are applied while the pause flag is still set, before the server and the
    // listeners learn of the end.
    this.changes.start();
  }

  private resume(): void {
    // cleanRoleBuff can get here with the timer still pending; if it stayed, it would end the stop
    // again and send a second message.
    clock.clear(this.endTimer);
    this.endTimer = 0;
    this.spaceTime_pause(false);
    GEvent.event.notifyEvent(GEvent.SPACE_STOP, false);
    stage.root.interactiveChildren = true;
    console.warn('space_time:::取消时空暂停', clock.now);
  }

  private changeAttack(args: Args): void {
    const [code, animation = '', ms] = args;
    const [actor] = getAvatar(code);
    // The negated comparison also catches NaN, so a missing or unreadable length gives a single
    // play.
    if (!actor || !(toInt(ms) > 0)) {
      playOnce(actor, animation);
      return;
    }
    // An earlier countdown would otherwise end the new attack mode. The new one counts only from
    // the end of the stop and while the battle runs: 5000 ms with a stop of 3000 last at least
    // 8000.
    this.changes.attackAnimation.stopCounting(Number(code));
    actor.setAttack(1);
    actor.setAttackAnim(animation);
    this.changes.attackAnimation.store(args);
  }
}
