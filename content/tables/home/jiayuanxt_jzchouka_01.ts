import { GameIds } from '@/core/const/GameIds';
import { CHARACTERS } from '../kit/cast';
import { table } from '../kit/table';

const statue = 291200 + CHARACTERS.find(({ star }) => star === 5)!.id;

/** What the workshop builds: caption, the item that stands for the others, quality, and how many draws bring one for sure. */
const PRIZES = [
  ['英雄雕像', statue, 4, 60],
  ['传说房屋', 291004, 3, 30],
  ['传说装饰', 291104, 3, 20],
  ['史诗房屋', 291001, 2, 10],
  ['史诗装饰', 291105, 2, 0],
  ['精英装饰', 291102, 1, 0],
  ['一车魔木', GameIds.COIN_WOOD, 1, 0],
] as const;

export default table(
  'HouseConfig.parse_jiayuanxt_jzchouka_01',
  PRIZES.map(([caption, item, pinzhi, num3], i) => ({
    id: i + 1,
    xianshi: i + 1,
    pinzhi,
    qipao: `bubble_${pinzhi}`,
    icon: `${caption};${item}`,
    num3,
  })),
);
