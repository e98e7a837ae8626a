/*
 * Sets six online-time rewards, with minutes turned into milliseconds: 5 minutes becomes 300000.
 */
import { gift } from '../kit/gifts';
import { table } from '../kit/table';

export default table(
  'mGift.parseOnlineReward',
  [1, 5, 15, 30, 60, 120].map((minutes, i) => ({
    id: i + 1,
    time: 60_000 * minutes,
    gift: gift(`210001;${1000 * (i + 1)}|100111;${2 * (i + 1)}`, `在线${minutes}分钟`),
  })),
);
