/*
 * Fills the chapter table with the shared stage chapters for 'ruinedDomain'.
 */
import { stageChapters } from '#content/tables/kit/stageEvents';
import { table } from '#content/tables/kit/table';

export default table('RuinedDomainConfig.parse_xls_RDomain_zhangjie', stageChapters('ruinedDomain'));
