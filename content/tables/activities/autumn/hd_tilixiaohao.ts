/*
 * Builds a ladder of stamina totals, each with a goal and a gift.
 */
import { goal } from '#content/tables/kit/autumn';
import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

/**
 * One number feeds both the text and the goal: 30 gives `累计消耗30点体力` and `goal('stamina', 30)`, so
 * the two can't drift apart. Ids follow the position.
 */
const STEPS = [
  [30, '210023;2|210001;20000'],
  [80, '196101;30|100112;10'],
  [150, '210023;4|200505;1'],
  [250, '180000;1|100103;60'],
  [400, '210023;6|210002;100'],
  [600, '171002;2|200505;2'],
  [900, '171003;2|210023;10'],
] as const;

/** Rewards for stamina that is spent during the festival. */
export default table(
  'GqbbData._xls_hd_tilixiaohao',
  STEPS.map(([target, items], i) => ({
    id: i + 1,
    task: `累计消耗${target}点体力`,
    canshu: goal('stamina', target),
    gift: gift(items, '逐桂奖励'),
  })),
);
