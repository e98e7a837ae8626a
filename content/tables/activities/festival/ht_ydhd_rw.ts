import { DAILY, ONCE, tasks } from '#content/tables/kit/festivalBoxes';
import { table } from '#content/tables/kit/table';

/** The tasks of the new year. They bring what its draws and its shop take. */
export default table(
  'BgActivityData.ht_ydhd_rw',
  tasks([
    [DAILY, 'login', '登录游戏', 1, '213002;1|210046;10', ''],
    [DAILY, 'win', '通关地下城1次', 1, '213002;1|210046;10', 'dungeons;1'],
    [DAILY, 'stamina', '消耗60点地下城体力', 60, '213002;1|210047;5', 'dungeons;1'],
    [DAILY, 'boss', '讨伐2名首领', 2, '210046;20', 'dungeons;1'],
    [ONCE, 'kill', '击败200只怪物', 200, '213002;5|210047;20', 'dungeons;1'],
    [ONCE, 'roleLevel', '升级同伴20次', 20, '210046;50|100112;10', 'jueseentry;0'],
    [ONCE, 'draw', '祈祷20次', 20, '213002;10|180000;1', 'chouka;5'],
  ]),
);
