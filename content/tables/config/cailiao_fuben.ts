/*
 * Pairs four material dungeons with rewards by position, so both lists must keep the same length
 * and order.
 */
import { gift } from '../kit/gifts';
import { table } from '../kit/table';

export default table(
  'mBoss.parseMaterial',
  ['铁矿洞', '魔药园', '召唤兽牧场', '金库'].map((name, i) => ({
    id: i + 1,
    name,
    reward: gift(['196101;20', '196111;5', '100103;30', '210001;20000'][i]!, name),
    challenge_times: 2,
    sweep_times: 5,
    cost_ingot: 20,
    mapid: 1001 + i,
  })),
);
