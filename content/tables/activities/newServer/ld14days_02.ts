import { dateAfter } from '#content/tables/kit/dates';
import { table } from '#content/tables/kit/table';

/** The two sign-ins take turns. Whoever comes new on the day of the build still has fourteen days of the first one. */
export default table('mTemporaryActivity.parseLd02', [
  { id: 1, kqdate: dateAfter(-4), jsdate: dateAfter(14) },
  { id: 2, kqdate: dateAfter(14), jsdate: dateAfter(28) },
]);
