/*
 * Derives chapter rows from CHAPTERS, with the chapter number as id and picture.
 */
import { table } from './kit/table';
import { CHAPTERS } from './kit/world';

export default table(
  'mCopy.parsedxcZjInfo',
  CHAPTERS.map(({ no, name, text }) => ({ id: no, name, png: String(no), explain: text })),
);
