import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

const DAYS = [
  ...['210001;20000', '100112;8', '210002;60', '196101;40', '171002;1', '100103;40', '180000;2'],
  ...['210001;50000', '100113;4', '210002;100', '196102;10', '171003;2', '200504;1', '110009;1'],
];

/** The sign-in of fourteen days: its last day brings a companion. */
export default table(
  'BgActivityData.ht_ld14days',
  DAYS.map((items, i) => ({
    id: i + 1,
    day: i + 1,
    type: 1,
    rewards: gift(items, `签到第${i + 1}天`),
    text: `第${i + 1}天`,
  })),
);
