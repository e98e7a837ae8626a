/*
 * One row for pet 130, whose contract is this event's shop prize.
 */
import { table } from '#content/tables/kit/table';

export default table('XingHongData.parse_hd_shop2', [{ id: 1, longgu: '2;130;attack', name_dj: '', text_dj: '' }]);
