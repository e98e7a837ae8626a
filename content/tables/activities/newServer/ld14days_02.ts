import { table } from '#content/tables/kit/table';

export default table('mTemporaryActivity.parseLd02', [
  { id: 1, kqdate: '2024-01-01', jsdate: '2099-12-31' },
  { id: 2, kqdate: '2024-06-01', jsdate: '2099-12-31' },
]);
