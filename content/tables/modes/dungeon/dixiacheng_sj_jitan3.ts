/*
 * Lists the explanations of the prices, numbered by their position.
 */
import { PRICES } from '#content/tables/kit/blessings';
import { table } from '#content/tables/kit/table';

export default table(
  'dixiacheng_sj_jitan3',
  PRICES.map(({ explain }, i) => ({ id: i + 1, explain1: explain })),
);
