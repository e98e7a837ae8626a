import { EXTRA_ATTRIBUTES } from '../kit/attributes';
import { table } from '../kit/table';

/** Two caption rows: the filter of the warehouse counts on them. */
export default table(
  'goods_att3',
  EXTRA_ATTRIBUTES.map(({ name, values }, i) => ({
    id: i + 1,
    des: `${name}提高XY%`,
    des1: values.join(';'),
    level: (i % 5) + 1,
    att_eff: 6001 + i,
  })),
  2,
);
