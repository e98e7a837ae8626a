import { table } from '#content/tables/kit/table';

/** The day of a server on which its second season begins: its first one has ended. */
const NEXT_SEASON = 48;

export default table('yugao', [
  { id: 1, openday: 1, daojishi: 8, banner: 'yg_1' },
  { id: 2, openday: 8, daojishi: NEXT_SEASON, banner: 'yg_2' },
  { id: 3, openday: NEXT_SEASON, daojishi: 0, banner: 'yg_3' },
]);
