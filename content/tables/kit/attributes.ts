import type { AttributeSetRow } from '@/config/tables/forgeRows';
import { ELEMENTS } from './cast';
import { idFor } from './ids';

/**
 * Extra attributes that equipment may carry, with what each grade adds in percent. Their ids follow the order, but 10 stands
 * for shorter cooldowns of all skills, which none of them gives.
 */
const EXTRA_ATTRIBUTES = [
  { name: '攻击', field: 'attack_per', group: 2, step: 1 },
  { name: '防御', field: 'def_per', group: 2, step: 1 },
  { name: '生命', field: 'hp_per', group: 2, step: 2 },
  { name: '暴击率', field: 'violent_per', group: 2, step: 1 },
  { name: '暴击伤害', field: 'crit_hurt', group: 2, step: 3 },
  { name: '攻击速度', field: 'attack_speed_per', group: 2, step: 2 },
  { name: '技能伤害', field: 'skill_per', group: 2, step: 2 },
  { name: '对首领伤害', field: 'gwdam_per', group: 5, step: 3 },
  { name: '爆率', field: 'bl_per', group: 7, step: 3 },
  { name: '闪避', field: 'shanbi', group: 5, step: 2, id: 19 },
  { name: '移动速度', field: 'speed_per', group: 5, step: 3 },
  { name: '召唤物伤害', field: 'pethurt_per', group: 4, step: 4 },
].map((one, i) => ({ id: i + 1, ...one }));

export const AFFIX_GRADES = 5;
/** The kinds of affixes; those of the next grade follow with ids that are so much higher. */
export const AFFIX_KINDS = EXTRA_ATTRIBUTES.length;

/** The affixes of equipment: every extra attribute in every grade. A card has twice the value. */
export const AFFIXES = Array.from({ length: AFFIX_GRADES }, (_, i) => i + 1).flatMap((grade) =>
  EXTRA_ATTRIBUTES.map(({ id: attribute, name, field, step }, kind) => ({
    ...{ id: AFFIX_KINDS * (grade - 1) + kind + 1, attribute, name, field, grade },
    values: [step * grade, 2 * step * grade] as const,
  })),
);

/** How every attribute is written, by id; X stands for the value, and "%" for hundredths of a percent. */
export const ATTRIBUTES = [
  ...EXTRA_ATTRIBUTES.map(({ id, name, field, group }) => ({ id, name: `${name}增加X%`, field, group })),
  { id: 13, name: '攻击 X', field: 'maxdc', group: 1 },
  { id: 14, name: '防御 X', field: 'maxdef', group: 1 },
  { id: 15, name: '生命 X', field: 'maxhp', group: 1 },
  { id: 16, name: '生命恢复增加X', field: 'huihun', group: 6 },
  { id: 17, name: '吸血增加X%', field: 'suck_per', group: 6 },
  { id: 18, name: '捕捉几率增加X%', field: 'catch_per', group: 7 },
  ...ELEMENTS.slice(1).map((element, i) => ({
    id: 21 + i,
    name: `${element}属性伤害增加X%`,
    field: `ys${i + 1}_per`,
    group: 3,
  })),
  { id: 137, name: '复活时间缩短X秒', field: 'fuhuo_time', group: 0 },
  { id: 149, name: '冲刺冷却缩短X秒', field: 'chongci_time', group: 0 },
] as const;

export type Field = (typeof ATTRIBUTES)[number]['field'] | (typeof EXTRA_ATTRIBUTES)[number]['field'];

/** An attribute with its value, as sets write it: hundredths for one in percent. */
export const attribute = (field: Field, value: number): string =>
  `${ATTRIBUTES.find((one) => one.field === field)!.id};${value}`;

/** All sets of attributes that tables have asked for; the table `shuxing` consists of them. */
export const ATTRIBUTE_SETS: Partial<AttributeSetRow>[] = [];
const texts = new Map<number, string>();

/** The id of a set that gives attack, defence and life, and further attributes, for whatever column wants one. */
export function attributeSet(maxdc: number, maxdef: number, maxhp: number, ...further: readonly string[]): number {
  const row = { maxdc: Math.round(maxdc), maxdef: Math.round(maxdef), maxhp: Math.round(maxhp) };
  const shuxing_type = further.join('|');
  const text = `${Object.values(row).join(' ')} ${shuxing_type}`;
  const id = idFor(text);
  if (!texts.has(id)) ATTRIBUTE_SETS.push({ id, ...row, shuxing_type });
  else if (texts.get(id) !== text) throw new Error(`Two sets of attributes have the id ${id}`);
  texts.set(id, text);
  return id;
}
