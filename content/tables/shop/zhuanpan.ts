/*
 * Builds two wheels that share eight slots and add two prizes each of their own.
 */
import { gift } from '../kit/gifts';
import { table } from '../kit/table';

const SLOTS = ['210002;88', '180000;1', '100113;2', '210001;20000', '171003;1', '196102;10', '210002;288', '100405;2'];
/**
 * The second wheel triples the shared amounts. The pattern matches from the semicolon on, so
 * '180000;1' becomes '180000;3' and the item number stays.
 */
const WHEELS = [
  [...SLOTS, '171002;2', '110009;1'],
  [...SLOTS.map((slot) => slot.replace(/;(\d+)/, (_, n: string) => `;${3 * Number(n)}`)), '171004;3', '110038;1'],
];

/** Ten slots on each of the recharge wheels. */
export default table(
  'mPay.parseWheel',
  WHEELS.flatMap((slots, wheel) =>
    slots.map((items, i) => ({ id: 100 * (wheel + 1) + i + 1, type: wheel + 1, gift: gift(items, '转盘奖励') })),
  ),
);
