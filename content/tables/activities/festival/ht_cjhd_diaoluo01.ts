import { table } from '#content/tables/kit/table';

/** The portrait of the spring festival, what the dungeon drops for it, and the currencies of its shop. */
export default table('ChunJieBoxData.parse_ht_cjhd_diaoluo01', [
  {
    id: 1,
    gifts: '214002;1|214001;1|213002;1',
    text: '瑞雪兆丰年',
    text1: '春晖胧月',
    huobi1: 214002,
    huobi2: 214001,
    skinId: 120028,
    musicId: 2808,
  },
]);
