import { GameIds } from '@/core/const/GameIds';
import { CHARACTERS, shardOf } from '../kit/cast';
import { PERSONAS } from '../kit/characters';
import { awakeningRow, oathRow, SKILL_LEVELS, signOf, skillOf, skillText } from '../kit/skills';
import { table } from '../kit/table';

/** By slot: energy and cooldown for each oath level, and what awakenings take off the cooldown. */
const PACE = [
  ['100;100;95;95;90;90', '30000;30000;29000;28000;27000;25000', '0;0;0;0;0'],
  ['30;30;28;28;25;25', '8000;8000;7500;7500;7000;6500', '500;500;500;500;500'],
  ['40;40;38;38;35;35', '15000;15000;14500;14000;13500;13000', '0;0;0;0;0'],
  ['40;40;38;38;35;35', '18000;18000;17500;17000;16500;16000', '0;0;0;0;0'],
] as const;

export default table(
  'mRole.parseRoleSkill',
  CHARACTERS.flatMap((one) =>
    PACE.flatMap(([energy, cd, jxcd], i) =>
      Array.from({ length: SKILL_LEVELS }, (_, step) => {
        const slot = i + 1;
        const level = step + 1;
        const books = `${GameIds.JINENG_SUIPIAN};${3 * step}|${GameIds.ITEM_COIN_FN};${800 * step}`;
        return {
          id: 100 * skillOf(one, slot) + level,
          tpye_role: slot,
          type: skillOf(one, slot),
          level,
          name: PERSONAS[one.id]!.skills[i]![0],
          png: signOf(one, slot),
          txt1: skillText(one, slot, level),
          // The first level comes with the character; the last ones also cost what it is bound to.
          need: step ? books + (step > 6 ? `|${shardOf(one)};${step}` : '') : '',
          energy,
          cd,
          jxcd,
          role_mingyun: slot === 1 ? `${oathRow(one, 3)}|${oathRow(one, 5)}` : 0,
          role_tp: slot < 3 ? awakeningRow(one, slot === 1 ? 5 : 1) : 0,
          texiao: slot,
        };
      }),
    ),
  ),
);
