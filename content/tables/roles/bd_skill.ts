/*
 * Expands six skill lines into twenty levels each. A line states its name, icon, field and percent
 * per level; ids, costs and activation follow from its position and the level.
 */
import { type SkillIcon, skillIcon } from '#content/art/signs';
import { GameIds } from '@/core/const/GameIds';
import { attribute } from '../kit/attributes';
import { table } from '../kit/table';

const LEVELS = 20;
/** The first three lines are the pacts, which the others build on. */
const PACTS = 3;

/**
 * Taken from attribute itself, so LINES accepts just the fields that attribute does.
 */
type Field = Parameters<typeof attribute>[0];

const LINES: readonly (readonly [name: string, icon: SkillIcon, raises: string, field: Field, perLevel: number])[] = [
  ['猛攻圣契', 'crossCut', '攻击', 'attack_per', 2],
  ['庇护圣契', 'barrier', '防御', 'def_per', 2],
  ['强壮圣契', 'groupHeal', '生命', 'hp_per', 3],
  ['鹰眼', 'snipe', '暴击率', 'violent_per', 1],
  ['致命', 'heavySlash', '暴击伤害', 'crit_hurt', 4],
  ['迅捷', 'haste', '攻击速度', 'attack_speed_per', 1],
];

/** The player's passive skills, a row for each level. */
export default table(
  'SkillManager.parseSkillNew',
  LINES.flatMap(([name, icon, raises, field, perLevel], i) =>
    Array.from({ length: LEVELS }, (_, n) => {
      const [type, level] = [i + 1, n + 1];
      return {
        id: 100 * type + level,
        type,
        level,
        name,
        png: skillIcon(icon),
        txt: `${raises}提高${perLevel * level}%`,
        bonus: attribute(field, 100 * perLevel * level),
        need: `${GameIds.JINENG_SUIPIAN};${level + i}|${GameIds.ITEM_COIN_FN};${2000 * level}`,
        activation: `1;${1 + 4 * n}`,
        activation2: type > PACTS ? level : 0,
      };
    }),
  ),
);
