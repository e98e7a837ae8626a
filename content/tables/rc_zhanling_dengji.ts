/*
 * Makes thirty levels for each of three passes; level 15 of pass 2 has id 215.
 */
import { gift } from './kit/gifts';
import { table } from './kit/table';

export default table(
  'mZhanling.parse_rc_zhanling_dengji',
  [1, 2, 3].flatMap((zl_id) =>
    Array.from({ length: 30 }, (_, i) => {
      // True on levels 10, 20 and 30, where both paid tracks give 171003 instead of 210002 and the
      // highlight fields are set.
      const big = i % 10 === 9;
      return {
        id: 100 * zl_id + i + 1,
        zl_id,
        level: i + 1,
        gift1: gift(`210001;${800 * (i + 1)}`, '战令奖励'),
        gift2: gift(big ? '171003;3' : `210002;${10 + i}`, '黄金奖励'),
        gift3: gift(big ? '171003;5|931000;1' : `210002;${20 + i}`, '豪华奖励'),
        dengjidajiang: big ? 1 : 0,
        dj_tx: big ? 7225 : 0,
        tx1: 0,
        tx2: 0,
      };
    }),
  ),
);
