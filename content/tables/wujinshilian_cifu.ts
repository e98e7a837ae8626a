/*
 * Lists the endless mode's blessings as short tuples and numbers them by position.
 */
import { table } from './kit/table';

/**
 * The second value is a buff number of its own, unrelated to the row's id: the last blessing has
 * id 8 but buff 15.
 */
const BLESSINGS = [
  ['噩梦之力', 1, '攻击提高10%'],
  ['噩梦之壳', 3, '防御提高15%'],
  ['不眠', 7, '每秒恢复1%生命'],
  ['贪食', 5, '造成伤害的3%转化为生命'],
  ['凝视', 6, '暴击率提高10%'],
  ['狂奔', 2, '攻击速度提高20%'],
  ['好运气', 8, '掉落率提高10%'],
  ['沙漏', 15, '技能冷却加快25%'],
] as const;

export default table(
  'mEndless.parseWujinCifu',
  BLESSINGS.map(([name, buff, explain1], i) => ({ id: i + 1, name, buff, explain1 })),
);
