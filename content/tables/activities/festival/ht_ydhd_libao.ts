import { DAILY, ONCE, packs } from '#content/tables/kit/festivalBoxes';
import { table } from '#content/tables/kit/table';

/** Packs of the new year. Overseas, those for money are named after their price. */
export default table(
  'BgActivityData.ht_ydhd_libao',
  packs(
    [
      [1, '初雪的问候', [DAILY, 1], 0, '213002;1|210046;10|210048;1'],
      [2, '雪橇小包', [DAILY, 3], 60, '213002;3|210046;20|210048;2'],
      [3, '壁炉旁的袜子', [ONCE, 5], 280, '213002;10|210047;30|210048;10'],
    ],
    [
      [30014, '守岁礼包', [ONCE, 3], 6, '213002;8|210002;60|210048;10'],
      [30015, '钟声礼包', [ONCE, 3], 30, '213002;30|210002;300|210048;25'],
      [30016, '新年盛礼', [ONCE, 2], 98, '213002;90|210002;980|171003;5'],
    ],
  ),
);
