import { table } from '../kit/table';

const SUITS = [
  ['霜语', '攻击提高5%', '暴击伤害提高15%', '普通攻击有10%几率冻结目标1秒'],
  ['屠龙者', '对首领伤害提高8%', '攻击提高12%', '生命低于50%时攻击速度提高30%'],
  ['魔王的遗产', '吸血提高3%', '技能伤害提高15%', '击败敌人后恢复5%生命'],
  ['神谕', '全属性提高5%', '技能冷却缩短10%', '释放终极技能后3秒内不受伤害'],
] as const;

export default table(
  'goods_att1',
  SUITS.map(([name, two, four, six], i) => ({
    id: i + 1,
    name,
    icon1: `tz_${i + 1}`,
    zuhe: '2|4|6',
    name2: `${name}·二`,
    name4: `${name}·四`,
    name6: `${name}·六`,
    des_2: two,
    des_4: four,
    des_6: six,
  })),
  1,
);
