import { attributeSet } from '../kit/attributes';
import { table } from '../kit/table';

/** Four tiers of tribulation with three steps each; each gives an attribute set. */
export default table(
  'mCopy.parseDujie',
  ['雷劫', '火劫', '心劫', '天劫'].flatMap((name, tier) =>
    [1, 2, 3].map((step) => ({
      id: 3 * tier + step,
      tj_id: tier + 1,
      name: `${name}·第${step}重`,
      shenqi_attr: attributeSet(100 * (tier + 1), 60 * (tier + 1), 1000 * (tier + 1)),
    })),
  ),
);
