/*
 * Gives each character the ids of its street lines.
 */
import { CHARACTERS, cardOf } from '../kit/cast';
import { table } from '../kit/table';
import { linesOf } from './kit/streetLines';

/** Who says what on the street. */
export default table(
  'HouseConfig.parse_jiayuanxt_role_01',
  CHARACTERS.map((one, i) => {
    // Character 1 says 1 to 10 and 1002, and answers with 100 to 104 and 1003.
    const { said, answers } = linesOf(one);
    return { id: i + 1, yxid: cardOf(one), list_shqp: said, list_djqp: answers };
  }),
);
