import { type SkillIcon, skillIcon } from '#content/art/signs';
import { type Character, ELEMENTS } from './cast';
import { DURATIONS, ROLE_VALUES, valueAt } from './skillValues';

/** Highest level of a character's skills, of its awakenings and of its oath. */
export const SKILL_LEVELS = 10;
export const AWAKENINGS = 5;
export const OATHS = 5;

/** The skill type that a character has in a slot. */
export const skillOf = ({ id }: { id: number }, slot: number): number => 10 * id + slot;

/** The signs of each character's four skills. */
const SIGNS: Readonly<Record<number, readonly SkillIcon[]>> = {
  1: ['judgement', 'holyLight', 'haste', 'fireball'],
  2: ['starfall', 'holyLight', 'barrier', 'summonSpirit'],
  3: ['quake', 'hammerFall', 'punch', 'taunt'],
  5: ['tornado', 'daggerFan', 'snipe', 'haste'],
  7: ['thunderStrike', 'chainLightning', 'lightning', 'shadowStep'],
  9: ['blackHole', 'claw', 'fireRing', 'moonfall'],
  10: ['bloom', 'thorns', 'stoneSkin', 'luck'],
  12: ['revive', 'holyLight', 'groupHeal', 'barrier'],
  13: ['tidalWave', 'waterOrb', 'barrier', 'timeStop'],
  15: ['darkOrb', 'thrust', 'soulDrain', 'curse'],
  18: ['bloom', 'arrowRain', 'groupHeal', 'luck'],
  20: ['tornado', 'windBlade', 'barrier', 'summonSpirit'],
  23: ['thunderStrike', 'daggerFan', 'claw', 'rage'],
  25: ['rockFall', 'charge', 'taunt', 'summonGolem'],
  28: ['meteor', 'whirl', 'fireRing', 'bloom'],
  30: ['tidalWave', 'iceSpear', 'heal', 'focus'],
  32: ['dragonBreath', 'flameWave', 'warCry', 'shield'],
  35: ['moonfall', 'darkOrb', 'curse', 'focus'],
  38: ['starfall', 'swordRain', 'blackHole', 'holyLight'],
  40: ['thorns', 'thrust', 'shield', 'waterOrb'],
};

/** Ids of the rows that a skill names: its character's oaths and awakenings. */
export const oathRow = ({ id }: { id: number }, level: number): number => 10 * id + level;
export const awakeningRow = ({ id }: { id: number }, n: number): number => 10 * id + n;

const FOLLOWER = {
  heal: (level) => `恢复主战角色${valueAt(ROLE_VALUES.heal, level)}%的生命。`,
  rage: (level) => `主战角色的攻击提高${valueAt(ROLE_VALUES.rage, level)}%，持续${DURATIONS.boost}秒。`,
  shield: (level) =>
    `为主战角色附加相当于${valueAt(ROLE_VALUES.shield, level)}%生命的护盾，持续${DURATIONS.shield}秒。`,
  freeze: (level) =>
    `对最近的敌人造成${valueAt(ROLE_VALUES.freeze, level)}%攻击的伤害，并使其减速${DURATIONS.slow}秒。`,
  stoneSkin: (level) => `主战角色的防御提高${valueAt(ROLE_VALUES.stoneSkin, level)}%，持续${DURATIONS.boost}秒。`,
  curse: (level) => `使附近的敌人受到的伤害提高${valueAt(ROLE_VALUES.curse, level)}%，持续${DURATIONS.curse}秒。`,
} as const satisfies Partial<Record<SkillIcon, (level: number) => string>>;
export type FollowerSign = keyof typeof FOLLOWER;

/** What each character's two follower skills do, as their names and signs say. */
const FOLLOWER_SIGNS: Readonly<Record<number, readonly [FollowerSign, FollowerSign]>> = {
  1: ['rage', 'freeze'],
  2: ['shield', 'stoneSkin'],
  3: ['freeze', 'curse'],
  5: ['curse', 'rage'],
  7: ['freeze', 'stoneSkin'],
  9: ['freeze', 'curse'],
  10: ['stoneSkin', 'heal'],
  12: ['heal', 'shield'],
  13: ['shield', 'freeze'],
  15: ['freeze', 'curse'],
  18: ['heal', 'shield'],
  20: ['shield', 'stoneSkin'],
  23: ['curse', 'rage'],
  25: ['shield', 'stoneSkin'],
  28: ['curse', 'heal'],
  30: ['heal', 'shield'],
  32: ['rage', 'stoneSkin'],
  35: ['curse', 'rage'],
  38: ['freeze', 'stoneSkin'],
  40: ['stoneSkin', 'heal'],
};

/** What a follower skill does, named after the usual sign of such a skill. */
export const followerSign = ({ id }: { id: number }, slot: number): FollowerSign => FOLLOWER_SIGNS[id]![slot - 3]!;

export const signOf = (one: Character, slot: number): number => skillIcon(SIGNS[one.id]![slot - 1]!);

/** What a skill does at a level. */
export function skillText(one: Character, slot: number, level: number): string {
  const element = ELEMENTS[one.element];
  if (slot === 1) return `召唤${element}之力，对周围所有敌人造成${valueAt(ROLE_VALUES.ultimate, level)}%攻击的伤害。`;
  if (slot === 2) return `向前方出手，造成${valueAt(ROLE_VALUES.main, level)}%攻击的${element}属性伤害。`;
  return FOLLOWER[followerSign(one, slot)](level);
}
