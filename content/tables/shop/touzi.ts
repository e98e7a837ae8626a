import { gift } from '../kit/gifts';
import { table } from '../kit/table';

/** The level pacts: a reward on each of the two for every fifth level. */
export default table(
  'mXSHD.parseTouzi',
  Array.from({ length: 12 }, (_, i) => ({
    id: i + 1,
    receive: 5 * (i + 1),
    reward1: gift(`210002;${120 + 20 * i}|100113;${2 + i}|180000;1`, '等级契约'),
    reward2: gift(`210002;${150 + 30 * i}|196102;${5 + i}|180000;1`, '等级契约·珍藏'),
  })),
);
