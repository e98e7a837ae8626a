/*
 * One row for pet 122, whose contract is this event's shop prize.
 */
import { table } from '#content/tables/kit/table';

export default table('SandsData.parse_hd_shop2', [
  { id: 1, longgu: '2;122;attack', name_dj: 'name', text_dj: '赤炎狮' },
]);
