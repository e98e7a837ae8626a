/*
 * Ten lines of pet chatter; ids follow the order, so adding one at the end keeps the others' ids.
 */
import { table } from '../kit/table';

const TALKS = [
  '我闻到肉的味道了。',
  '等等我，腿短！',
  '刚才那块石头是不是动了？',
  '主人，你走反了。',
  '如果有危险，我就躲你后面。',
  '今天的云像一只鸡腿。',
  '我会保护你的！……大概。',
  '能不能先吃饭再冒险？',
  '嘘——有东西在看我们。',
  '累了，背我。',
];

/** What followers say on the way. */
export default table(
  'mTask.parsePetTalk',
  TALKS.map((content, i) => ({ id: i + 1, content })),
);
