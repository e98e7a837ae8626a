/*
 * Describes a single display row with two `|`-separated gift lists and a description broken into
 * three lines.
 */
import { table } from './kit/table';

export default table('mZhanling.parse_zhanling_xianshi2', [
  {
    id: 1,
    gift_show1: '120028|feiyue|110028',
    gift_show2: '120009|xiaoye|110009',
    bj_pic: 'bj_1',
    bj_tx: 7225,
    desc_tq: '立即获得绯月限定皮肤\n战令任务经验提高20%\n解锁全部黄金奖励',
    slogan: 'slogan_1',
  },
]);
