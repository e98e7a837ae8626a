/*
 * Makes one row for each level of each pass, with a gift for every track the pass has. The id
 * joins pass and level, so pass 101 runs from 10101 to 10140; with 100 levels or more it would run
 * into the ids of the next pass.
 */
import { gift } from '#content/tables/kit/gifts';
import { isGrandLevel, levelReward } from '#content/tables/kit/passes';
import { table } from '#content/tables/kit/table';

/** By pass: its levels, and the big prizes of each track, which come every ten levels. */
const PASSES: Readonly<Record<number, readonly [levels: number, ...prizes: (readonly string[])[]]>> = {
  101: [
    40,
    ['210004;300', '210015;60', '210004;500', '291103;1'],
    ['291104;1', '210004;800', '210015;120', '291004;1'],
    ['171003;3', '291105;1', '171003;5', '291003;1'],
  ],
  102: [30, ['180000;2', '171001;100', '180000;3'], ['171003;3', '200504;1', '110028;1']],
  103: [30, ['100114;3', '180000;2', '171003;1'], ['200504;1', '171003;3', '320302;1']],
  104: [30, ['171002;2', '180000;2', '171002;3'], ['171003;3', '931000;1', '110035;1']],
};
const GLITTER = 7229;

export default table(
  'mTemporaryActivity.parse_hd_tyzl_jyzl01',
  Object.entries(PASSES).flatMap(([pass, [levels, ...tracks]]) =>
    Array.from({ length: levels }, (_, i) => {
      const level = i + 1;
      const isGrand = isGrandLevel(level);
      // A pass with two tracks has nothing at index 2, so its third gift is 0.
      const reward = (track: number) => {
        const prizes = tracks[track];
        // Level 20 takes prizes[1], so a track needs one prize for every ten levels of its pass.
        return prizes
          ? gift(isGrand ? prizes[level / 10 - 1]! : levelReward(level, track, Number(pass)), '战令奖励')
          : 0;
      };
      // The first track stays dark even on grand levels, and the third is lit where the pass has
      // one.
      const light = isGrand ? GLITTER : 0;
      return {
        id: 100 * Number(pass) + level,
        hdid: Number(pass),
        level,
        gift1: reward(0),
        gift2: reward(1),
        gift3: reward(2),
        tx1: 0,
        tx2: light,
        tx3: tracks.length > 2 ? light : 0,
        dengjidajiang: isGrand ? 1 : 0,
      };
    }),
  ),
);
