/*
 * Derives each reward from the amount and its position. `condition` is 0 for the first four steps,
 * then 1, 2 and 3.
 */
import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

export default table(
  'mGift.parseHistoryPay',
  [6, 30, 98, 198, 328, 648, 1288].map((yuan, i) => ({
    id: i + 1,
    condition: Math.max(0, i - 3),
    ingot: yuan,
    gift: gift(
      `210002;${2 * yuan}|180000;${i + 1}|100113;${2 * (i + 1)}|210001;${5000 * (i + 1)}`,
      `累计充值${yuan}元`,
    ),
  })),
);
