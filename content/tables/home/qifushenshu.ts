import { table } from '../kit/table';

/** The tree is full after ten hours. */
const FULL = 10 * 3_600_000;

/** What the prayer tree bears while the player is away. */
export default table('qifushenshu', [
  { id: 1, name: '嫩芽', goods: 210001, exp: 10000, time: FULL, wupin: 210001, num: 2000 },
  { id: 2, name: '新枝', goods: 100111, exp: 12000, time: FULL, wupin: 100111, num: 2 },
  { id: 3, name: '繁花', goods: 196101, exp: 15000, time: FULL, wupin: 196101, num: 3 },
  { id: 4, name: '硕果', goods: 210002, exp: 20000, time: FULL, wupin: 210002, num: 5 },
]);
