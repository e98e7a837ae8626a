/*
 * Builds the four divine tasks from tuples, numbered by position and all with one shared reward.
 * The login task has an empty clickTarget, unlike the others.
 */
import { gift } from '../kit/gifts';
import { table } from '../kit/table';

const TASKS = [
  ['神的清晨', '登录游戏', 1, ''],
  ['神的试炼', '到达无光深渊新的一层', 1, 'wuguangshenyuan'],
  ['神的叹息', '通过无尽噩梦的一夜', 1, 'wujinmoshi'],
  ['神的馈赠', '消耗60点地下城体力', 60, 'dungeons'],
] as const;

export default table(
  'mTask.parseTianShenTask',
  TASKS.map(([name, txt, need, clickTarget], i) => ({
    id: i + 1,
    name,
    txt,
    need,
    gift: gift('210002;30|196101;10', '神之任务'),
    clickTarget,
    clickParam: 0,
  })),
);
