import { DIFFICULTY_NAMES, ENDLESS_STAGES } from '#content/tables/kit/endless';
import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

/** Ten points in each stage, the last with its boss; a caption row ends the table. */
export default table(
  'mEndless.parseWujinshilian',
  Array.from({ length: ENDLESS_STAGES }, (_, i) => i + 1).flatMap((stage) =>
    Array.from({ length: 10 }, (_, i) => i + 1).map((point) => ({
      id: 1000 * stage + point,
      type: stage,
      type2: point === 10 ? 1 : 0,
      name: `第${stage}夜·${point}`,
      nanduname: DIFFICULTY_NAMES[Math.ceil(stage / 10) - 1]!,
      png: `title${Math.ceil(stage / 10)}`,
      cifu: 2 + Math.floor(stage / 5) + (point === 10 ? 3 : 0),
      gift: point === 10 ? gift(`210002;${10 + 2 * stage}|410001;${stage}|210001;${2000 * stage}`, `第${stage}夜`) : 0,
      citiao2: ((stage + point) % 8) + 1,
      tongguan: 100 + 10 * stage,
    })),
  ),
  1,
);
