/*
 * Generates the levels of a pass with one gift on each of two tracks. Grand levels take theirs
 * from `PRIZES`, the others from `levelReward`.
 */
import { gift } from '#content/tables/kit/gifts';
import { isGrandLevel, levelReward } from '#content/tables/kit/passes';
import { table } from '#content/tables/kit/table';

const LEVELS = 30;
/** Every ten levels, on each track. */
const PRIZES = [
  ['213002;5', '180000;2', '213002;10'],
  ['171003;3', '931000;1', '110028;1'],
] as const;
const GLITTER = 7229;

export default table(
  ['ChunJieBoxData.parse_ht_cjhd_zl01_02', 'BgActivityData.ht_cjhd_zl01_02'],
  Array.from({ length: LEVELS }, (_, i) => {
    const level = i + 1;
    const isGrand = isGrandLevel(level);
    // Level 20 reads index 20 / 10 - 1 = 1. The index is whole only for multiples of ten, and
    // raising `LEVELS` to 40 needs a fourth prize on each track.
    const reward = (track: 0 | 1) =>
      gift(isGrand ? PRIZES[track][level / 10 - 1]! : levelReward(level, track, 5), '战令奖励');
    return {
      ...{ id: level, level, gift1: reward(0), gift2: reward(1) },
      ...{ tx1: 0, tx2: isGrand ? GLITTER : 0, tx3: 0, dengjidajiang: Number(isGrand) },
    };
  }),
);
