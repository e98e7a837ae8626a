import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

const TASKS = [
  ['累计登录3天', 3],
  ['通关地下城20次', 20],
  ['消耗500点体力', 500],
  ['召唤30次', 30],
] as const;

export default table(
  'mTemporaryActivity.parse_hd_tyzl_jyzl02',
  [103, 105].flatMap((hdid) =>
    TASKS.map(([text, need], i) => ({
      id: 10 * hdid + i + 1,
      hdid,
      open: i < 3 ? 1 : 0,
      rwid: i + 1,
      text,
      need,
      gift: gift(`${hdid === 103 ? 214005 : 214006};${100 * (i + 1)}`, '战令任务'),
      percent: 100,
    })),
  ),
);
