import { gift } from '#content/tables/kit/gifts';
import { GOLD_LIST_PACKS } from '#content/tables/kit/goldList';
import { table } from '#content/tables/kit/table';

/** Packs of the gold-list event: 1 for premium stones, 2 for money, whose ids are those of their products. */
export default table('mGift.parseJinbangYB', [
  { id: 1, type: 1, miaoshu: '墨香礼包', cost: 60, gifts: gift('210061;50|100112;5', '墨香礼包') },
  { id: 2, type: 1, miaoshu: '书山礼包', cost: 180, gifts: gift('210061;150|100113;5', '书山礼包') },
  ...GOLD_LIST_PACKS.slice(2).map(({ name, gift: gifts }, i) => ({ id: i + 3, type: 2, miaoshu: name, gifts })),
]);
