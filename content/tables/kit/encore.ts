import { gift } from './gifts';
import type { Counted } from './passes';

/** The crimson banquet comes back: three passes with tasks of their own. */

const FREE = 101;
const PAID = 102;
const GROUPS = [1, 2, 3] as const;
/** How often a task of each group gives its reward: the later passes cost that much more. */
const WORTH = [1, 2, 4] as const;

type Task = readonly [
  counts: Counted | 'login',
  title: string,
  text: string,
  peizhi: number,
  type: number,
  items: string,
];
const TASKS: readonly Task[] = [
  ['login', '赴宴', '在返场期间登录游戏', 1, FREE, '210037;5|210001;10000'],
  ['kill', '清理庭院', '击败宴会外的怪物', 60, FREE, '210037;5|100113;2'],
  ['boss', '不速之客', '讨伐闯入宴会的首领', 5, FREE, '210036;2|171002;1'],
  ['win', '护送宾客', '通关地下城', 3, PAID, '210036;3|180000;2'],
  ['stamina', '彻夜长谈', '消耗地下城体力', 120, PAID, '210035;20|171003;1'],
  ['draw', '举杯', '召唤同伴', 10, PAID, '210035;30|171004;1'],
];

/** By task: what it counts. */
export const ENCORE_COUNTS = TASKS.map(([counts]) => counts);

const manifold = (items: string, times: number): string =>
  items.replace(/;(\d+)/g, (_, count) => `;${Number(count) * times}`);

export const encoreTasks = GROUPS.flatMap((rwid) =>
  TASKS.map(([, title, text, peizhi, type, items], i) => ({
    ...{ id: 100 * rwid + i + 1, rwid, title, text, peizhi: peizhi * rwid, type },
    rewards: gift(manifold(items, WORTH[rwid - 1]!), '猩红返场'),
  })),
);
