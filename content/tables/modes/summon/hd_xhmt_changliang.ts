/*
 * Takes the shared constants for 'xingHong' without passing values of its own.
 */
import { constants } from '#content/tables/kit/summon';
import { table } from '#content/tables/kit/table';

export default table('XingHongData.parse_changliang', constants('xingHong'));
