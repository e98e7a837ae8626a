/*
 * Builds the awakening rows of each character, with price, attributes and a skill. Skill names and
 * icons come from the local list and the texts from AWAKENED, both read by the same index.
 */
import { skillIcon } from '#content/art/signs';
import { GameIds } from '@/core/const/GameIds';
import { AWAKENED } from '../kit/abilities';
import { attribute, attributeSet } from '../kit/attributes';
import { CHARACTERS, shardOf } from '../kit/cast';
import { AWAKENINGS, awakeningRow } from '../kit/skills';
import { table } from '../kit/table';

/**
 * Needs an entry for each awakening, in the order of AWAKENED; the `!` below hides a gap from the
 * compiler, and the lookup would throw.
 */
const SKILLS = [
  ['初醒', 'haste'],
  ['共鸣', 'warCry'],
  ['坚心', 'barrier'],
  ['越界', 'focus'],
  ['真名', 'passive'],
] as const;

/** Awakenings, due at every tenth level; the last one costs most. */
export default table(
  'mRole.parseRoleTp',
  CHARACTERS.flatMap((one) =>
    Array.from({ length: AWAKENINGS }, (_, i) => {
      const num = i + 1;
      // The price grows evenly but the first three attributes with the square: awakening 3 costs
      // 15 shards and 15000 coins and passes 180, 81 and 1620, with `crit_hurt` at 900.
      return {
        id: awakeningRow(one, num),
        type: one.id,
        num,
        need: `${shardOf(one)};${5 * num}|${GameIds.ITEM_COIN_FN};${5000 * num}`,
        attribute: attributeSet(20 * num ** 2, 9 * num ** 2, 180 * num ** 2, attribute('crit_hurt', 300 * num)),
        skill_name: SKILLS[i]![0],
        skill_png: skillIcon(SKILLS[i]![1]),
        skill_txt: AWAKENED[i]!.text,
      };
    }),
  ),
);
