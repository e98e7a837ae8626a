/*
 * Six offers set by hand, at prices from 20 to 150. The rows don't stand in order of price, so an
 * id says nothing about it.
 */
import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

export default table('mGift.parseExchange', [
  { id: 1, pri: 20, gifts: gift('100113;3') },
  { id: 2, pri: 50, gifts: gift('180000;1') },
  { id: 3, pri: 120, gifts: gift('171003;2') },
  { id: 4, pri: 80, gifts: gift('171001;50') },
  { id: 5, pri: 30, gifts: gift('210001;50000') },
  { id: 6, pri: 150, gifts: gift('171002;2') },
]);
