/*
 * Fills a pass table with the shared pass row for 'lingJian'.
 */
import { passRow } from '#content/tables/kit/modePasses';
import { table } from '#content/tables/kit/table';

export default table('LingJianZhanlingData.parse_hd_zhanling', passRow('lingJian'));
