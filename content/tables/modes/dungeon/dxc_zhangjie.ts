/*
 * Lists the chapters by number, which also names the picture as a string.
 */
import { table } from '#content/tables/kit/table';
import { CHAPTERS } from '#content/tables/kit/world';

export default table(
  'mCopy.parsedxcZjInfo',
  CHAPTERS.map(({ no, name, text }) => ({ id: no, name, png: String(no), explain: text })),
);
