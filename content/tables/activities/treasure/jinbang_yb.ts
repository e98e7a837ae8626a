import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

/** Packs of the gold-list event: 1 for premium stones, 2 for money. */
export default table('mGift.parseJinbangYB', [
  { id: 1, type: 1, miaoshu: '墨香礼包', cost: 60, gifts: gift('210061;50|100112;5', '墨香礼包') },
  { id: 2, type: 1, miaoshu: '书山礼包', cost: 180, gifts: gift('210061;150|100113;5', '书山礼包') },
  { id: 3, type: 2, miaoshu: '状元礼包', cost: 30, gifts: gift('210061;500|180000;5', '状元礼包') },
]);
