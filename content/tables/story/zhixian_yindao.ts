/*
 * Links each lesson, numbered from 1, to its task id from `taskOf`, which also numbers the lesson
 * rewards.
 */
import { LESSONS, taskOf } from '../kit/lessons';
import { table } from '../kit/table';

export default table(
  'zhixianGuild.setData',
  LESSONS.map((_, i) => ({ id: i + 1, task: taskOf(i) })),
);
