import { CHARACTERS } from './kit/cast';
import { table } from './kit/table';

/** The ultimate skill of each character is three effects in a row. */
export default table(
  'skill_group',
  CHARACTERS.flatMap((one) =>
    [1, 2, 3].map((index) => ({
      id: 7000 + 10 * one.id + index,
      group_id: one.id,
      index,
      length: 3,
      skill_id: 7000 + 10 * one.id + index,
    })),
  ),
);
