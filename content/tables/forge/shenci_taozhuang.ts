/*
 * Turns three suits into rows; the position in SUITS gives the id, so new suits belong at the end.
 */
import { table } from '../kit/table';

const SUITS = [
  ['天启', '攻击提高15%', '技能伤害提高25%'],
  ['永夜', '暴击伤害提高20%', '暴击时恢复2%生命'],
  ['创世', '生命提高20%', '倒下时立即复活一次'],
] as const;

/** Suits of heaven-given equipment. */
export default table(
  'mStove.parseShenCi1',
  SUITS.map(([name, des_4, des_6], i) => ({ id: i + 1, name, des_4, des_6 })),
);
