/*
 * Gives two rows their `xiaohao`: one or ten of item 213002.
 */
import { table } from '#content/tables/kit/table';

export default table('parse_ht_cjhd_choujiang02', [
  { id: 1, xiaohao: '213002;1' },
  { id: 2, xiaohao: '213002;10' },
]);
