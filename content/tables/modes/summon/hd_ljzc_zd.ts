/*
 * Uses the shared difficulties as they are, with no arguments of its own.
 */
import { difficulties } from '#content/tables/kit/summon';
import { table } from '#content/tables/kit/table';

export default table('LingJianData.parse_zd', difficulties());
