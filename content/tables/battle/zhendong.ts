import { table } from '../kit/table';

/** Shakes of the screen: critical hits of characters (2), pets (3) and great summons (4), and the blows of bosses (9). */
export default table('zhendong', [
  { id: 1, level: 0 },
  { id: 2, level: 2 },
  { id: 3, level: 1 },
  { id: 4, level: 3 },
  { id: 9, level: 2 },
]);
