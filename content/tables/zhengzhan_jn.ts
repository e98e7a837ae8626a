/*
 * Builds skill rows from short tuples of name, text and value.
 */
import { table } from './kit/table';

/**
 * Position sets id and icon, so append new skills: inserting one renumbers those after it.
 */
const SKILLS = [
  ['急行军', '移动速度提高+Y%', 10],
  ['铁律', '全队防御提高+Y%', 12],
  ['战利品', '凡尼币获取提高+Y%', 15],
  ['先登', '首次攻击伤害提高+Y%', 50],
  ['不眠', '每秒恢复+Y点能量', 2],
  ['死守', '生命低于30%时减伤+Y%', 25],
] as const;

export default table(
  'zhengzhan_jn',
  SKILLS.map(([name, text, value], i) => ({
    id: i + 1,
    skill_name: name,
    skill_name2: `征战·${name}`,
    skill_icon: String(i + 1),
    skill_xxsm: text,
    num_x1: value,
    num_x2: 0,
  })),
);
