/*
 * Takes the shared constants for 'lingJian' and passes its own jsjd and longgu.
 */
import { constants } from '#content/tables/kit/summon';
import { table } from '#content/tables/kit/table';

export default table('LingJianData.parse_changliang', constants('lingJian', { jsjd: 30, longgu: 95021 }));
