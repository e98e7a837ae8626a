/*
 * One row; 120028 is the skin of character 28, named in text_dj.
 */
import { table } from '#content/tables/kit/table';

export default table('FuWengData.parse_hd_shop2', [
  { id: 1, longgu: '1;120028;2808', name_dj: 'name', text_dj: '夏日绯月' },
]);
