import { table } from '../kit/table';

/** Points for the wheel by what was recharged. */
export default table(
  'mPay.parseZhuanPanJifen',
  [6, 30, 68, 128, 198, 328, 648].map((need_money, i) => ({ id: i + 1, need_money, jifen: 10 * (i + 1) })),
);
