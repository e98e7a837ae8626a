import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

const TASKS = [
  ['通关地下城{0}次', 'dungeons', 3],
  ['强化装备{0}次', 'zhuangbei', 5],
  ['召唤{0}次', 'chouka', 5],
  ['升级伙伴{0}次', 'juese', 5],
] as const;

/** The knight trial: four tasks on each of seven days. */
export default table(
  'mXSHD.parse_xshd2',
  [1, 2, 3, 4, 5, 6, 7].flatMap((day) =>
    TASKS.map(([text, clickTarget, need], i) => ({
      id: 10 * day + i + 1,
      type: day,
      need: `${i + 1};${need * day}`,
      txt: text.replace('{0}', String(need * day)),
      rwid: i + 1,
      gift: gift(`210001;${1000 * day}|100112;${day}`, '骑士试炼'),
      clickTarget,
      clickParam: 0,
    })),
  ),
);
