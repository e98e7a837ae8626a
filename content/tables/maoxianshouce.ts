import { gift } from './kit/gifts';
import { HANDBOOK } from './kit/handbook';
import { table } from './kit/table';

/** Task 2 asks for the guide's weapon. */
export default table(
  'maoxianshouce_Config.parseMaoxianshouce',
  HANDBOOK.flatMap((tasks, chapter) =>
    tasks.map(([txt, type_rw, type_rwnum, clickTarget]) => ({
      type: chapter + 1,
      type_rw,
      type_rwnum,
      txt,
      gift: gift(`210001;${1000 * (chapter + 1)}|10011${1 + Math.min(3, chapter)};3`, txt),
      clickTarget,
      clickParam: 0,
      guide: 0,
    })),
  ).map((row, i) => ({ id: i + 1, ...row })),
);
