import { product } from '#content/tables/kit/products';
import { table } from '#content/tables/kit/table';

/** The passes of the event that returns. */
export default table(
  'HuoDongZaiLinData.parse_ht_ztfc_01',
  [30, 68, 128].map((yuan, i) => ({
    id: 10001 + i,
    rwid: i + 1,
    payid: product(2401 + i, '猩红返场通行证', yuan),
  })),
);
