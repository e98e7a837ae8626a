/*
 * Lists two gifts for each of three days; the second carries a label, while the first is made
 * without one.
 */
import { gift } from '../kit/gifts';
import { table } from '../kit/table';

export default table('shouchong_gift', [
  { id: 1, gift1: gift('210001;20000|100113;3|196101;30'), gift2: gift('110032;1', '首充大奖'), png0: 'day1' },
  { id: 2, gift1: gift('210002;100|100103;30|196102;10'), gift2: gift('180000;5', '首充大奖'), png0: 'day2' },
  { id: 3, gift1: gift('210002;200|171002;2|100405;1'), gift2: gift('320401;1', '首充大奖'), png0: 'day3' },
]);
