import { FX } from '#content/tables/kit/fx';
import {
  BATTLE_VALUES,
  DURATIONS,
  type Growth,
  PET_VALUES,
  ROLE_VALUES,
  valueAt,
} from '#content/tables/kit/skillValues';
import type { Run } from '../Run';
import { Buff, type Modifiers } from '../units/buffs';
import type { Unit } from '../units/Unit';
import { applyHit, healLeader, rollHit } from './damage';
import { Layer, playMagic, showEffect } from './effects';

/** One use of a skill. */
export interface Cast {
  run: Run;
  caster: Unit;
  skillid: number;
  level: number;
}

/** What a skill does. */
export type SkillEffect = (cast: Cast) => void;

type Whom = 'leader' | 'target' | 'enemies';

const shareAt = (percent: Growth, level: number): number => valueAt(percent, level) / 100;
const times = ([base, perLevel]: Growth, factor: number): Growth => [base * factor, perLevel * factor];

function unitsOf({ party, fight }: Run, whom: Whom): Unit[] {
  if (whom === 'leader') return [party.leader];
  if (whom === 'enemies') return fight?.enemies ?? [];
  return fight?.focus ? [fight.focus] : [];
}

/** Shows the strike of that element, by default the caster's; with null only a spark, for a skill with its own picture. */
const strike =
  (whom: Whom, power: Growth, element?: number | null): SkillEffect =>
  ({ run, caster, skillid, level }) => {
    const victims = unitsOf(run, whom);
    const look = element === null ? FX.hit(caster.strength.element) : FX.strike(element ?? caster.strength.element);
    showEffect(run, look, Layer.over, caster, victims);
    for (const victim of victims)
      applyHit(run, caster, victim, rollHit(caster, victim, shareAt(power, level), true), skillid);
  };

const heal =
  (amount: Growth): SkillEffect =>
  ({ run, caster, level }) => {
    showEffect(run, FX.heal, Layer.over, caster, [run.party.leader]);
    healLeader(run, shareAt(amount, level));
  };

const shield =
  (amount: Growth): SkillEffect =>
  ({ run, caster, level }) => {
    const { leader } = run.party;
    showEffect(run, FX.shield, Layer.over, caster, [leader]);
    leader.shield = Math.max(leader.shield, Math.round(leader.maxhp * shareAt(amount, level)));
    leader.addBuff(Buff.shield, 1000 * DURATIONS.shield);
    leader.sendBars();
  };

const buff =
  (whom: Whom, id: number, seconds: number | Growth, changes: keyof Modifiers, amount: Growth): SkillEffect =>
  ({ run, caster, level }) => {
    const units = unitsOf(run, whom);
    showEffect(run, whom === 'leader' ? FX.powerUp : FX.curse, Layer.over, caster, units);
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
    run.fight?.after(BARRAGE_PEAK, caster, () => strike('enemies', power, null)(cast));
  });

const BARRAGE_PEAK = 400;
const ELEMENT = { fire: 1, water: 2, thunder: 3, wind: 4, rock: 5, light: 7, dark: 8 };

/** By the id of the battle skill. */
export const BATTLE_SKILLS: Readonly<Record<number, SkillEffect>> = {
  1: spell(ELEMENT.fire, strike('target', BATTLE_VALUES.flame, ELEMENT.fire)),
  2: spell(ELEMENT.light, heal(BATTLE_VALUES.heal)),
  3: spell(ELEMENT.water, shield(BATTLE_VALUES.shield)),
  4: spell(ELEMENT.wind, ({ run, level }) => run.party.summon(1000 * valueAt(BATTLE_VALUES.summon, level))),
  5: barrage(ELEMENT.thunder, BATTLE_VALUES.thunder),
  6: spell(ELEMENT.rock, buff('leader', Buff.might, DURATIONS.boost, 'attack', BATTLE_VALUES.warCry)),
  7: barrage(ELEMENT.water, BATTLE_VALUES.frost),
  8: spell(ELEMENT.dark, strike('target', BATTLE_VALUES.curse, ELEMENT.dark)),
};

export const ULTIMATE = strike('enemies', ROLE_VALUES.ultimate, null);
export const MAIN_SKILL = strike('target', ROLE_VALUES.main, null);

/** By the skill's sign. */
export const FOLLOWER_SKILLS: Readonly<Record<string, SkillEffect>> = {
  heal: heal(ROLE_VALUES.heal),
  rage: buff('leader', Buff.might, DURATIONS.boost, 'attack', ROLE_VALUES.rage),
  shield: shield(ROLE_VALUES.shield),
  freeze: both(buff('target', Buff.frost, DURATIONS.slow, 'haste', [-40, 0]), strike('target', ROLE_VALUES.freeze)),
  stoneSkin: buff('leader', Buff.bulwark, DURATIONS.boost, 'defence', ROLE_VALUES.stoneSkin),
  curse: buff('enemies', Buff.gaze, DURATIONS.curse, 'damageTaken', ROLE_VALUES.curse),
};

const { pounce, rally, mend, trap } = PET_VALUES;

/** By the pet's class; the level is its evolution. */
export const PET_SKILLS: Readonly<Record<number, SkillEffect>> = {
  1: both(
    buff('target', Buff.brokenArmour, DURATIONS.curse, 'defence', times(pounce.y, -1)),
    strike('target', pounce.x),
  ),
  2: both(
    buff('leader', Buff.might, DURATIONS.boost, 'attack', rally.x),
    buff('leader', Buff.frenzy, DURATIONS.boost, 'haste', rally.y),
  ),
  3: both(
    heal(mend.x),
    buff('leader', Buff.regeneration, DURATIONS.mending, 'regeneration', times(mend.y, 1 / DURATIONS.mending)),
  ),
  4: both(
    buff('enemies', Buff.paralysis, trap.x, 'stun', [100, 0]),
    buff('enemies', Buff.gaze, trap.x, 'damageTaken', trap.y),
  ),
};
