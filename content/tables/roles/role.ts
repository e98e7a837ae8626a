/*
 * Builds the main character table, one row for each entry of CHARACTERS. Cards, shards, portraits
 * and skills are referenced through the kit's id functions, story and voice come from the persona,
 * and the starting attributes scale with the stars.
 */
import { attribute, attributeSet } from '../kit/attributes';
import { bodyOf, CHARACTERS, cardOf, ELEMENTS, portraitOf, shardOf, weaponOf } from '../kit/cast';
import { PERSONAS } from '../kit/characters';
import { skillOf } from '../kit/skills';
import { table } from '../kit/table';

/** What characters do on dispatch missions; a value is a share of success in ten-thousandths, of 304 it is hours. */
const DISPATCH: readonly (readonly [code: number, value: number, text: string])[] = [
  [101, 800, '与雷属性同伴同行时，成功率提高8%'],
  [102, 800, '与草属性同伴同行时，成功率提高8%'],
  [103, 800, '与火属性同伴同行时，成功率提高8%'],
  [105, 500, '每有一位水属性同伴同行，成功率提高5%'],
  [201, 1000, '同行的都是旅人时，成功率提高10%'],
  [202, 400, '每有一位精灵参加，成功率提高4%'],
  [303, 0, '更容易带回额外奖励'],
  [304, 2, '传说任务的时间缩短2小时'],
  [306, 0, '可以代替任何种族'],
  [307, 600, '没有水属性的人参加时，成功率提高6%'],
];

export default table(
  'mRole.parseRole',
  CHARACTERS.map((one, i) => {
    // Every character needs an entry in PERSONAS, as race, camp, text and voice are read from it
    // without a fallback.
    const persona = PERSONAS[one.id]!;
    // Talents are dealt by position and wrap after ten, so the first and eleventh characters share
    // code 101. Inserting a character shifts the talents of those after it.
    const [code, value, text] = DISPATCH[i % DISPATCH.length]!;
    // Three stars give 24, 12 and 180 as base attributes and 900 for the character's element. The
    // skill field joins slots 1 to 4 as 'slot;skill' pairs.
    return {
      id: one.id,
      roleid: cardOf(one),
      name: one.name,
      star: one.star,
      att: one.element,
      gender: one.sex,
      zhongzu: persona.race,
      zhenying: persona.camp,
      goods: shardOf(one),
      pos: `${ELEMENTS[one.element]}属性，${one.title}`,
      txt: persona.about[0][0],
      cv: persona.cv[0],
      lgid: portraitOf(one),
      lgnum: 1,
      zjmlg: 1,
      lgid2: bodyOf(one),
      lgid3: weaponOf(one),
      tianfu: attributeSet(
        8 * one.star,
        4 * one.star,
        60 * one.star,
        attribute(`ys${one.element}_per`, 300 * one.star),
      ),
      skill: [1, 2, 3, 4].map((slot) => `${slot};${skillOf(one, slot)}`).join('|'),
      fate: one.id,
      imp: one.id,
      music: one.id,
      pqskill: `${code};${value}`,
      pqmiaoshu: text,
    };
  }),
);
