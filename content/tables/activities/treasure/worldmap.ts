import { table } from '#content/tables/kit/table';
import { CHAPTERS } from '#content/tables/kit/world';

/** Two continents; some places open a few days after the server did. */
export default table(
  'mCopy.parseYouXiDiTu',
  CHAPTERS.map(({ no, name }) => ({
    id: no,
    type0: no > 6 ? 2 : 1,
    type1: ((no - 1) % 6) + 1,
    name,
    open: no > 8 ? no - 8 : 0,
    mapid: 1000 + no,
  })),
);
