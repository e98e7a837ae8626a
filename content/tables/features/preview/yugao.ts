import { table } from '#content/tables/kit/table';

/** The day on which the second season of a server begins: the first one has ended. The newest server is 28 days younger. */
const NEXT_SEASON = 48;
const NEXT_ON_NEWEST = 22;

export default table('yugao', [
  { id: 1, openday: 1, daojishi: NEXT_ON_NEWEST, banner: 'yg_1' },
  { id: 2, openday: NEXT_ON_NEWEST, daojishi: NEXT_SEASON, banner: 'yg_2' },
  { id: 3, openday: NEXT_SEASON, daojishi: 0, banner: 'yg_3' },
]);
