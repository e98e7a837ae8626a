/*
 * Builds skills out of small factories: each takes its numbers, and where needed a target group,
 * and returns a function that acts when a Cast is handed to it. The tables are filled once as the
 * module loads, while targets, levels and awakenings are read at the moment of use. Damage goes
 * through rollHit and applyHit, pictures through showEffect, and late blows are handed to the
 * fight's `after`. Nothing is remembered here between casts; what changes lies in the run and its
 * units.
 */
import { FX } from '#content/tables/kit/fx';
import type { FollowerSign } from '#content/tables/kit/skills';
import {
  BATTLE_VALUES,
  DURATIONS,
  type Growth,
  PET_AWAKENINGS,
  PET_VALUES,
  ROLE_VALUES,
  valueAt,
} from '#content/tables/kit/skillValues';
import type { Run } from '../Run';
import { Buff, Grown, type Modifiers } from '../units/buffs';
import type { Unit } from '../units/Unit';
import { applyHit, happens, healLeader, rollHit } from './damage';
import { Layer, playMagic, showEffect } from './effects';

/** One use of a skill. */
export interface Cast {
  run: Run;
  /**
   * Supplies attack, element and bonuses to rollHit. Life leeched by its hits returns to it, or to
   * the leader when it is a Beast.
   */
  caster: Unit;
  skillid: number;
  level: number;
  /** Of a pet. */
  awakening?: number;
  /** Multiplies the damage. */
  force?: number;
}

/** What a skill does. */
export type SkillEffect = (cast: Cast) => void;

type Whom = 'leader' | 'party' | 'target' | 'enemies';

/**
 * The tables hold percent and the fight reckons in fractions: a value of 250 becomes 2.5.
 */
const shareAt = (percent: Growth, level: number): number => valueAt(percent, level) / 100;
/**
 * Scales both parts, so the growth keeps its proportion: [20, 2] times 1.5 is [30, 3].
 */
const times = ([base, perLevel]: Growth, factor: number): Growth => [base * factor, perLevel * factor];

/**
 * Without a fight or a focus the enemy groups come back empty, so effects on them draw nothing and
 * hit nobody. The lookup happens at each call, which is why a delayed strike finds whoever is
 * there when it lands.
 */
function unitsOf({ party, fight }: Run, whom: Whom): Unit[] {
  if (whom === 'leader') return [party.leader];
  if (whom === 'party') return party.members;
  if (whom === 'enemies') return fight?.enemies ?? [];
  return fight?.focus ? [fight.focus] : [];
}

/** Shows the strike of that element, by default the caster's; with null only a spark, for a skill with its own picture. */
const strike =
  (whom: Whom, power: Growth, element?: number | null): SkillEffect =>
  ({ run, caster, skillid, level, force = 1 }) => {
    const victims = unitsOf(run, whom);
    // Null picks the spark, while a left out element falls back to the caster's. The choice
    // touches the picture alone, since rollHit reckons with the caster's own element.
    const look = element === null ? FX.hit(caster.strength.element) : FX.strike(element ?? caster.strength.element);
    showEffect(run, look, Layer.over, caster, victims);
    // Each victim gets its own roll, so criticals and spread differ within one cast. The `true`
    // marks a skill: no chance dodge, no double blow, and the skill bonuses count.
    for (const victim of victims)
      applyHit(run, caster, victim, rollHit(caster, victim, force * shareAt(power, level), true), skillid);
  };

const heal =
  (amount: Growth): SkillEffect =>
  ({ run, caster, level }) => {
    showEffect(run, FX.heal, Layer.over, caster, [run.party.leader]);
    // The share is of the leader's greatest life and is capped at what is missing, so at full life
    // only the picture appears.
    healLeader(run, shareAt(amount, level));
  };

const shield =
  (amount: Growth): SkillEffect =>
  ({ run, caster, level }) => {
    const { leader } = run.party;
    showEffect(run, FX.shield, Layer.over, caster, [leader]);
    leader.shieldWith(shareAt(amount, level), 1000 * DURATIONS.shield);
  };

const buff =
  (whom: Whom, id: number, seconds: number | Growth, changes: keyof Modifiers, amount: Growth): SkillEffect =>
  ({ run, caster, level }) => {
    const units = unitsOf(run, whom);
    // The picture follows the group, not the sign of the amount: a buff that weakened the leader
    // would still show the power-up.
    showEffect(run, ['leader', 'party'].includes(whom) ? FX.powerUp : FX.curse, Layer.over, caster, units);
    const ms = 1000 * (typeof seconds === 'number' ? seconds : valueAt(seconds, level));
    for (const unit of units) unit.addBuff(id, ms, { [changes]: shareAt(amount, level) });
  };

const both =
  (first: SkillEffect, second: SkillEffect): SkillEffect =>
  (cast) => {
    first(cast);
    second(cast);
  };

/** A battle skill begins with a circle under the leader and the sound of its element. */
const spell =
  (element: number, effect: SkillEffect): SkillEffect =>
  (cast) => {
    showEffect(cast.run, FX.cast(element), Layer.under, cast.caster, [cast.caster]);
    playMagic(cast.run, element);
    effect(cast);
  };

/** Strikes come down all around the enemies, and hurt when the largest lands. */
const barrage = (element: number, power: Growth): SkillEffect =>
  spell(element, (cast) => {
    const { run, caster } = cast;
    showEffect(run, FX.barrage(element), Layer.scene, caster, unitsOf(run, 'target'));
    // The picture is drawn on the focus, but the blow strikes all enemies present 400 ms later.
    run.fight?.after(BARRAGE_PEAK, caster, () => strike('enemies', power, null)(cast));
  });

/**
 * Read only when a barrage is cast, so it may stand below that function. ELEMENT is read while
 * BATTLE_SKILLS is being built and must stay above it.
 */
const BARRAGE_PEAK = 400;
const SECOND_LEAP = 500;
const ELEMENT = { fire: 1, water: 2, thunder: 3, wind: 4, rock: 5, light: 7, dark: 8 };

/** By the id of the battle skill. */
export const BATTLE_SKILLS: Readonly<Record<number, SkillEffect>> = {
  1: spell(ELEMENT.fire, strike('target', BATTLE_VALUES.flame, ELEMENT.fire)),
  2: spell(ELEMENT.light, heal(BATTLE_VALUES.heal)),
  3: spell(ELEMENT.water, shield(BATTLE_VALUES.shield)),
  4: spell(ELEMENT.wind, ({ run, level }) => run.party.summon(1000 * valueAt(BATTLE_VALUES.summon, level))),
  5: barrage(ELEMENT.thunder, BATTLE_VALUES.thunder),
  6: spell(ELEMENT.rock, buff('leader', Grown.might, DURATIONS.boost, 'attack', BATTLE_VALUES.warCry)),
  7: barrage(ELEMENT.water, BATTLE_VALUES.frost),
  8: spell(ELEMENT.dark, strike('target', BATTLE_VALUES.curse, ELEMENT.dark)),
};

export const ULTIMATE = strike('enemies', ROLE_VALUES.ultimate, null);
export const MAIN_SKILL = strike('target', ROLE_VALUES.main, null);

/** By the skill's sign. */
export const FOLLOWER_SKILLS: Readonly<Record<FollowerSign, SkillEffect>> = {
  heal: heal(ROLE_VALUES.heal),
  rage: buff('leader', Grown.might, DURATIONS.boost, 'attack', ROLE_VALUES.rage),
  shield: shield(ROLE_VALUES.shield),
  freeze: both(buff('target', Buff.frost, DURATIONS.slow, 'haste', [-40, 0]), strike('target', ROLE_VALUES.freeze)),
  stoneSkin: buff('leader', Grown.bulwark, DURATIONS.boost, 'defence', ROLE_VALUES.stoneSkin),
  curse: buff('enemies', Grown.gaze, DURATIONS.curse, 'damageTaken', ROLE_VALUES.curse),
};

const { pounce, rally, mend, trap } = PET_VALUES;
const AWAKENED = PET_AWAKENINGS;

/**
 * Raises the base alone and leaves the growth per level: [5, 1] and 2 make [7, 1].
 */
const more = ([base, perLevel]: Growth, amount: number): Growth => [base + amount, perLevel];

/** By the pet's class; the level is its evolution, and each awakening adds something. */
export const PET_SKILLS: Readonly<Record<number, SkillEffect>> = {
  // Awakenings add up in this table: at 3 the tests for more than 0, 1 and 2 all pass.
  1: (cast) => {
    const { run, caster, awakening = 0 } = cast;
    const { damage, boss, again } = AWAKENED.pounce;
    const isBoss = run.fight?.focus?.rank === 'boss';
    // The two bonuses multiply: with 20 for damage and 50 for bosses, a third awakening gives 1.2
    // * 1.5 = 1.8 against a boss.
    const force = (1 + (awakening > 0 ? damage / 100 : 0)) * (1 + (awakening > 2 && isBoss ? boss / 100 : 0));
    // The force is fixed at the cast, but the target is looked up anew for each leap, so the
    // second one follows a changed focus.
    const leap = () => strike('target', pounce.x)({ ...cast, force });
    // Laid on before the leap, so that the blow can already meet the lowered defence; the factor
    // -1 turns the table's positive percent into a loss.
    buff('target', Grown.brokenArmour, DURATIONS.curse, 'defence', times(pounce.y, -1))(cast);
    leap();
    if (awakening > 1 && happens(again / 100)) run.fight?.after(SECOND_LEAP, caster, leap);
  },
  2: (cast) => {
    const { awakening = 0 } = cast;
    const { longer, crit } = AWAKENED.rally;
    const seconds = DURATIONS.boost + (awakening > 0 ? longer : 0);
    const whom = awakening > 2 ? 'party' : 'leader';
    buff(whom, Grown.might, seconds, 'attack', rally.x)(cast);
    buff(whom, Grown.frenzy, seconds, 'haste', rally.y)(cast);
    if (awakening > 1) buff(whom, Grown.keenEye, seconds, 'crit', [crit, 0])(cast);
  },
  3: (cast) => {
    const { run, awakening = 0 } = cast;
    const { healing, shield: share } = AWAKENED.mend;
    const force = awakening > 0 ? 1 + healing / 100 : 1;
    heal(times(mend.x, force))(cast);
    // The table gives the total for the whole duration, so it is divided by the seconds: 30
    // percent over 10 seconds is 3 a second.
    const aSecond = times(mend.y, force / DURATIONS.mending);
    buff('leader', Grown.regeneration, DURATIONS.mending, 'regeneration', aSecond)(cast);
    if (awakening > 1) run.party.leader.cleanse();
    if (awakening > 2) shield([share, 0])(cast);
  },
  4: (cast) => {
    const { run, caster, level, awakening = 0 } = cast;
    const { longer, damageTaken, blast } = AWAKENED.trap;
    const seconds = awakening > 0 ? more(trap.x, longer) : trap.x;
    buff('enemies', Buff.paralysis, seconds, 'stun', [100, 0])(cast);
    buff('enemies', Grown.gaze, seconds, 'damageTaken', awakening > 1 ? more(trap.y, damageTaken) : trap.y)(cast);
    if (awakening > 2) {
      // Waits exactly as long as the paralysis was set to last, lengthened by the first awakening,
      // so the blast comes as the hold ends.
      run.fight?.after(1000 * valueAt(seconds, level), caster, () => strike('enemies', [blast, 0])(cast));
    }
  },
};
