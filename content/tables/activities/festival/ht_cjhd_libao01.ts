import { DAILY, ONCE, packs, UNLIMITED } from '#content/tables/kit/festivalBoxes';
import { table } from '#content/tables/kit/table';

/** Packs of the spring festival. */
export default table(
  'ChunJieBoxData.parse_ht_cjhd_libao01',
  packs(
    [
      [1, '春日的问候', [DAILY, 1], 0, '213002;1|214002;10'],
      [2, '剪纸福袋', [DAILY, 3], 60, '213002;3|214002;20'],
      [3, '舞龙福袋', [ONCE, 5], 280, '213002;10|214001;30|180000;1'],
      [4, '爆竹一串', [UNLIMITED, 1], 30, '214002;10'],
    ],
    [
      [2311, '团圆福袋', [ONCE, 3], 30, '213002;30|210002;300|214001;40'],
      [2312, '满堂福袋', [ONCE, 2], 98, '213002;90|210002;980|171003;5'],
    ],
  ),
);
