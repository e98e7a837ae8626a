/*
 * One row; 120038 is the skin id of character 38.
 */
import { table } from '#content/tables/kit/table';

export default table('LingJianData.parse_hd_shop2', [{ id: 1, longgu: '1;120038;3808', name_dj: '', text_dj: '' }]);
