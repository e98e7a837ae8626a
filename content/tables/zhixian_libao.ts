/*
 * Builds the reward rows of the guide's tasks, deriving most fields from a task's position.
 */
import { gift } from './kit/gifts';
import { table } from './kit/table';

/**
 * Order matters: 打造装备, at index 2, gets id 3, stage 1 and `210002;60`; index 3 opens stage 2.
 */
const TASKS = [
  ['认识同伴', 1],
  ['第一次远征', 1],
  ['打造装备', 5],
  ['驯服宠物', 8],
  ['祈愿之夜', 10],
  ['深入回廊', 12],
] as const;

/** Rewards of the side-line guide, in stages of three. */
export default table(
  'zhixianGuild.setGiftData',
  TASKS.map(([task_name, level], i) => ({
    id: i + 1,
    task: i + 1,
    task_name,
    gift: gift(`210002;${20 * (i + 1)}`, task_name),
    jieduan: 1 + Math.floor(i / 3),
    pic: String(i + 1),
    level,
    dujie: 0,
  })),
);
