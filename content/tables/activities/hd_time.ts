import { datesOf } from '#content/tables/kit/calendar';
import { table } from '#content/tables/kit/table';

/** The timed events by their ids in `huodongRule`. */
export default table('huodongRule.parse_hd_time', [
  { id: 1, open: '1|20', ...datesOf('xingHong') },
  { id: 2, open: '1|20', ...datesOf('diceBoard') },
  { id: 3, open: '1|20', ...datesOf('fogIsland') },
  { id: 4, open: '1|20', ...datesOf('lingJian') },
  { id: 5, open: '1|10', ...datesOf('festivalBox'), huobi: 210076 },
  { id: 6, open: '2|3;1', ...datesOf('ruinedDomain') },
  { id: 7, open: '1|20', ...datesOf('sands') },
  { id: 8, open: '1|10', ...datesOf('autumn') },
]);
