import { EXTRA_ATTRIBUTES } from './kit/attributes';
import { table } from './kit/table';

/** Sets of attributes: those behind extra attributes of equipment, then those of the tribulation tiers. */
export default table('mStove.parseAttr', [
  ...EXTRA_ATTRIBUTES.map(({ id, values }, i) => ({
    id: 6001 + i,
    maxdc: 0,
    maxdef: 0,
    maxhp: 0,
    shuxing_type: `${id};${100 * values[0]!}`,
  })),
  ...[1, 2, 3, 4].map((tier) => ({
    id: 5000000 + tier,
    maxdc: 100 * tier,
    maxdef: 60 * tier,
    maxhp: 1000 * tier,
    shuxing_type: `1;${500 * tier}`,
  })),
]);
