import { table } from './kit/table';

/** Frame kinds: 1 strengthens, 2 weakens, 3 protects, 4 is special. */
const BUFFS: readonly (readonly [type: number, name: string, explain: string, effect?: number])[] = [
  [1, '力量', '攻击提高10%'],
  [1, '狂热', '攻击速度提高20%', 7101],
  [3, '坚壁', '防御提高15%'],
  [3, '护盾', '获得相当于生命20%的护盾', 7108],
  [1, '吸血', '造成伤害的3%转化为生命'],
  [1, '锐眼', '暴击率提高10%'],
  [3, '再生', '每秒恢复1%生命', 7106],
  [4, '幸运', '掉落率提高10%'],
  [2, '灼烧', '每秒损失1%生命', 7101],
  [2, '冰冻', '移动速度降低40%', 7102],
  [2, '麻痹', '有几率无法行动', 7103],
  [2, '诅咒', '受到的治疗降低50%', 7108],
  [2, '碎甲', '防御降低20%'],
  [2, '恐惧', '攻击降低15%'],
  [4, '时之沙', '技能冷却加快25%'],
  [4, '魔王凝视', '受到首领的伤害提高10%', 7108],
];

export default table(
  'buff',
  BUFFS.map(([type, buff_name, explain, texiao = 0], i) => ({
    id: i + 1,
    type,
    icon: i + 1,
    buff_name,
    explain,
    texiao,
  })),
);
