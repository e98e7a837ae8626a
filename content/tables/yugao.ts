/*
 * Lists three banners with `openday` 3, 7 and 14; the last has `daojishi` 0, the others 1.
 */
import { table } from './kit/table';

export default table('yugao', [
  { id: 1, openday: 3, daojishi: 1, banner: 'yg_1' },
  { id: 2, openday: 7, daojishi: 1, banner: 'yg_2' },
  { id: 3, openday: 14, daojishi: 0, banner: 'yg_3' },
]);
