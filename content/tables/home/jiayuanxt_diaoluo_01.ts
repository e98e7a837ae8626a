import { GameIds } from '@/core/const/GameIds';
import { table } from '../kit/table';

/** What a resident's box may hold: item;count, and its weight. */
export default table('HouseConfig.parse_jiayuanxt_diaoluo_01', [
  { id: 1, wupin: `${GameIds.COIN_STAR};8`, gailv: 60 },
  { id: 2, wupin: `${GameIds.COIN_STAR};20`, gailv: 25 },
  { id: 3, wupin: `${GameIds.COIN_WOOD};200`, gailv: 15 },
]);
