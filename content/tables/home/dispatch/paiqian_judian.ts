/*
 * Lists six places for dispatch, numbered by their order.
 */
import { table } from '#content/tables/kit/table';

const PLACES = [
  ['面包房', '帮忙揉面、送货，偶尔试吃。'],
  ['城门哨所', '盯着远处的烟。'],
  ['观星塔', '记录星星有没有移动。'],
  ['旧码头', '等一艘迟到十年的船。'],
  ['图书馆', '把会飞的书抓回来。'],
  ['世界树苗圃', '给树讲故事，它会长得快些。'],
] as const;

/**
 * bangding repeats after four places, so the fifth has 291001 again.
 */
export default table(
  'mPaiQian.parseJudian',
  PLACES.map(([name, wenan], i) => ({ id: i + 1, name, bangding: 291001 + (i % 4), icon: i + 1, wenan })),
);
