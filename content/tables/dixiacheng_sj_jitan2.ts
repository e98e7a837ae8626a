import { table } from './kit/table';

/** Blessings of the dungeon's altars, in four qualities. */
const BLESSINGS = [
  ['利刃', 1, '攻击提高5%'],
  ['厚甲', 1, '防御提高5%'],
  ['强健', 1, '生命提高5%'],
  ['疾步', 2, '移动速度提高10%'],
  ['连击', 2, '普通攻击有15%几率再次攻击'],
  ['荆棘', 2, '反弹10%受到的伤害'],
  ['烈焰之心', 3, '火属性伤害提高20%'],
  ['寒冰之心', 3, '水属性伤害提高20%'],
  ['吸魂', 3, '击败敌人恢复2%能量'],
  ['时之祝福', 4, '技能冷却缩短15%'],
  ['不死鸟', 4, '倒下时恢复50%生命，每次冒险一次'],
  ['魔王契约', 4, '攻击提高50%，生命降低30%'],
] as const;

export default table(
  'dixiacheng_sj_jitan2',
  BLESSINGS.map(([name, pinzhi, explain1], i) => ({ id: i + 1, name, pinzhi, explain1, png: String(i + 1) })),
);
