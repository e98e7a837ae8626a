import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

const row = (id: number, items: string) => ({ id, reward: gift(items, '拼图连线奖励') });

/** Rewards for the rows, the columns and the whole of the jigsaw. */
export default table('GqbbData._xls_hd_xsl_rewards', [
  row(1001, '210001;50000'),
  row(1002, '100113;5'),
  row(1003, '171002;3'),
  row(2001, '196101;80'),
  row(2002, '210002;200'),
  row(2003, '210023;10'),
  row(3001, '171003;5'),
]);
