import { table } from '#content/tables/kit/table';

export default table('yugao', [
  { id: 1, openday: 1, daojishi: 8, banner: 'yg_1' },
  { id: 2, openday: 8, daojishi: 35, banner: 'yg_2' },
  { id: 3, openday: 35, daojishi: 0, banner: 'yg_3' },
]);
