/*
 * Fills a pass table with the shared pass row for 'ruinedDomain'.
 */
import { passRow } from '#content/tables/kit/modePasses';
import { table } from '#content/tables/kit/table';

export default table('RuinedDomainConfig.parse_hd_zhanling', passRow('ruinedDomain'));
