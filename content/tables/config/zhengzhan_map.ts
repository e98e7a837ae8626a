import { table } from '../kit/table';
import { CHAPTERS } from '../kit/world';

/** Five conquest maps in each of the first six chapters. */
export default table(
  'mCopy.parseZZMap',
  CHAPTERS.slice(0, 6).flatMap(({ no, name }) =>
    [1, 2, 3, 4, 5].map((step) => ({
      id: 5 * (no - 1) + step,
      type: no,
      name: `${name}·${'前哨 隘口 营地 祭坛 王庭'.split(' ')[step - 1]}`,
      mapid: 1000 + no,
      need_level: 5 * no + step,
    })),
  ),
);
