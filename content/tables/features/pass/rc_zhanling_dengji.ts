/*
 * Lays out every level of every period with a free, a golden and a luxury gift. Grand levels have
 * fixed gifts and a glow; the rest take theirs from levelReward, by track 0, 1 or 2.
 */
import { gift } from '#content/tables/kit/gifts';
import { EXP_PER_LEVEL, isGrandLevel, levelReward, PASS_LEVELS, PERIODS } from '#content/tables/kit/passes';
import { table } from '#content/tables/kit/table';

export default table(
  'mZhanling.parse_rc_zhanling_dengji',
  PERIODS.flatMap((zl_id) =>
    Array.from({ length: PASS_LEVELS }, (_, i) => {
      const level = i + 1;
      const big = isGrandLevel(level);
      // Ids run on across periods, PASS_LEVELS apart. The special golden gift of the last level is
      // reached only if that level is also a grand one.
      return {
        id: PASS_LEVELS * (zl_id - 1) + level,
        zl_id,
        level,
        jingyan: EXP_PER_LEVEL,
        gift1: gift(big ? '180000;2' : levelReward(level, 0), '战令奖励'),
        gift2: gift(big ? (level === PASS_LEVELS ? '110035;1' : '171003;3') : levelReward(level, 1), '黄金奖励'),
        gift3: gift(big ? '931000;1' : levelReward(level, 2), '豪华奖励'),
        dengjidajiang: big ? 1 : 0,
        dj_tx: big ? 7225 : 0,
        tx1: 0,
        tx2: 0,
      };
    }),
  ),
);
