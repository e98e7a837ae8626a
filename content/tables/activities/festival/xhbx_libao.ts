import { DAILY, ONCE, packs } from '#content/tables/kit/festivalBoxes';
import { table } from '#content/tables/kit/table';

/** Packs of the classic box. */
export default table(
  'huodongInfo.parseRedBoxGift',
  packs(
    [
      [1, '每日补给', [DAILY, 1], 0, '210076;2|210001;5000'],
      [2, '猎人行囊', [DAILY, 3], 60, '210076;5|100112;5'],
      [3, '夜行者的口袋', [ONCE, 5], 300, '210076;12|100112;10|171002;1'],
    ],
    [
      [2301, '宝箱钥匙串', [ONCE, 5], 6, '210076;10|210002;60'],
      [2302, '魔王的赎金', [ONCE, 3], 30, '210076;30|210002;300|171003;2'],
      [2303, '诡秘宝库', [ONCE, 2], 98, '210076;110|210002;980|171003;5'],
    ],
  ),
);
