/*
 * Makes one row per handbook chapter, with its number of tasks and two equal gifts that grow with
 * the chapter: those of chapter 3 hold `210002;300|180000;2`.
 */
import { gift } from '../kit/gifts';
import { HANDBOOK } from '../kit/handbook';
import { table } from '../kit/table';

export default table(
  'maoxianshouce_Config.parseMaoxianshouceZJ',
  HANDBOOK.map((tasks, i) => ({
    id: i + 1,
    type: i + 1,
    num: tasks.length,
    gift1: gift(`210002;${100 * (i + 1)}|180000;2`, `冒险手册第${i + 1}章`),
    gift2: gift(`210002;${100 * (i + 1)}|180000;2`, `冒险手册第${i + 1}章`),
  })),
);
