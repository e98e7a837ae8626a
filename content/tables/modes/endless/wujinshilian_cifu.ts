/*
 * Builds the endless mode's blessings from tuples of name, buff, explain1, pinzhi and png. Ids
 * follow the order, so a new entry goes last to keep the others.
 */
import { table } from '#content/tables/kit/table';

const BLESSINGS = [
  ['噩梦之力', 1, '攻击提高10%', 1, 1],
  ['噩梦之壳', 3, '防御提高15%', 1, 2],
  ['不眠', 7, '每秒恢复1%生命', 3, 3],
  ['贪食', 5, '造成伤害的3%转化为生命', 2, 9],
  ['凝视', 6, '暴击率提高10%', 2, 5],
  ['狂奔', 2, '攻击速度提高20%', 2, 4],
  ['好运气', 8, '掉落率提高10%', 1, 13],
  ['沙漏', 15, '技能冷却加快25%', 3, 10],
] as const;

export default table(
  'mEndless.parseWujinCifu',
  BLESSINGS.map(([name, buff, explain1, pinzhi, png], i) => ({
    id: i + 1,
    name,
    buff,
    explain1,
    pinzhi,
    png: String(png),
  })),
);
