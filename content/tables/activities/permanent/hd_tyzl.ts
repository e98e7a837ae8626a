import { product } from '#content/tables/kit/products';
import { table } from '#content/tables/kit/table';

/** The pass of the home has three tracks, the others two. */
export default table('mTemporaryActivity.parse_hd_tyzl', [
  {
    id: 1,
    hdid: 101,
    name: '家园战令',
    namepng: 'but11;but11_11',
    zlname: '普通建造令|高级建造令|豪华建造令',
    zlicon: 'level1;level2;level3',
    payid: `2;${product(2101, '高级建造令', 68)}|3;${product(2102, '豪华建造令', 128)}`,
    bj_tx: 7228,
  },
  {
    id: 2,
    hdid: 102,
    name: '巡礼战令',
    namepng: 'but12;but12_12',
    zlname: '巡礼令|巡礼金令',
    zlicon: 'xunli1|xunli2',
    payid: `2;${product(2103, '巡礼金令', 68)}`,
    bj_tx: 7228,
  },
  {
    id: 3,
    hdid: 103,
    name: '远征战令',
    namepng: 'but13;but13_13',
    zlname: '远征令|远征金令',
    zlicon: 'yuanzheng1|yuanzheng2',
    payid: `2;${product(2104, '远征金令', 68)}`,
    bj_tx: 7228,
  },
  {
    id: 4,
    hdid: 104,
    name: '星夜战令',
    namepng: 'but14;but14_14',
    zlname: '星夜令|星夜金令',
    zlicon: 'xingye1|xingye2',
    payid: `2;${product(2105, '星夜金令', 68)}`,
    bj_tx: 7228,
  },
]);
