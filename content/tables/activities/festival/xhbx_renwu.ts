import { DAILY, ONCE, tasks } from '#content/tables/kit/festivalBoxes';
import { table } from '#content/tables/kit/table';

/** Hunts of the classic box. */
export default table(
  'huodongInfo.parseRedBoxTask',
  tasks([
    [DAILY, 'login', '登录游戏', 1, '210076;1', ''],
    [DAILY, 'kill', '击败30只怪物', 30, '210076;1|210001;5000', 'dungeons;1'],
    [DAILY, 'win', '通关地下城1次', 1, '210076;2', 'dungeons;1'],
    [DAILY, 'stamina', '消耗60点地下城体力', 60, '210076;1|100112;3', 'dungeons;1'],
    [ONCE, 'boss', '讨伐20名首领', 20, '210076;5|171002;1', 'dungeons;1'],
    [ONCE, 'draw', '祈祷10次', 10, '210076;3|180000;1', 'chouka;5'],
    [ONCE, 'capture', '捕捉5只怪物', 5, '210076;3|100103;20', 'dungeons;1'],
  ]),
);
