import { product } from '#content/tables/kit/products';
import { table } from '#content/tables/kit/table';

export default table('mTemporaryActivity.parse_hd_tyzl', [
  {
    id: 1,
    hdid: 103,
    zlname: '远征战令',
    zlicon: 214005,
    payid: product(961, '远征战令', 68),
    bj_tx: 7225,
    namepng: 'yuanzheng',
  },
  {
    id: 2,
    hdid: 105,
    zlname: '星夜战令',
    zlicon: 214006,
    payid: product(962, '星夜战令', 98),
    bj_tx: 7225,
    namepng: 'xingye',
  },
]);
