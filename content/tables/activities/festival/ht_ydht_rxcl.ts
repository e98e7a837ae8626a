import { table } from '#content/tables/kit/table';

/** The portrait of the new year, what the dungeon drops for it, and the currencies of its shop. */
export default table('BgActivityData.ht_ydht_rxcl', [
  {
    id: 1,
    gifts: '210046;1|210047;1|213002;1',
    text: '守岁人的暖灯',
    text1: '雪夜集市',
    huobi1: 210046,
    huobi2: 210047,
    skinId: 120038,
    musicId: 3808,
  },
]);
