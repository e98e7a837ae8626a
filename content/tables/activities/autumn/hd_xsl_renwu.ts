/*
 * Lists nine tasks, each with its text, its goal from `goal` and its reward, and numbers them by
 * position.
 */
import { goal } from '#content/tables/kit/autumn';
import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

/**
 * The amount stands in the text and again in the goal, so both need the same edit. Two tasks count
 * kills, 20 as id 1 and 120 as id 9.
 */
const TASKS = [
  ['击败20只怪物', goal('kill', 20), '210001;20000'],
  ['消耗30点地下城体力', goal('stamina', 30), '210023;3'],
  ['通关地下城2次', goal('win', 2), '196101;30'],
  ['升级同伴5次', goal('roleLevel', 5), '100112;10'],
  ['讨伐首领3次', goal('boss', 3), '180000;1'],
  ['捕捉3只怪物', goal('capture', 3), '100103;60'],
  ['祈祷10次', goal('draw', 10), '210002;100'],
  ['分解20件装备', goal('decomposed', 20), '210023;5'],
  ['击败120只怪物', goal('kill', 120), '171002;2'],
] as const;

/** The tasks behind the pieces of the jigsaw. */
export default table(
  'GqbbData._xls_hd_xsl_renwu',
  TASKS.map(([task, canshu, items], i) => ({ id: i + 1, task, canshu, gift: gift(items, '拼图奖励') })),
);
