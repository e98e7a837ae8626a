/*
 * Sets up the product and gift of the golden pass under ids from ZHANLING, then describes its
 * window in a single row.
 */
import { GIFTS } from '#content/tables/kit/gifts';
import { product } from '#content/tables/kit/products';
import { table } from '#content/tables/kit/table';
import { ZHANLING } from '@/features/pass/ZHANLING';

product(ZHANLING.zl_HuangjinPayId, '黄金战令', 68);
// Pushed directly because the id is fixed in ZHANLING.
GIFTS.push({ id: ZHANLING.zl_Huangjingift, name: '黄金战令', item: '210002;680|171003;3|210020;200' });

export default table('mZhanling.parse_zhanling_xianshi2', [
  {
    id: 1,
    gift_show1: '110028|feiyue|28',
    gift_show2: '110009|xiaoye|9',
    bj_pic: 'bj_1',
    bj_tx: '7224;2|7223;2',
    desc_tq: '解锁全部黄金奖励|二十级可得小夜|三十级可得绯月',
    slogan: 'slogan_1',
  },
]);
