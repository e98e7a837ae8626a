import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

const TASKS = [
  ['击败30只怪物', 30, 'dungeons;1'],
  ['通关地下城3次', 3, 'dungeons;1'],
  ['消耗60点地下城体力', 60, 'dungeons;1'],
  ['召唤5次', 5, 'chouka;5'],
  ['充值任意金额', 1, 'giftbaglaunch;3'],
] as const;

/** Daily hunts of the classic box. */
export default table(
  'huodongInfo.parseRedBoxTask',
  TASKS.map(([name, value, chicktarget], i) => ({
    id: i + 1,
    type: 1,
    sort: i + 1,
    name,
    value,
    gifts: gift(`210075;${i < 4 ? 1 : 3}`, '讨伐奖励'),
    chicktarget,
  })),
);
