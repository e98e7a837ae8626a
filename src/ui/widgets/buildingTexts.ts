import { type Cell, toParts } from '@/config/archive/cells';
import type { L_Item } from '@/config/tables/L_Item';
import { use } from '@/core/registry';
import { ColorConst } from '@/core/text/ColorConst';
import { gettext, translated } from '@/core/text/GetTextUtil';

const ATTRIBUTE_TRAIT = 101;
const ANY_ELEMENT = 9;
/** From this level of the home on, attribute traits count some steps more. */
const RAISE = { level: 15, steps: 2 };
/** By fifths of the highest value. */
const VALUE_COLORS = ['#13c62a', '#79b1fe', '#ac5bff', '#ffa45b', '#ff5b5b'] as const;
const elementNames = translated(['', '火', '水', '雷', '风', '岩', '草', '光', '暗']);

/** What was rolled for a piece of furniture, as its record in the bag has it. */
interface Rolls {
  jzatt1?: Cell;
  skill_jiaju?: Cell;
  skill_jiaju_yincang?: Cell;
}

export interface TraitLine {
  text: string;
  element: number;
  /** Shown on a tap; empty for a line that takes none. */
  explanation: string;
}

export interface SkillLine {
  name: string;
  text: string;
  explanation: string;
  chance?: string;
}

export const highest = (step: Cell | undefined): number =>
  Number(step) * use('HouseConfig').I.get_jiayuanxt_jiayuanxt_ct_01_Max();

function colored(text: string, value: number, max: number): string {
  const fifths = VALUE_COLORS.length;
  const color = value >= 0 && VALUE_COLORS.find((_, i) => value * fifths <= max * (i + 1));
  if (color) return ColorConst.addUBBColor(text, color);
  console.error('家园详情弹窗，ubb文本转换数据问题');
  return '';
}

/**
 * Fills the placeholders x1a to x3c that have a value: a as it is, b in percent, c in thousands. A value without a maximum
 * isn't coloured; the windows of the home leave the percent sign `plain`, too.
 */
export function fillValues(
  text: string,
  values: readonly (readonly [value: number, max?: number])[],
  sign: 'plain' | 'colored' = 'colored',
): string {
  return text.replace(/x([123])([abc])/g, (placeholder, position: string, format: 'a' | 'b' | 'c') => {
    const found = values[Number(position) - 1];
    if (!found) return placeholder;
    const [value, max] = found;
    const number = { a: `${value}`, b: `${Math.round(value) / 100}`, c: `${value / 1000}` }[format];
    const percent = format === 'b' ? '%' : '';
    if (max === undefined) return number + percent;
    return sign === 'plain' ? colored(number, value, max) + percent : colored(number + percent, value, max);
  });
}

/** From a certain level of the home on, attributes of furniture count some steps more, up to the highest value. */
export const raise = (value: number, step: number, homeLevel: number): number =>
  homeLevel >= RAISE.level ? Math.min(highest(step), value + RAISE.steps * step) : value;

const withElement = (element: number, text: string): string => ColorConst.kuohao2(elementNames()[element] ?? '') + text;

/** What all furniture of a street adds to one attribute. Undefined for an unknown trait. */
export function traitTotal(element: number, id: Cell, sum: number): string | undefined {
  const trait = traitRow(id);
  return trait && withElement(element, fillValues(trait.jzatt1, [[sum]]));
}

/** The rolls of a record: element, trait and value. */
export const rollsOf = (record: Rolls | undefined): (readonly [element: number, trait: number, value: number])[] =>
  toParts(record?.jzatt1, '|').map((roll) => {
    const [element = 0, trait = 0, value = 0] = toParts(roll).map(Number);
    return [element, trait, value] as const;
  });

export const isAttribute = (trait: { type: number }): boolean => Number(trait.type) === ATTRIBUTE_TRAIT;

function traitRow(id: Cell) {
  const trait = use('HouseConfig').I.get_jiayuanxt_jianzhu_01_ById(id);
  if (!trait) console.warn('检查jiayuanxt_jianzhu_01表', 'id为', id, '的数据');
  return trait;
}

/** The traits of furniture: those rolled for a record, or else those that its row can have. */
export function furnitureTraits(row: L_Item, record: Rolls | undefined, homeLevel: number, sign?: 'plain') {
  const rolls = record?.jzatt1
    ? toParts(record.jzatt1, '|').map((roll) => toParts(roll).map(Number))
    : toParts(row.jzatt1).map((id) => [ANY_ELEMENT, Number(id)]);
  const traits: TraitLine[] = [];
  let skill: SkillLine | undefined;
  for (const [element = ANY_ELEMENT, id = 0, value] of rolls) {
    const trait = traitRow(id);
    if (!trait) continue;
    const { jzatt1, shuoming: explanation, qujian: step } = trait;
    const max = highest(step);
    if (!isAttribute(trait)) {
      const [name = '', effect = ''] = toParts(jzatt1);
      skill ??= {
        name,
        explanation,
        text: value === undefined ? explanation : fillValues(effect, [[value, max]], sign),
      };
    } else if (value === undefined) traits.push({ element, text: explanation, explanation: '' });
    else {
      const text = withElement(element, fillValues(jzatt1, [[raise(value, step, homeLevel), max]], sign));
      traits.push({ element, text, explanation });
    }
  }
  return { traits, skill };
}

/** The special and the base strengthening of a statue; with a record, as they were rolled. */
export function statueSkills(row: L_Item, record: Rolls | undefined, sign?: 'plain'): SkillLine[] {
  const steps = toParts(toParts(row.skill_jiaju, '|')[2]);
  const values = toParts(record?.skill_jiaju).map((value, i) => [Number(value), highest(steps[i])] as const);
  const base = {
    name: gettext('基础强化'),
    text: values.length ? fillValues(row.desc2, values, sign) : row.dxsm,
    explanation: record ? row.get_dxsm_x1() : '',
  };
  if (!row.desc3) return [base];
  let chance = gettext('生成概率{0}', [`${Number(toParts(row.skill_jiaju_yincang, '|')[1] ?? 0) / 100}%`]);
  if (record) {
    const [state, color] =
      Number(record.skill_jiaju_yincang) === 1 ? [gettext('已生成'), '#00FF00'] : [gettext('未生成'), '#FF0000'];
    chance += ColorConst.kuohao(ColorConst.addUBBColor(state, color));
  }
  const explanation = record ? gettext('技能的特殊强化为[color=#ff5b5b]固定值[/color]') : '';
  return [{ name: gettext('特殊强化'), text: row.desc3, chance, explanation }, base];
}
