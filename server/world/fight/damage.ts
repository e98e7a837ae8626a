import { WARD } from '#content/tables/kit/abilities';
import { DURATIONS } from '#content/tables/kit/skillValues';
import { RecoveryReason } from '@/battle/service/RecoveryReason';
import { Cmd } from '@/core/net/messages';
import { random } from '@/engine/random';
import { rows } from '../../tables';
import type { Run } from '../Run';
import { Beast } from '../units/Beast';
import { Monster } from '../units/Monster';
import type { Unit } from '../units/Unit';

export const HitFlag = { plain: 0, crit: 1, dodge: 32 } as const;

export interface Hit {
  value: number;
  flag: number;
}

const WHOLE = 10_000;
const SPREAD = 0.1;
const BASE_DODGE = 0.03;
const DARK = 8;
/** Who has less life than this is steadfast. */
const FRAIL = 0.3;
/** Whatever protects, that much of a hit arrives. */
const LEAST = 0.1;

export const happens = (chance: number): boolean => chance > 0 && random() < chance;

function elementFactor(attack: number, defence: number): number {
  const factors = rows('mRole.parseShuxing').find(({ id }) => Number(id) === attack) as
    | Record<string, unknown>
    | undefined;
  return Number(factors?.[`d${defence}`] ?? WHOLE) / WHOLE;
}

/** What the victim's protection leaves of a hit. */
function exposure(attacker: Unit, victim: Unit): number {
  const resistance = victim.ability(`resist${attacker.strength.element as 1}`);
  const steadfast = victim.isBelow(FRAIL) ? victim.ability('steadfast') : 0;
  return Math.max(LEAST, 1 + victim.modifier('damageTaken') - victim.ability('guard') - steadfast - resistance);
}

/** A hit of `power` times the attack. Defence as high as the attack halves it; skills are never dodged. */
export function rollHit(attacker: Unit, victim: Unit, power: number, isSkill: boolean): Hit {
  const isDodged = !isSkill && random() < BASE_DODGE + victim.share('shanbi');
  if (isDodged || victim.isSafe) return { value: 0, flag: HitFlag.dodge };
  const { attack, strength } = attacker;
  const isCrit = random() < strength.crit / WHOLE + attacker.modifier('crit');
  const bonus =
    attacker.share(`ys${strength.element}_per`) +
    (isSkill ? attacker.share('skill_per') + attacker.modifier('skillDamage') : attacker.ability('plainDamage')) +
    (victim.strength.element === DARK ? attacker.ability('againstDark') : 0) +
    (victim instanceof Monster && victim.rank === 'boss' ? attacker.share('gwdam_per') : 0);
  const factors = [
    power,
    attack / (attack + victim.defence * (1 - attacker.ability('pierce'))),
    elementFactor(strength.element, victim.strength.element),
    1 + bonus,
    exposure(attacker, victim),
    !isSkill && happens(attacker.ability('doubleBlow')) ? 2 : 1,
    isCrit ? strength.crit_hurt / WHOLE : 1,
    1 + SPREAD * (2 * random() - 1),
  ];
  const value = Math.max(1, Math.round(factors.reduce((product, factor) => product * factor, attack)));
  return { value, flag: isCrit ? HitFlag.crit : HitFlag.plain };
}

/** Takes a hit off shield and life and reports it; `attacker` is null for mist, poison and traps. */
export function applyHit(run: Run, attacker: Unit | null, victim: Unit, { value, flag }: Hit, skillid = 0): void {
  if (!victim.isAlive) return;
  const absorbed = Math.min(victim.shield, value);
  victim.shield -= absorbed;
  victim.hp = Math.max(0, victim.hp - (value - absorbed));
  const { id, hp: curhp, maxhp } = victim;
  // The mark of an element's advantage or disadvantage, beside the numbers of the leader only.
  const byLeader = attacker === run.party.leader;
  const gank =
    byLeader && value > 0 ? Math.sign(elementFactor(attacker.strength.element, victim.strength.element) - 1) : 0;
  run.send(Cmd[1621], { id, targetid: attacker?.id ?? 0, value, curhp, maxhp, flag, skillid, gank, extra: 0 });
  if (byLeader && run.fight) run.fight.lastStruck = victim;
  if (absorbed > 0 || victim === run.party.leader) victim.sendBars();
  if (attacker) {
    const healed = attacker instanceof Beast ? run.party.leader : attacker;
    restore(healed, value * (attacker.modifier('leech') + attacker.share('suck_per')));
    if (value > 0) strikeBack(run, attacker, victim, value);
  }
  if (!victim.isAlive) run.fell(victim);
}

/** What a hit sets off in the one who takes it. */
function strikeBack(run: Run, attacker: Unit, victim: Unit, value: number): void {
  const returned = Math.round(value * victim.ability('thorns'));
  if (returned > 0) applyHit(run, null, attacker, { value: returned, flag: HitFlag.plain });
  if (victim.isAlive && happens(victim.ability('ward'))) victim.shieldWith(WARD / 100, 1000 * DURATIONS.shield);
}

/** Takes a share of the greatest life. */
export function drain(run: Run, victim: Unit, share: number): void {
  applyHit(run, null, victim, { value: Math.ceil(victim.maxhp * share), flag: HitFlag.plain });
}

/** Gives life back without a text; answers how much. */
export function restore(unit: Unit, amount: number): number {
  const healed = Math.min(unit.maxhp - unit.hp, Math.round(amount * (1 + unit.modifier('healingTaken'))));
  if (!unit.isAlive || healed <= 0) return 0;
  unit.hp += healed;
  unit.sendBars();
  return healed;
}

/** Heals the leader by a share of its greatest life, with a rising number. */
export function healLeader(run: Run, share: number): number {
  const { leader } = run.party;
  const value = restore(leader, leader.maxhp * share);
  if (value > 0) run.send(Cmd[11913], { value, reason: RecoveryReason.life });
  return value;
}
