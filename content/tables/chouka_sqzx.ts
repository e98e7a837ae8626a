import { table } from './kit/table';

/** The same for the second pool. */
export default table('huodongInfo.parse_xls_chouka_sqzx', [
  { id: 1, end: '2024-03-01', zhiding: '28;35;38' },
  { id: 2, end: '2098-01-01', zhiding: '13;28;35;38' },
]);
