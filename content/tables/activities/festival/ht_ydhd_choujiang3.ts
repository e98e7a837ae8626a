import { table } from '#content/tables/kit/table';

/** Wishes after which the well gives one of the chosen luxuries; the second row is that of the pets. */
export default table('BgActivityData.ht_ydhd_choujiang3', [
  { id: 1, num_baodi: 100 },
  { id: 2, num_baodi: 50 },
]);
