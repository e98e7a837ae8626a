import { FX } from '#content/tables/kit/fx';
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

/** What a skill does. The numbers are those of the texts in the skill tables. */
export type SkillEffect = (cast: Cast) => void;

/** A value in percent: its base, and what each level adds. */
type Percent = readonly [base: number, perLevel: number];
type Whom = 'leader' | 'target' | 'enemies';

const shareAt = ([base, perLevel]: Percent, level: number): number => (base + perLevel * level) / 100;

function unitsOf({ party, fight }: Run, whom: Whom): Unit[] {
  if (whom === 'leader') return [party.leader];
  if (whom === 'enemies') return fight?.enemies ?? [];
  return fight?.focus ? [fight.focus] : [];
}

/** Shows the strike of that element, by default the caster's; with null only a spark, for a skill with its own picture. */
const strike =
  (whom: Whom, power: Percent, element?: number | null): SkillEffect =>
  ({ run, caster, skillid, level }) => {
    const victims = unitsOf(run, whom);
    const look = element === null ? FX.hit(caster.strength.element) : FX.strike(element ?? caster.strength.element);
    showEffect(run, look, Layer.over, caster, victims);
    for (const victim of victims)
      applyHit(run, caster, victim, rollHit(caster, victim, shareAt(power, level), true), skillid);
  };

const heal =
  (amount: Percent): SkillEffect =>
  ({ run, caster, level }) => {
    showEffect(run, FX.heal, Layer.over, caster, [run.party.leader]);
    healLeader(run, shareAt(amount, level));
  };

const shield =
  (amount: Percent): SkillEffect =>
  ({ run, caster, level }) => {
    const { leader } = run.party;
    showEffect(run, FX.shield, Layer.over, caster, [leader]);
    leader.shield = Math.max(leader.shield, Math.round(leader.maxhp * shareAt(amount, level)));
    leader.addBuff(Buff.shield, 10_000);
    leader.sendBars();
  };

const buff =
  (whom: Whom, id: number, seconds: number | Percent, changes: keyof Modifiers, amount: Percent): SkillEffect =>
  ({ run, caster, level }) => {
    const units = unitsOf(run, whom);
    showEffect(run, whom === 'leader' ? FX.powerUp : FX.curse, Layer.over, caster, units);
    const ms = 1000 * (typeof seconds === 'number' ? seconds : shareAt(seconds, level));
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
const barrage = (element: number, power: Percent): SkillEffect =>
  spell(element, (cast) => {
    const { run, caster } = cast;
    showEffect(run, FX.barrage(element), Layer.scene, caster, unitsOf(run, 'target'));
    run.fight?.after(BARRAGE_PEAK, caster, () => strike('enemies', power, null)(cast));
  });

const BARRAGE_PEAK = 400;
const ELEMENT = { fire: 1, water: 2, thunder: 3, wind: 4, rock: 5, light: 7, dark: 8 };

/** By the id of the battle skill. */
export const BATTLE_SKILLS: Readonly<Record<number, SkillEffect>> = {
  1: spell(ELEMENT.fire, strike('target', [180, 20], ELEMENT.fire)),
  2: spell(ELEMENT.light, heal([18, 2])),
  3: spell(ELEMENT.water, shield([18, 2])),
  4: spell(ELEMENT.wind, ({ run, level }) => run.party.summon(1000 * (10 + 2 * level))),
  5: barrage(ELEMENT.thunder, [220, 25]),
  6: spell(ELEMENT.rock, buff('leader', Buff.might, 8, 'attack', [15, 3])),
  7: barrage(ELEMENT.water, [260, 30]),
  8: spell(ELEMENT.dark, strike('target', [400, 40], ELEMENT.dark)),
};

export const ULTIMATE = strike('enemies', [300, 40], null);
export const MAIN_SKILL = strike('target', [150, 20], null);

/** By the skill's sign. */
export const FOLLOWER_SKILLS: Readonly<Record<string, SkillEffect>> = {
  heal: heal([5, 1]),
  rage: buff('leader', Buff.might, 8, 'attack', [8, 2]),
  shield: shield([10, 2]),
  freeze: both(buff('target', Buff.frost, 3, 'haste', [-40, 0]), strike('target', [120, 15])),
  stoneSkin: buff('leader', Buff.bulwark, 8, 'defence', [10, 3]),
  curse: buff('enemies', Buff.gaze, 6, 'damageTaken', [5, 1]),
};

/** By the pet's class; the level is its evolution. */
export const PET_SKILLS: Readonly<Record<number, SkillEffect>> = {
  1: both(buff('target', Buff.brokenArmour, 6, 'defence', [-8, -1]), strike('target', [180, 15])),
  2: both(buff('leader', Buff.might, 8, 'attack', [8, 1]), buff('leader', Buff.frenzy, 8, 'haste', [5, 0.5])),
  3: both(heal([6, 0.8]), buff('leader', Buff.regeneration, 6, 'regeneration', [0.5, 0.07])),
  4: both(
    buff('enemies', Buff.paralysis, [200, 10], 'stun', [100, 0]),
    buff('enemies', Buff.gaze, [200, 10], 'damageTaken', [10, 1]),
  ),
};
