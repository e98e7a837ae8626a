import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

/** Thirty levels of each generic pass; every tenth has a big prize. */
export default table(
  'mTemporaryActivity.parse_hd_tyzl_jyzl01',
  [103, 105].flatMap((hdid) =>
    Array.from({ length: 30 }, (_, i) => ({
      id: 100 * hdid + i + 1,
      hdid,
      level: i + 1,
      gift1: gift(`210001;${1000 * (i + 1)}`, '战令奖励'),
      gift2: gift(i % 10 === 9 ? '180000;5|210002;200' : `210002;${10 + i}`, '战令珍藏奖励'),
      dengjidajiang: i % 10 === 9 ? 1 : 0,
    })),
  ),
);
