import { GameIds } from '@/core/const/GameIds';
import { table } from '../kit/table';

/** What the draws of the workshop cost. */
export default table('HouseConfig.parse_jiayuanxt_jzchouka_02', [
  { id: 1, type: 1, xiaohao: `${GameIds.COIN_STAR};20` },
  { id: 2, type: 2, xiaohao: `${GameIds.COIN_STAR};190` },
]);
