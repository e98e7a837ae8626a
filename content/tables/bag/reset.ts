import { table } from '../kit/table';

/**
 * Two sentences parted by a bar, for a free reset and a paid one; a prefix put before it reaches
 * the first alone.
 */
const REFUND = '本次重置免费，返还X4%的材料|消耗X2个源初石，返还X4%的材料';

export default table('reset', [
  { id: 1, reset: '210002;0;1;100|210002;100;1;80', text: `召唤兽：${REFUND}`, text1: REFUND },
  { id: 2, reset: '210002;0;1;100|210002;200;1;80', text: `角色：${REFUND}`, text1: REFUND },
]);
