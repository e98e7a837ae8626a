/*
 * Ranks start at level 0 and rise by 100 each.
 */
import { table } from '../kit/table';

export default table(
  'mCopy.parseDujieLevel',
  ['凡人', '见习勇者', '勇者', '英雄', '传说', '神话'].map((name, i) => ({ id: i + 1, name, need_level: i * 100 })),
);
