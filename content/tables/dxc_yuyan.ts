import { table } from './kit/table';

/** What the prophet may say, with an X for the floor: 1 warns, 2 blesses. */
const PROPHECIES: readonly (readonly [1 | 2, string, string])[] = [
  [1, '双生之影', '第X层的首领将会多一个同伴'],
  [1, '干涸', '第X层没有治疗泉水'],
  [1, '贪婪', '第X层的宝箱可能会咬人'],
  [2, '丰收', '第X层的凡尼币掉落翻倍'],
  [2, '晨曦', '第X层开始时恢复全部生命'],
  [2, '慷慨的影子', '第X层必定出现神秘商人'],
];

export default table(
  'mCopy.parseYuyanShijian',
  PROPHECIES.map(([type, txt1, txt2], i) => ({ id: i + 1, type, txt1, txt2 })),
);
