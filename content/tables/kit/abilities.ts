import type { Field } from './attributes';
import { DURATIONS } from './skillValues';

/**
 * What suits, single pieces of equipment, awakenings and pets' books do. Each text stands beside the numbers that the sample
 * server fights with.
 */

/** Abilities beside the attributes, by element for resistance: shares, or seconds where it says so. */
export interface Abilities extends Partial<Record<`resist${1 | 2 | 3 | 4 | 5 | 6 | 7 | 8}`, number>> {
  /** Chance of a plain attack to leave its victim unable to act for a second. */
  stun?: number;
  /** Chance of a plain attack to do double damage. */
  doubleBlow?: number;
  /** Further damage of plain attacks. */
  plainDamage?: number;
  /** Of the victim's defence, ignored. */
  pierce?: number;
  /** Further damage to enemies of the dark element. */
  againstDark?: number;
  /** Attack speed while the leader's life is below half. */
  haste?: number;
  /** Attack while the leader's life is below half. */
  rage?: number;
  /** Chance to gain a shield when hit. */
  ward?: number;
  /** Damage taken less, always and below 30 % of life. */
  guard?: number;
  steadfast?: number;
  /** Of the damage taken, returned. */
  thorns?: number;
  /** Of the greatest life, back for each defeated enemy. */
  feast?: number;
  /** Of the greatest life, back each second. */
  regeneration?: number;
  /** Taken off all cooldowns. */
  cooldown?: number;
  /** Further damage of the ultimate skill, and attack after it. */
  ultimate?: number;
  encore?: number;
  /** Seconds without harm after the ultimate skill. */
  sanctuary?: number;
  /** Seconds for which enemies are held off when a fight begins. */
  taunt?: number;
}

export interface Effect {
  /** In ten-thousandths. */
  attributes?: Partial<Record<Field, number>>;
  abilities?: Abilities;
}

type Described = Effect & { text: string };

/** Suits with what they do from two, four and six worn pieces on; their ids count from 1. */
export const SUITS: readonly (readonly [name: string, ...effects: Described[]])[] = [
  [
    '霜语',
    { text: '攻击提高5%', attributes: { attack_per: 500 } },
    { text: '暴击伤害提高15%', attributes: { crit_hurt: 1500 } },
    { text: '普通攻击有10%几率冻结目标1秒', abilities: { stun: 0.1 } },
  ],
  [
    '屠龙者',
    { text: '对首领伤害提高8%', attributes: { gwdam_per: 800 } },
    { text: '攻击提高12%', attributes: { attack_per: 1200 } },
    { text: '生命低于50%时攻击速度提高30%', abilities: { haste: 0.3 } },
  ],
  [
    '魔王的遗产',
    { text: '吸血提高3%', attributes: { suck_per: 300 } },
    { text: '技能伤害提高15%', attributes: { skill_per: 1500 } },
    { text: '击败敌人后恢复5%生命', abilities: { feast: 0.05 } },
  ],
  [
    '神谕',
    { text: '攻击、防御与生命提高5%', attributes: { attack_per: 500, def_per: 500, hp_per: 500 } },
    { text: '技能冷却缩短10%', abilities: { cooldown: 0.1 } },
    { text: '释放终极技能后3秒内不受伤害', abilities: { sanctuary: 3 } },
  ],
];
export const SUIT_PIECES = [2, 4, 6] as const;

/** Life that the shield of a piece absorbs, in percent. */
export const WARD = 5;

/** The exclusive effect of a piece of that grade. */
export const exclusiveEffect = (isWeapon: boolean, grade: number): Described =>
  isWeapon
    ? { text: `普通攻击有${grade}%几率造成双倍伤害。`, abilities: { doubleBlow: grade / 100 } }
    : { text: `受到攻击时有${grade}%几率获得相当于生命${WARD}%的护盾。`, abilities: { ward: grade / 100 } };

/** What each awakening of a character teaches; the first shortens the main skill's cooldown, as its row says. */
export const AWAKENED: readonly Described[] = [
  { text: '主战技能的冷却缩短0.5秒。' },
  { text: `释放终极技能后，攻击提高10%，持续${DURATIONS.encore}秒。`, abilities: { encore: 0.1 } },
  { text: '生命低于30%时，受到的伤害降低20%。', abilities: { steadfast: 0.2 } },
  { text: '暴击伤害提高15%。', attributes: { crit_hurt: 1500 } },
  { text: '终极技能的伤害提高10%。', abilities: { ultimate: 0.1 } },
];

const taught = (values: readonly number[], text: (value: number) => string, ability: keyof Abilities, unit = 0.01) =>
  values.map((value): Described => ({ text: text(value), abilities: { [ability]: value * unit } }));

/** What each book teaches a pet, on the three ranks. Nobody attacks pets: those who protect do so for the leader. */
export const LESSONS: readonly (readonly Described[])[] = [
  taught([10, 20, 35], (n) => `普通攻击的伤害提高${n}%。`, 'plainDamage'),
  taught([2, 4, 7], (n) => `主战角色受到的伤害降低${n}%。`, 'guard'),
  [8, 15, 25].map((n) => ({ text: `攻击速度提高${n}%。`, attributes: { attack_speed_per: 100 * n } })),
  taught([1, 2, 4], (n) => `主战角色每5秒恢复${n}%生命。`, 'regeneration', 0.01 / 5),
  taught([5, 10, 20], (n) => `攻击无视目标${n}%的防御。`, 'pierce'),
  taught([2, 3, 5], (n) => `进入战斗时牵制敌人${n}秒，使其无法攻击。`, 'taunt', 1),
  taught([5, 10, 18], (n) => `反弹主战角色受到的伤害的${n}%。`, 'thorns'),
  [3, 6, 10].map((n) => ({ text: `造成伤害时为主战角色恢复其中${n}%的生命。`, attributes: { suck_per: 100 * n } })),
  taught([5, 8, 15], (n) => `为主战角色承担${n}%的伤害。`, 'guard'),
  taught([15, 25, 40], (n) => `主战角色生命低于50%时，攻击提高${n}%。`, 'rage'),
  taught([10, 18, 30], (n) => `对暗属性敌人的伤害提高${n}%。`, 'againstDark'),
  taught([5, 10, 15], (n) => `普通攻击有${n}%几率使敌人1秒内无法行动。`, 'stun'),
];
