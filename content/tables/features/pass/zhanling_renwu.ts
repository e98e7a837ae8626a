/*
 * Turns pass tasks into rows. Week 0 becomes type 1 with 20 pass experience; tasks of later weeks
 * give 100 and five times the 210001.
 */
import { gift } from '#content/tables/kit/gifts';
import { PASS_EXP, PASS_TASKS } from '#content/tables/kit/passes';
import { table } from '#content/tables/kit/table';

export default table(
  'zhanling_renwu',
  PASS_TASKS.map(({ id, week, text, num, clickTarget }) => ({
    id,
    id_1: id,
    type_1: week + 1,
    need_1: 0,
    need_2: 1,
    gift: gift(week ? `${PASS_EXP};100|210001;10000` : `${PASS_EXP};20|210001;2000`, '战令任务'),
    text,
    num,
    clickTarget,
    clickParam: 0,
  })),
);
