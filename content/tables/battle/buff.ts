import { iconFor } from '#content/art/icons';
import { buffIcon } from '#content/art/signs';
import { ON_HIT } from '../kit/affixes';
import { BOONS, BURDENS } from '../kit/blessings';
import { BOARD_BUFFS } from '../kit/boardRuns';
import { FX } from '../kit/fx';
import { GROWN } from '../kit/skillValues';
import { STAGE_CURSES } from '../kit/stageEvents';
import { table } from '../kit/table';

const WEAKENS = 2;
/** Frame kinds: 1 strengthens, 2 weakens, 3 protects, 4 is special. */
const BUFFS: readonly (readonly [type: number, name: string, explain: string, effect?: number])[] = [
  [1, '力量', '攻击提高10%'],
  [1, '狂热', '攻击速度提高20%', FX.aura(1)],
  [3, '坚壁', '防御提高15%'],
  [3, '护盾', '吸收受到的伤害', FX.shieldAura],
  [1, '吸血', '造成伤害的3%转化为生命'],
  [1, '锐眼', '暴击率提高10%'],
  [3, '再生', '每秒恢复1%生命', FX.healAura],
  [4, '幸运', '掉落率提高10%'],
  [2, '灼烧', '每秒损失1%生命', FX.aura(1)],
  [2, '冰冻', '攻击速度降低40%', FX.aura(2)],
  [2, '麻痹', '有几率无法行动', FX.aura(3)],
  [2, '诅咒', '受到的治疗降低50%', FX.aura(8)],
  [2, '碎甲', '防御降低20%'],
  [2, '恐惧', '攻击降低15%'],
  [4, '时之沙', '技能冷却加快25%'],
  [2, '魔王凝视', '受到的伤害提高10%', FX.aura(8)],
];

/** By the id of the common buff. */
const OF_SKILLS: Readonly<Record<number, string>> = {
  1: '攻击提高',
  2: '攻击速度提高',
  3: '防御提高',
  6: '暴击率提高',
  7: '持续恢复生命',
  13: '防御降低',
  16: '受到的伤害提高',
};

/** Buffs that last for days, by their names on the server. */
const LASTING: readonly (readonly [bl_name: string, icon: number, name: string, explain: string])[] = [
  ['bl_exp', iconFor('expPotion', 5), '经验祝福', '击败怪物获得的经验提高50%'],
  ['bl_gold', iconFor('gold', 5), '财富祝福', '冒险获得的凡尼币提高30%'],
  ['bl_drop', iconFor('chest', 6), '寻宝祝福', '装备掉落率提高20%，并且更容易获得高品质的装备'],
  ['bl_attack', iconFor('sword', 6), '公会战旗', '全体角色攻击提高8%'],
  ['bl_tili', iconFor('stamina', 4), '月卡活力', '体力恢复速度提高25%'],
  ['bl_pet', iconFor('petFood', 4), '召唤兽盛宴', '召唤兽获得的经验提高40%'],
];

/** Buffs that the client knows by their ids: they feed the bars of two heroes. */
const KNOWN: readonly (readonly [id: number, icon: number, name: string, explain: string])[] = [
  [69, 1, '怒意', '怒意积满后进入暮色形态'],
  [70, 2, '暮色形态', '普通攻击得到强化'],
  [76, 15, '星能', '星能越多，技能越强'],
  [7076, 14, '星能耗尽', '暂时无法积蓄星能'],
];

export default table('buff', [
  ...KNOWN.map(([id, icon, buff_name, explain]) => ({ id, type: 4, icon, buff_name, explain, bl_name: '', texiao: 0 })),
  ...BUFFS.map(([type, buff_name, explain, texiao = 0], i) => ({
    id: i + 1,
    type,
    icon: i + 1,
    buff_name,
    explain,
    bl_name: '',
    texiao,
  })),
  ...BUFFS.map(([type, buff_name, explain], i) => ({
    ...{ id: ON_HIT + i + 1, type, icon: i + 1, buff_name, explain: `击中的目标${explain}`, bl_name: '', texiao: 0 },
  })).filter(({ type }) => type === WEAKENS),
  ...Object.entries(OF_SKILLS).map(([common, explain]) => {
    const [type, buff_name, , texiao = 0] = BUFFS[Number(common) - 1]!;
    return { id: GROWN + Number(common), type, icon: Number(common), buff_name, explain, bl_name: '', texiao };
  }),
  { id: 3006, type: 2, icon: 11, buff_name: '石化', explain: '变成石头，无法行动', bl_name: '', texiao: 0 },
  ...[...BOONS, ...STAGE_CURSES, ...Object.values(BOARD_BUFFS)].map((one) => ({
    id: one.buff,
    type: BURDENS.some(({ buff }) => buff === one.buff) || 'side' in one ? 2 : 1,
    icon: buffIcon(one.icon),
    buff_name: one.name,
    explain: one.explain,
    bl_name: '',
    texiao: 0,
  })),
  ...LASTING.map(([bl_name, icon, buff_name, explain], i) => ({
    id: i + 101,
    type: 4,
    icon,
    buff_name,
    explain,
    bl_name,
    texiao: 0,
  })),
]);
