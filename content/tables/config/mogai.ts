import { table } from '../kit/table';

const TYPES = [1001, 1002, 1003, 1004, 1005, 1006, 1007, 1008, 1009];

/** Modification of equipment: the last digits of an id are the level that cells show. */
export default table(
  'mZuoJiAndChiBang.parseMoGai',
  TYPES.flatMap((type) =>
    Array.from({ length: 15 }, (_, i) => ({ id: 1000 * type + i + 1, type, pow: 300 * (i + 1) })),
  ),
);
