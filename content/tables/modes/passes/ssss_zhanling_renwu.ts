/*
 * Fills a pass's task table with the shared tasks for 'sands'.
 */
import { passTasks } from '#content/tables/kit/modePasses';
import { table } from '#content/tables/kit/table';

export default table('SandsZhanlingData.parse_hd_zhanling_renwu', passTasks('sands'));
