/*
 * Turns the list of furniture traits into rows with ids from 1.
 */
import { table } from '../kit/table';

/** Traits of furniture: 1 to 4 and 9 to 12 are attributes, 5 to 8 skills. */
const TRAITS = [
  [101, '攻击提高x1a', '提高主战角色的攻击', 10],
  [101, '生命提高x1a', '提高主战角色的生命', 120],
  [101, '暴击伤害提高x1b', '提高主战角色的暴击伤害', 50],
  [101, '技能伤害提高x1b', '提高主战角色的技能伤害', 40],
  [102, '好梦;体力恢复速度提高x1b', '体力恢复得更快', 50],
  [102, '招财;凡尼币收益提高x1b', '获得更多凡尼币', 50],
  [102, '顺风;派遣时间缩短x1c分钟', '派遣更快完成', 1500],
  [102, '灵感;角色经验提高x1b', '获得更多角色经验', 50],
  [101, '防御提高x1a', '提高主战角色的防御', 6],
  [101, '攻击速度提高x1b', '提高主战角色的攻击速度', 20],
  [101, '暴击率提高x1b', '提高主战角色的暴击率', 15],
  [101, '闪避提高x1b', '提高主战角色的闪避', 15],
] as const;

/**
 * The id is the position in TRAITS, so inserting a trait renumbers all that follow. x1a, x1b and
 * x1c mark the value's place in a text; type 102 texts put a title before the semicolon.
 */
export default table(
  'HouseConfig.parse_jiayuanxt_jianzhu_01',
  TRAITS.map(([type, jzatt1, shuoming, qujian], i) => ({ id: i + 1, type, jzatt1, shuoming, qujian })),
);
