/*
 * Runs the shared button walk on the isles server for three modules: one behind the hub's door and
 * two reached through the left bar.
 */
import { DOOR, tapAllOf } from './behind';

const BAR = 'NewMainCity/leftlist/list';

tapAllOf('isles', [
  { key: 'miwuqundao', way: DOOR },
  { key: 'newActive', way: [`${BAR}/"新手"`] },
  {
    key: 'threeday',
    detail: 'threedaydetail',
    way: [`${BAR}/"公告"`, 'GongGao_Win/"开服七日竞赛"', 'GongGao_Win/poster/n2'],
  },
]);
