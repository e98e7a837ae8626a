import { dateAfter } from '#content/tables/kit/dates';
import { table } from '#content/tables/kit/table';

/** The two sign-ins take turns. */
export default table('mTemporaryActivity.parseLd02', [
  { id: 1, kqdate: dateAfter(-4), jsdate: dateAfter(10) },
  { id: 2, kqdate: dateAfter(10), jsdate: dateAfter(24) },
]);
