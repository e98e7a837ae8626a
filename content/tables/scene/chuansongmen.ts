/*
 * Gives each chapter a row whose map is 1000 plus its number.
 */
import { table } from '../kit/table';
import { CHAPTERS } from '../kit/world';

export default table(
  'mCopy.parseChuanSongMeng',
  CHAPTERS.map(({ no, name }) => ({ id: no, name, mapid: 1000 + no })),
);
