import { LocalConfig } from '@/config/archive/LocalConfig';
import { battleRule } from '@/config/rules/battleRule';
import { GConst } from '@/core/const/GConst';
import { AvatarCons } from '@/core/geometry/AvatarCons';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import type { Callback } from '@/engine/events';
import { DragonRES } from '@/res/loaders/DragonRES';
import type { DragonMonster } from '../DragonMonster';
import { idleName } from './looks';

const { ACTION_IDLE, ACTION_WALK, ACTION_RUN, ACTION_WALK2, ACTION_ATTACK_IDLE, ACTION_WIN } = AvatarCons;
const ENDLESS = 0;
/** The play count that the animation's data give. */
const AS_STORED = -1;
const SPECIAL = '_special';
/** While one of the first plays, only one of the second may start. */
const UNBROKEN: readonly string[] = ['skill3', 'skill3_special', 'skill'];
const BREAKING: readonly string[] = ['skill3', 'skill3_special', 'dead', 'win'];
const COMBO: readonly string[] = [AvatarCons.ACTION_ATTACK1, AvatarCons.ACTION_ATTACK2, AvatarCons.ACTION_ATTACK3];

/** Turns the actions asked of a skeletal actor into animations: which may interrupt which, and what follows each. */
export class Actions {
  /** Set during a simulated completion, so that an action which this starts isn't completed at once, too. */
  private static noPlayAgain = false;

  /** The animation that was started, after substitutions; empty from the end of its first pass on. */
  currAction = '';
  isAutoNext = true;
  /** The walking loop that the actor is in. */
  readonly actionState = { walk: 0, walk2: 0 };
  _timeScale = 1;
  /** Special attack mode, the animation that replaces attacks in it, and the mode that replaces the attack idle. */
  changeAction_special = false;
  changeActionAnim = '';
  changeIdle = false;
  /** The last request that came without an armature. */
  private actionInit = '';
  private dirInit = -1;
  private playTimesInit = AS_STORED;
  /** A big skill plays, and one action may wait behind it. */
  private _skillTime = false;
  private _actionNext = '';

  constructor(private readonly actor: DragonMonster) {}

  request(
    action: string,
    dir: number,
    once: boolean,
    done: Callback | null,
    owner: object | null,
    timeScale: number,
    argument: unknown,
    playTimes: number,
  ): void {
    const { actor } = this;
    if (!actor._player) {
      this.remember(action, dir, playTimes);
      done?.call(owner, argument);
      return;
    }
    if (AvatarCons.type_action_break[action]) this.endBigSkill();
    if (this._skillTime) {
      if (AvatarCons.type_action_next_idle[action]) this._actionNext = action;
      done?.call(owner, argument);
      return;
    }
    if (done) actor.setPlayActionDoneFun(done, owner, argument);
    if (AvatarCons.type_action_bigSkill[action]) {
      this._actionNext = '';
      this._skillTime = true;
    }
    const chosen = this.substitute(action);
    if (chosen === null) return;
    this.dispatch(chosen, timeScale, once ? 1 : playTimes);
    if (dir !== -1) actor.setdir(dir);
  }

  /** Only a request that named its direction and play count is worth playing late. */
  playRemembered(): void {
    const { actionInit, dirInit, playTimesInit } = this;
    if (!actionInit || dirInit === -1 || playTimesInit === AS_STORED) return;
    this.forgetRemembered();
    this.actor.playAction(actionInit, dirInit, false, null, null, 0, 1, null, playTimesInit);
  }

  forgetRemembered(): void {
    this.remember('', -1, AS_STORED);
  }

  /** Starts an animation by name. */
  start(name: string, timeScale = 1, playTimes = AS_STORED): void {
    const { actor } = this;
    const display = actor._player;
    if (!display || (UNBROKEN.includes(this.currAction) && !BREAKING.includes(name))) return;
    let animation = name;
    let times = playTimes;
    if (!this.has(name)) {
      if (name !== 'walk2' || !this.has('walk')) return;
      animation = 'walk';
      times = ENDLESS;
    } else if (this.changeAction_special && this.has(name + SPECIAL)) animation = name + SPECIAL;
    actor.action = name;
    this.currAction = animation;
    if (actor.noClock) this.simulateCompletion(times);
    else {
      this._timeScale = timeScale;
      DragonRES.anctionPlay(display, animation, times, timeScale);
    }
  }

  /** At the end of every pass. */
  complete(): void {
    this.currAction = '';
    this._skillTime = false;
    if (this.isAutoNext) this.playNext();
    this.actor.runPlayDoneFun();
  }

  runFast(timeScale: number): void {
    this.actionState.walk2 = 1;
    this.start('walk2', timeScale, ENDLESS);
    this.playSteps();
  }

  /** Something other than a walk is on. */
  isChangeRuning(): boolean {
    const display = this.actor._player;
    return display !== null && !AvatarCons.TYPE_ACTION_WALK.includes(DragonRES.curPlaying(display));
  }

  setSpecialMode(mode: number): void {
    if (mode === 0) this.changeActionAnim = '';
    this.changeAction_special = mode === 1;
    const { _player: display, isDead } = this.actor;
    if (isDead || this.changeAction_special || !display) return;
    const name = display.lastAnimationName.replaceAll(SPECIAL, '') || 'idle';
    if (name !== 'dead' && name !== 'skill3') this.start(name, 1, name === 'idle' ? ENDLESS : 1);
  }

  /** The animation will never complete, so nothing may wait for that. */
  interrupted(): void {
    this.currAction = '';
    this.endBigSkill();
    this.stopWalking();
  }

  reset(): void {
    this.interrupted();
    this.forgetRemembered();
    this.isAutoNext = true;
    this._timeScale = 1;
    this.changeAction_special = this.changeIdle = false;
    this.changeActionAnim = '';
  }

  private has(name: string): boolean {
    return DragonRES.hasAction(this.actor._player, name);
  }

  private remember(action: string, dir: number, playTimes: number): void {
    this.actionInit = action;
    this.dirInit = dir;
    this.playTimesInit = playTimes;
  }

  private endBigSkill(): void {
    this._actionNext = '';
    this._skillTime = false;
  }

  private stopWalking(): void {
    this.actionState.walk = this.actionState.walk2 = 0;
  }

  /** What the style and the special modes make of an action; null when it is refused. */
  private substitute(action: string): string | null {
    const style = this.actor.mdStyle;
    const special = this.changeAction_special;
    if (special && action === AvatarCons.ACTION_VIOLENT && battleRule.I.isLing(style)) return this.changeActionAnim;
    if (battleRule.I.isDragon(style)) {
      if (this.currAction === 'birth' || action === ACTION_WIN || action === 'win') return null;
      if (special && COMBO.includes(action)) return this.changeActionAnim;
    }
    return action === ACTION_ATTACK_IDLE && this.changeIdle ? AvatarCons.ACTION_ATTACK_IDLE_SPECIAL : action;
  }

  private dispatch(action: string, timeScale: number, playTimes: number): void {
    const { actor, actionState } = this;
    const walks = action === ACTION_WALK || action === ACTION_RUN;
    const runs = action === ACTION_WALK2;
    if (!walks && !runs && actor.isLeadRole()) use('GameSoundManager').I.closeWalkSound();
    if (!walks) actionState.walk = 0;
    if (!runs) actionState.walk2 = 0;
    if (walks || runs) {
      if ((actionState.walk || actionState.walk2) && !this.isChangeRuning()) return;
      if (walks) this.walk(timeScale);
      else this.runFast(timeScale);
      return;
    }
    const name = action === ACTION_IDLE ? idleName(actor.mInfo, (idle) => this.has(idle)) : AvatarCons.actName(action);
    this.start(name, timeScale, name === 'dead' ? 1 : playTimes);
  }

  private walk(timeScale: number): void {
    const display = this.actor._player;
    this.actionState.walk = 1;
    const goesOn = DragonRES.curPlaying(display) === 'walk' && DragonRES.timeScale(display) === timeScale;
    if (!goesOn) this.start('walk', timeScale, ENDLESS);
    this.playSteps();
  }

  private playSteps(): void {
    const scene = this.actor.isLeadRole() ? GameService.scene.mySceneInfo : null;
    const map = scene && LocalConfig.getMapData(scene.sceneid);
    if (map) use('GameSoundManager').I.playSND(`new/walk${map.walk_music}`, use('GameSoundManager').SOUND_TYPE_WALK);
  }

  private playNext(): void {
    const { actor, _actionNext: waiting } = this;
    const name = actor.action;
    if (waiting && AvatarCons.type_action_bigSkill[name]) {
      this._actionNext = '';
      actor.playAction(waiting);
    } else if (AvatarCons.type_action_next_idle[name]) {
      if (GConst.isAutoFight && this.has('attack_idle')) actor.playAction(ACTION_ATTACK_IDLE);
      else if (actor.id !== -1 && this.has('idle')) actor.playAction(ACTION_IDLE);
    } else if (AvatarCons.type_action_nextKeep[name] && !DragonRES.inLoop(actor._player)) {
      this.start(name, this._timeScale, ENDLESS);
    }
  }

  private simulateCompletion(playTimes: number): void {
    if (playTimes === ENDLESS || Actions.noPlayAgain) return;
    Actions.noPlayAgain = true;
    try {
      this.complete();
    } finally {
      Actions.noPlayAgain = false;
    }
  }
}
