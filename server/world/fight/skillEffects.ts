import { FX } from '#content/tables/kit/fx';
import type { Run } from '../Run';
import { Buff, type Modifiers } from '../units/buffs';
import type { Unit } from '../units/Unit';
import { applyHit, healLeader, rollHit } from './damage';
import { Layer, showEffect } from './effects';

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

const strike =
  (whom: Whom, power: Percent, effect?: number): SkillEffect =>
  ({ run, caster, skillid, level }) => {
    const victims = unitsOf(run, whom);
    showEffect(run, effect ?? FX.strike(caster.strength.element), Layer.over, caster, victims);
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
  (whom: Whom, id: number, seconds: number, changes: keyof Modifiers, amount: Percent): SkillEffect =>
  ({ run, caster, level }) => {
    const units = unitsOf(run, whom);
    showEffect(run, whom === 'leader' ? FX.powerUp : FX.curse, Layer.over, caster, units);
    for (const unit of units) unit.addBuff(id, 1000 * seconds, { [changes]: shareAt(amount, level) });
  };

const both =
  (first: SkillEffect, second: SkillEffect): SkillEffect =>
  (cast) => {
    first(cast);
    second(cast);
  };

const ELEMENT = { fire: 1, water: 2, thunder: 3, dark: 8 };

/** By the id of the battle skill. */
export const BATTLE_SKILLS: Readonly<Record<number, SkillEffect>> = {
  1: strike('target', [180, 20], FX.strike(ELEMENT.fire)),
  2: heal([18, 2]),
  3: shield([18, 2]),
  4: ({ run, level }) => run.party.summon(1000 * (10 + 2 * level)),
  5: strike('enemies', [220, 25], FX.strike(ELEMENT.thunder)),
  6: buff('leader', Buff.might, 8, 'attack', [15, 3]),
  7: strike('enemies', [260, 30], FX.strike(ELEMENT.water)),
  8: strike('target', [400, 40], FX.strike(ELEMENT.dark)),
};

export const ULTIMATE = strike('enemies', [300, 40]);
export const MAIN_SKILL = strike('target', [150, 20]);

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
  4: both(buff('enemies', Buff.paralysis, 2, 'stun', [100, 0]), buff('enemies', Buff.gaze, 2, 'damageTaken', [10, 1])),
};
