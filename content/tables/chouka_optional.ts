import { table } from './kit/table';

/** Periods of the self-select pool, with who can be chosen. */
export default table('huodongInfo.parse_xls_chouka_optional', [
  { id: 1, end: '2024-03-01', zhiding: '9;13;18' },
  { id: 2, end: '2098-01-01', zhiding: '9;13;18;23;28;35' },
]);
