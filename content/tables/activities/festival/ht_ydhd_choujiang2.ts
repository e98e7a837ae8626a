import { table } from '#content/tables/kit/table';

/** The stages of the wishing well: wishes, odds of the grand prize in ten-thousandths, and the stage's own reward. */
const STAGES = [
  [10, 20, 171002, 2],
  [30, 50, 100103, 100],
  [60, 100, 171003, 2],
  [100, 200, 10300011, 2],
  [150, 350, 171004, 5],
  // The last one gives the grand prize.
  [200, 500, 0, 1],
] as const;

export default table(
  'BgActivityData.ht_ydhd_choujiang2',
  STAGES.map(([leichou, jindu, goods_id, goods_num], i) => ({
    id: i + 1,
    leichou,
    jindu: String(jindu),
    goods_id,
    goods_num,
  })),
);
