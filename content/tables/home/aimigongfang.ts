/*
 * Holds the single row of the workshop, with its two figures and its spoken lines.
 */
import { bodyOf } from '../kit/cast';
import { table } from '../kit/table';

/**
 * Each spoken line ends in a number; those of one text add up to 100.
 */
export default table('mGongFang.parseAmgf', [
  {
    id: 1,
    open: '2|1',
    time: 480,
    longgu1: `${bodyOf({ id: 18 })}|idle|win`,
    longgu2: `${bodyOf({ id: 5 })}|idle|0`,
    text1: '艾咪的魔药工坊',
    text2: '要来一瓶吗？;50|今天的蘑菇特别新鲜。;30|别问配方。;20',
    text3: '还在熬，别催。;60|咕嘟咕嘟……;40',
    text4: '好啦，小心烫！;70|喝完记得还瓶子。;30',
  },
]);
