/*
 * Turns six pairs of text and goal into the rows of the forging steps, numbered in list order.
 */
import { goal } from '#content/tables/kit/autumn';
import { table } from '#content/tables/kit/table';

/**
 * `goal` gets the amount apart from the text, which names none, so players don't read it here.
 */
const STEPS = [
  ['收集炉火：讨伐首领', goal('boss', 5)],
  ['敲打剑胚：通关地下城', goal('win', 10)],
  ['淬炼剑刃：消耗地下城体力', goal('stamina', 200)],
  ['熔入旧刃：分解装备', goal('decomposed', 30)],
  ['请来帮手：召唤同伴', goal('draw', 20)],
  ['刻下神谕：击败怪物', goal('kill', 200)],
] as const;

/** The steps to the weapon of the festival. */
export default table(
  'GqbbData._xls_hd_shenbingduanzao',
  STEPS.map(([task, canshu], i) => ({ id: i + 1, task, canshu })),
);
