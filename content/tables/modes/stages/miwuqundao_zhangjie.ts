/*
 * Fills the chapter table with the shared stage chapters for 'fogIsland'.
 */
import { stageChapters } from '#content/tables/kit/stageEvents';
import { table } from '#content/tables/kit/table';

export default table('FogIslandData.parse_xls_miwuqundao_zhangjie', stageChapters('fogIsland'));
