import { FX, SHOW, ultimateSound } from '#content/tables/kit/fx';
import { callOf } from '#content/tables/kit/pets';
import { followerSign } from '#content/tables/kit/skills';
import { DURATIONS } from '#content/tables/kit/skillValues';
import { statueBonus } from '#server/home/bonus';
import { pets } from '#server/pets/pets';
import { battleSkills, buttonSlot, roleSkill, SkillSlot } from '#server/roles/lineUp';
import { roles } from '#server/roles/roles';
import type { Cooldown } from '@/battle/service/battleMessages';
import { skillLevelAt } from '@/config/rules/petSkills';
import { Cmd } from '@/core/net/messages';
import { randomInt } from '@/engine/random';
import { row } from '../../kit';
import type { Run } from '../Run';
import type { Beast, PetPlace } from '../units/Beast';
import { Buff } from '../units/buffs';
import { type Fighter, LEADER } from '../units/Fighter';
import type { Unit } from '../units/Unit';
import { healLeader } from './damage';
import {
  announceSkill,
  Cue,
  cue,
  Depth,
  Layer,
  msOf,
  playMagic,
  playMotion,
  playSound,
  showEffect,
  stopTime,
  VICTIM,
} from './effects';
import { enterDuskForm, spendStarlight } from './gauges';
import {
  BATTLE_SKILLS,
  type Cast,
  FOLLOWER_SKILLS,
  MAIN_SKILL,
  PET_SKILLS,
  type SkillEffect,
  ULTIMATE,
} from './skillEffects';

/** The `type` of a cast: a battle skill, or the button of the character in a slot. */
const BATTLE_SKILL = 1;
const SLOT_BY_TYPE: Readonly<Record<number, number>> = { 2: 1, 3: 2, 32: 3 };
/** `zhandou` of a battle skill. */
const ONLY = { inFight: 1, outOfFight: 2 };
/** Milliseconds by which the client's countdown may end before the server's. */
const TOLERANCE = 400;
const TIME_STOP = msOf(SHOW.ultimate.timeStop);
/** Milliseconds until a cast takes effect. One frame less than the motion, since tasks wait for the next step. */
const RELEASE = msOf(SHOW.skill.hit - 1);
/** Plain attacks pause this long after an ultimate skill, so that its numbers stand alone. */
const AFTERGLOW = 500;
const SHAKE_LEVEL = 4;
const PET_COOLDOWN = 14_000;
/** Of the leader's life, after an ultimate skill that a statue has strengthened so. */
const STATUE_HEALING = 0.05;
const FIRST_PET_CODE = 6;
/** Automatic skills first come within this time of a fight, and not all at once. */
const OPENING = [1500, 6000] as const;

interface Skill {
  caster: Fighter;
  energy: number;
  cooldown: number;
  use(): void;
}

/** A skill's cooldown as quick as its caster is now. */
const waitAfter = ({ caster, cooldown }: Skill): number =>
  (cooldown * (1 - caster.ability('cooldown'))) / (1 + caster.modifier('cooldown'));

/** The party's skills: those that the player casts, and those that come by themselves. */
export class Skills {
  /** On the run's clock, by "type:id" for buttons and by the unit for automatic skills. */
  private readonly readyAt = new Map<string | Unit, number>();
  /** The last cooldown of each button, in seconds, by the same key. */
  private readonly cooldowns = new Map<string, Cooldown>();

  constructor(private readonly run: Run) {}

  /** A cast that the bar would not have allowed is dropped. */
  cast(type: number, skillid: number): void {
    const { run } = this;
    const skill = type === BATTLE_SKILL ? this.battleSkill(skillid) : this.buttonSkill(type, skillid);
    const key = `${type}:${skillid}`;
    if (!skill || !run.party.leader.isAlive || skill.caster.energy < skill.energy) return;
    if (run.now + TOLERANCE < (this.readyAt.get(key) ?? 0)) return;
    const seconds = Math.round(waitAfter(skill) / 1000);
    this.readyAt.set(key, run.now + 1000 * seconds);
    skill.caster.energy -= skill.energy;
    run.fight?.breakRetreat();
    this.cooldowns.set(key, { skillid, type, time: seconds });
    run.send(Cmd[1632], { skillid, type, time: seconds });
    run.party.leader.sendBars();
    skill.use();
  }

  /** Lengthens the running cooldowns of the buttons, never beyond their full time; below 0 it shortens them. */
  shiftCooldowns(seconds: number): void {
    const { run } = this;
    for (const [key, cooldown] of this.cooldowns) {
      const readyAt = this.readyAt.get(key)!;
      if (readyAt <= run.now) continue;
      this.readyAt.set(key, Math.min(readyAt + 1000 * seconds, run.now + 1000 * cooldown.time));
      run.send(seconds < 0 ? 1633 : 1634, { ...cooldown, time: Math.abs(seconds) });
    }
  }

  /** Sends the running cooldowns to a new skill bar, after a reload. */
  showCooldowns(): void {
    const { run } = this;
    for (const [key, cooldown] of this.cooldowns) {
      const time = Math.ceil((this.readyAt.get(key)! - run.now) / 1000);
      if (time > 0) run.send(Cmd[1634], { ...cooldown, time });
    }
  }

  /** Begins with another party, whose skills are all ready: ends the cooldowns that the bar still shows. */
  changeHands(): void {
    for (const cooldown of this.cooldowns.values()) this.run.send(Cmd[1633], cooldown);
    this.cooldowns.clear();
    this.readyAt.clear();
  }

  fightBegins(): void {
    for (const unit of this.run.party.members) {
      this.readyAt.set(unit, Math.max(this.readyAt.get(unit) ?? 0, this.run.now + randomInt(...OPENING)));
    }
  }

  /** Uses at most one automatic skill that is ready. */
  step(): void {
    if (enterDuskForm(this.run)) return;
    const { party, now } = this.run;
    const isReady = (unit: Unit) => now >= (this.readyAt.get(unit) ?? 0);
    const fighter = party.fighters.find(isReady);
    const beast = party.beasts.find((one) => one.pet && isReady(one));
    if (fighter) {
      const skill = this.roleSkill(fighter, fighter.slot === LEADER ? SkillSlot.main : SkillSlot.followerAuto);
      this.readyAt.set(fighter, now + (skill ? waitAfter(skill) : Infinity));
      skill?.use();
    } else if (beast) {
      this.readyAt.set(beast, now + PET_COOLDOWN);
      this.usePetSkill(beast, beast.pet!);
    }
  }

  private battleSkill(skillid: number): Skill | null {
    const { run } = this;
    if (!Object.values(run.lineUp.skill).includes(skillid)) return null;
    const { energy, cd, zhandou } = row('SkillManager.parseSkill', skillid);
    if (Number(zhandou) === (run.fight ? ONLY.outOfFight : ONLY.inFight)) return null;
    const caster = run.party.leader;
    const cast = { run, caster, skillid, level: battleSkills(run.player)[skillid]! };
    return { caster, energy: Number(energy), cooldown: Number(cd), use: () => BATTLE_SKILLS[skillid]?.(cast) };
  }

  private buttonSkill(type: number, skillid: number): Skill | null {
    const caster = this.run.party.at(SLOT_BY_TYPE[type] ?? 0);
    const skill = caster && this.run.fight ? this.roleSkill(caster, buttonSlot(caster.slot)) : null;
    return skill?.id === skillid ? skill : null;
  }

  private roleSkill(caster: Fighter, slot: number): (Skill & { id: number }) | null {
    const { run } = this;
    const skill = roleSkill(run.player, caster.js_id, slot);
    if (!skill) return null;
    const { ming: oath, jx_num: awakening } = roles(run.player)[caster.js_id]!;
    const atOath = (list: unknown) => Number(String(list).split(';')[oath] ?? String(list).split(';').at(-1));
    const cast = { run, caster, skillid: Number(skill.id), level: Number(skill.level) };
    const use = () => {
      if (slot === SkillSlot.ultimate) return this.useUltimate(caster, cast);
      // No banner for automatic skills: each stays for five seconds, and those of the party would cover each other.
      if (slot !== SkillSlot.followerAuto) announceSkill(run, caster, skill.name!);
      showEffect(run, FX.cast(caster.strength.element), Layer.under, caster, [caster]);
      cue(run, Cue.action, caster.actorCode, 'skill');
      if (slot === SkillSlot.main) return this.useMainSkill(caster, cast);
      this.release(FOLLOWER_SKILLS[followerSign({ id: caster.js_id }, slot)], cast, slot !== SkillSlot.followerAuto);
    };
    const shortened = Number(String(skill.jxcd).split(';')[awakening - 1] ?? 0);
    const statue = slot === SkillSlot.ultimate ? this.statueOf(caster) : { energy: 0, cooldown: 0 };
    return {
      ...{ id: cast.skillid, caster, use },
      energy: atOath(skill.energy) - statue.energy,
      cooldown: atOath(skill.cd) - shortened - statue.cooldown,
    };
  }

  private statueOf({ js_id }: Fighter) {
    const { player, floorTeam } = this.run;
    return statueBonus(player, js_id, floorTeam ?? undefined);
  }

  /** Carries a skill out when its caster's motion lets go of it. Automatic skills have no sound. */
  private release(effect: SkillEffect | undefined, cast: Cast, isHeard: boolean): void {
    const { run, caster } = cast;
    run.fight!.after(RELEASE, caster, () => {
      if (isHeard) playMagic(run, caster.strength.element);
      effect?.(cast);
    });
  }

  private useMainSkill(caster: Fighter, cast: Cast): void {
    const { run } = this;
    run.fight!.aim();
    playMotion(run, VICTIM, FX.show(caster.js_id), 'skill', Depth.front);
    this.release(MAIN_SKILL, cast, true);
  }

  /** The damage follows only after the time stop. */
  private useUltimate(caster: Fighter, cast: Cast): void {
    const { run } = this;
    const { actorCode, js_id, strength } = caster;
    const fight = run.fight!;
    fight.aim();
    cue(run, Cue.highlight, `${actorCode}|${VICTIM}`, TIME_STOP);
    cue(run, Cue.action, actorCode, 'skill3');
    playMotion(run, actorCode, FX.sigil(strength.element), 'idle', Depth.behindActor);
    playMotion(run, actorCode, FX.show(js_id), 'cutIn', Depth.screen);
    playMotion(run, VICTIM, FX.show(js_id), 'ground', Depth.behindActor);
    playMotion(run, VICTIM, FX.show(js_id), 'ultimate', Depth.front);
    playSound(run, ultimateSound(js_id));
    stopTime(run, TIME_STOP);
    fight.after(0, caster, () => {
      cue(run, Cue.shake, SHAKE_LEVEL);
      fight.holdAttacks(AFTERGLOW);
      const { damage, heals } = this.statueOf(caster);
      ULTIMATE({ ...cast, force: 1 + caster.ability('ultimate') + damage });
      if (heals) healLeader(run, STATUE_HEALING);
      spendStarlight(run);
      const encore = caster.ability('encore');
      if (encore) caster.addBuff(Buff.might, 1000 * DURATIONS.encore, { attack: encore });
      caster.safeUntil = Math.max(caster.safeUntil, run.now + 1000 * caster.ability('sanctuary'));
    });
  }

  private usePetSkill(caster: Beast, { uid, entry }: PetPlace): void {
    const { run } = this;
    const { skill, type } = row('mPet.parsePet', entry);
    const code = FIRST_PET_CODE + run.party.beasts.indexOf(caster);
    const { jinhua = 0, juexing: awakening = 0 } = pets(run.player)[uid] ?? {};
    cue(run, Cue.action, code, 'skill');
    cue(run, Cue.petSkill, code, callOf({ id: entry }));
    this.release(
      PET_SKILLS[Number(type)],
      { run, caster, skillid: Number(skill), level: skillLevelAt(jinhua), awakening },
      true,
    );
  }
}
