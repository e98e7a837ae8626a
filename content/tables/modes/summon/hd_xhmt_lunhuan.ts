/*
 * Builds the 'xingHong' rotation from a list with BLADE_GHOST as its single entry.
 */
import { BLADE_GHOST, rotation } from '#content/tables/kit/summon';
import { table } from '#content/tables/kit/table';

export default table('XingHongData.parse_lunhuan', rotation('xingHong', [BLADE_GHOST]));
