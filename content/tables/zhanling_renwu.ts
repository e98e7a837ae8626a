/*
 * Turns a daily and a weekly task list into rows of one table, told apart by `type_1`.
 */
import { gift } from './kit/gifts';
import { table } from './kit/table';

/**
 * `param` may be left out, which gives an empty `clickParam`; an explicit 0 stays 0, since the
 * default replaces only a missing value.
 */
type Task = readonly [text: string, num: number, module: string, param?: number];

const DAILY: readonly Task[] = [
  ['通关地下城X次', 3, 'dungeons'],
  ['消耗X点体力', 60, 'dungeons'],
  ['强化装备X次', 5, 'zhuangbei', 0],
  ['升级伙伴X次', 3, 'juese', 0],
  ['在杂货商店购买X件商品', 2, 'shop', 1],
  ['捕捉X只怪物', 1, 'dungeons'],
];
const WEEKLY: readonly Task[] = [
  ['召唤X次', 10, 'chouka', 0],
  ['通关月神梦境X层', 5, 'trialtower'],
  ['讨伐首领X次', 15, 'dungeons'],
  ['完成X次派遣', 10, 'jiayuanxitong'],
];

/**
 * Daily ids start at 1 and weekly ones at 101, so the daily list has room for 100 tasks before
 * they collide; `id_1` restarts in each list. A weekly task gives `210020;200|210001;4000`.
 */
const tasks = (type: 1 | 2, rows: readonly Task[]) =>
  rows.map(([text, num, clickTarget, clickParam = ''], i) => ({
    id: 100 * (type - 1) + i + 1,
    id_1: i + 1,
    type_1: type,
    need_1: 0,
    need_2: 1,
    gift: gift(`210020;${type === 1 ? 50 : 200}|210001;${2000 * type}`, '战令任务'),
    text,
    num,
    clickTarget,
    clickParam,
  }));

export default table('zhanling_renwu', [...tasks(1, DAILY), ...tasks(2, WEEKLY)]);
