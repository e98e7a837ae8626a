import { AFFIXES } from '../kit/attributes';
import { table } from '../kit/table';

/** Two caption rows: the filter of the warehouse counts on them. */
export default table(
  'goods_att3',
  AFFIXES.map(({ id, name, values, grade }) => ({
    id,
    des: `${name}提高XY%`,
    des1: values.join(';'),
    level: grade,
    att_eff: 6000 + id,
  })),
  2,
);
