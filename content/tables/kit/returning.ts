import type { ReturnRow } from '@/activities/shared/backendRows';
import { gift } from './gifts';
import type { Counted } from './passes';

/** What returning players do, each for themselves and all together. */

/** Players whom nobody has called back yet: their codes are named on the page of rules. */
export const STRAYS = [
  { uid: 880101, name: '北风', level: 46, huiliu: 1 },
  { uid: 880102, name: '铃兰', level: 38, huiliu: 1 },
  { uid: 880103, name: '老船长', level: 61, huiliu: 0 },
] as const;

type Task = readonly [
  counts: Counted | 'login' | 'invite',
  task: string,
  num: number,
  items: string,
  chicktarget: string,
];
const TASKS: readonly Task[] = [
  ['login', '回到冒险者公会', 1, '180000;5|210001;20000', ''],
  ['invite', '邀请1名玩家加入队伍', 1, '210002;200|171003;1', ''],
  ['invite', '邀请3名玩家加入队伍', 3, '210002;500|171004;2', ''],
  ['kill', '击败100只怪物', 100, '100113;5|210001;10000', 'dungeons;1'],
  ['win', '通关地下城5次', 5, '171002;2|100112;10', 'dungeons;1'],
  ['stamina', '消耗120点地下城体力', 120, '213002;5', 'dungeons;1'],
  ['draw', '祈祷10次', 10, '180000;3', 'chouka;5'],
  ['boss', '讨伐10名首领', 10, '171003;2|213002;5', 'dungeons;1'],
];
/** By row, what it counts. */
export const RETURN_COUNTS = TASKS.map(([counts]) => counts);
const LISTED = 1;

export const returnTasks: readonly ReturnRow[] = TASKS.map(([, task, num, items, chicktarget], i) => ({
  ...{ id: i + 1, type1: LISTED, task, num, chicktarget },
  gift: gift(items, '回流任务'),
}));

const REUNIONS = [
  [50, '210002;100'],
  [100, '180000;3'],
  [150, '171003;2'],
  [200, '171004;2'],
  [250, '931000;1'],
] as const;

/** Their ids follow those of the tasks: the server tells the state of both in one list. */
export const reunions: readonly ReturnRow[] = REUNIONS.map(([num, items], i) => ({
  ...{ id: 101 + i, type1: 0, task: '', num, chicktarget: '' },
  gift: gift(items, '重逢奖励'),
}));
