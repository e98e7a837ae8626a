/*
 * Four packs by amount, all with item 210063; the two smaller ones add 210002, the larger ones
 * 180000 or 171003.
 */
import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

export default table('mGift.parseMuqinGift', [
  { id: 1, jine: 6, gifts: gift('210063;60|210002;60', '节日礼包') },
  { id: 2, jine: 30, gifts: gift('210063;300|210002;300', '节日礼包') },
  { id: 3, jine: 98, gifts: gift('210063;1000|180000;3', '节日礼包') },
  { id: 4, jine: 198, gifts: gift('210063;2200|171003;5', '节日礼包') },
]);
