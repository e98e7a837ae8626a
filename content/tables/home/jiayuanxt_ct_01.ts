import { table } from '../kit/table';

/** The levels of building skills. */
export default table(
  'HouseConfig.parse_jiayuanxt_ct_01',
  Array.from({ length: 10 }, (_, i) => ({ id: i + 1 })),
);
