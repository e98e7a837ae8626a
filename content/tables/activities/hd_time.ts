import { dateAfter } from '#content/tables/kit/dates';
import { table } from '#content/tables/kit/table';

const boss = { time1: dateAfter(-3, '10:00:00'), time2: dateAfter(11, '22:00:00'), time3: dateAfter(13, '22:00:00') };
const board = { time1: dateAfter(-5, '10:00:00'), time2: dateAfter(16, '22:00:00'), time3: dateAfter(18, '22:00:00') };
const stages = { time1: dateAfter(-7, '10:00:00'), time2: dateAfter(21, '22:00:00'), time3: dateAfter(22, '22:00:00') };
const festival = { time1: dateAfter(-4), time2: dateAfter(10, '23:59:59'), time3: '' };

/** The timed events by their ids in `huodongRule`. Which server runs which, its calendar says. */
export default table('huodongRule.parse_hd_time', [
  { id: 1, open: '1|20', ...boss },
  { id: 2, open: '1|20', ...board },
  { id: 3, open: '1|20', ...stages },
  { id: 4, open: '1|20', ...boss },
  { id: 5, open: '1|10', ...festival, huobi: 210075 },
  { id: 6, open: '2|3;1', ...stages },
  { id: 7, open: '1|20', ...board },
  { id: 8, open: '1|10', ...festival },
]);
