import { CHARACTERS } from './kit/cast';
import { table } from './kit/table';

/** Where each skill effect stands beside its actor: three of each character, then the common hits. */
export default table('zdjn_tx', [
  ...CHARACTERS.flatMap(({ id }) =>
    [1, 2, 3].map((no) => ({
      id: 7000 + 10 * id + no,
      type: 1,
      type_x: no === 3 ? '' : `1;${40 * no}`,
      type_y: `2;${no === 3 ? 90 : 45}`,
      type_mul: no === 3 ? '1.5' : '1',
    })),
  ),
  { id: 8001, type: 2, type_x: '', type_y: '2;50', type_mul: '1' },
  { id: 8002, type: 2, type_x: '', type_y: '2;50', type_mul: '1.25' },
]);
