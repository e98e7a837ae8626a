import { skillIcon } from '#content/art/signs';
import { GameIds } from '@/core/const/GameIds';
import { attribute, attributeSet } from '../kit/attributes';
import { CHARACTERS, shardOf } from '../kit/cast';
import { AWAKENINGS, awakeningRow } from '../kit/skills';
import { table } from '../kit/table';

const SKILLS = [
  ['初醒', 'haste', '主战技能的冷却缩短0.5秒。'],
  ['共鸣', 'warCry', '释放终极技能后，攻击提高10%，持续10秒。'],
  ['坚心', 'barrier', '生命低于30%时，受到的伤害降低20%。'],
  ['越界', 'focus', '暴击伤害提高15%。'],
  ['真名', 'passive', '终极技能所需的能量减少10点。'],
] as const;

/** Awakenings, due at every tenth level; the last one costs most. */
export default table(
  'mRole.parseRoleTp',
  CHARACTERS.flatMap((one) =>
    Array.from({ length: AWAKENINGS }, (_, i) => {
      const num = i + 1;
      return {
        id: awakeningRow(one, num),
        type: one.id,
        num,
        need: `${shardOf(one)};${5 * num}|${GameIds.ITEM_COIN_FN};${5000 * num}`,
        attribute: attributeSet(20 * num ** 2, 9 * num ** 2, 180 * num ** 2, attribute('crit_hurt', 300 * num)),
        skill_name: SKILLS[i]![0],
        skill_png: skillIcon(SKILLS[i]![1]),
        skill_txt: SKILLS[i]![2],
      };
    }),
  ),
);
