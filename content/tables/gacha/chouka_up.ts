import { CHARACTERS, cardOf } from '../kit/cast';
import { table } from '../kit/table';

/** Featured characters of the limited pool, and of the special one (type 5). */
export default table(
  'huodongInfo.parseChouKaUp',
  CHARACTERS.filter(({ star }) => star === 5).flatMap((one, i) => [
    { id: i + 1, type: 1, goodid: cardOf(one), lihui: one.id },
    { id: 501 + i, type: 5, goodid: cardOf(one), lihui: one.id },
  ]),
);
