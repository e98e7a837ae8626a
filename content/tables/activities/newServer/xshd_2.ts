import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

/**
 * What the server counts, in its order: runs that were won, monsters, summons, levels of companions. Prayers lead to the
 * pool that sells single ones: each day asks for two more.
 */
const TASKS = [
  ['通关{0}次地下城', 'dungeons', 0, 1],
  ['击败{0}只怪物', 'dungeons', 0, 20],
  ['祈祷{0}次', 'chouka', 5, 2],
  ['同伴升级{0}次', 'jueseentry', 0, 2],
] as const;

/** The knight trial: four tasks on each of seven days. */
export default table(
  'mXSHD.parse_xshd2',
  [1, 2, 3, 4, 5, 6, 7].flatMap((day) =>
    TASKS.map(([text, clickTarget, clickParam, need], i) => ({
      id: 10 * day + i + 1,
      type: day,
      need: `${i + 1};${need * day}`,
      txt: text.replace('{0}', String(need * day)),
      rwid: i + 1,
      gift: gift(`210001;${1000 * day}|100112;${day}`, '骑士试炼'),
      clickTarget,
      clickParam,
    })),
  ),
);
