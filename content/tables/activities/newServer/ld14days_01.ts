import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

const ITEMS = ['210001;10000', '100112;5', '210002;50', '196101;30', '100103;30', '171002;1', '180000;2'];

/** Two sign-ins of fourteen days; the last day has a grand prize. */
export default table(
  'mTemporaryActivity.parseLd01',
  [1, 2].flatMap((qd_id) =>
    Array.from({ length: 14 }, (_, i) => ({
      id: 100 * qd_id + i + 1,
      qd_id,
      day: i + 1,
      rewards: gift(i === 13 ? `${qd_id === 1 ? 110028 : 320601};1` : ITEMS[i % 7]!, `签到第${i + 1}天`),
      text: `第${i + 1}天`,
      png: i === 13 ? `dajiang${qd_id}` : '',
    })),
  ),
);
