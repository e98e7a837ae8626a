import { translated } from '../text/GetTextUtil';

// Part names by item type, each list from the first type of its family on.

export const SHENQI_PART_NAME_DIC = translated(['神剑', '神甲', '神盔', '神链', '神戒', '神靴']);
// biome-ignore format: one family
export const CHENGSHEN_PART_NAME_DIC = translated([
  '圣剑', '圣甲', '圣盔', '圣链', '圣镯', '圣戒', '圣带', '圣靴', '圣翼', '圣印', '圣珠', '圣冠',
]);
// biome-ignore format: one family
export const MOQI_PART_NAME_DIC = translated([
  '魔刃', '魔铠', '魔盔', '魔链', '魔镯', '魔戒', '魔带', '魔靴', '魔瞳', '魔印',
]);
// biome-ignore format: one family
export const EQUIP_PART_NAME_DIC = translated({
  1: '武器', 2: '衣服', 3: '头盔', 4: '项链', 5: '手镯', 6: '戒指', 7: '腰带', 8: '鞋子', 9: '护符', 10: '勋章', 11: '披风',
  12: '护肩', 13: '面甲', 14: '翅膀', 15: '坐骑', 16: '时装', 23: '符文',
});
export const EQUIP_PART_13X = translated(['攻击符文', '防御符文', '生命符文']);
// biome-ignore format: one family
export const EQUIP_PART_15X = translated([
  '龙角', '龙鳞', '龙爪', '龙牙', '龙翼', '龙骨', '龙心', '龙血', '龙瞳', '龙珠',
]);
// biome-ignore format: one family
export const EQUIP_PART_100X = translated([
  '武器', '衣服', '戒指', '护手', '项链', '鞋子', '头盔', '腰带', '神之瞳', '卡牌', '护石',
]);
// biome-ignore format: one family
export const EQUIP_PART_3001X = translated([
  '天神之剑', '天神战甲', '天神头盔', '天神项链', '天神手镯', '天神戒指', '天神腰带', '天神战靴',
]);
// biome-ignore format: one family
export const EQUIP_PART_3101X = translated([
  '天神之翼', '天神护肩', '天神披风', '天神徽记', '天神宝珠', '天神圣杯', '天神权杖', '天神王冠',
]);

interface Family {
  from: number;
  to: number;
  name: string | (() => Readonly<Record<number, string>>);
  /** The type that the first name stands for; `from` without it. */
  first?: number;
}

// The first family that holds the type counts.
const FAMILIES: readonly Family[] = [
  { from: 17, to: 22, name: SHENQI_PART_NAME_DIC },
  { from: 41, to: 52, name: CHENGSHEN_PART_NAME_DIC },
  { from: 60, to: 69, name: MOQI_PART_NAME_DIC },
  { from: 5101, to: 5120, name: '神兵' },
  { from: 5201, to: 5220, name: '灵魂' },
  { from: 5301, to: 5320, name: '元素' },
  { from: 5401, to: 5420, name: '魂器' },
  { from: 5501, to: 5520, name: '遗物' },
  { from: 5601, to: 5620, name: '泰坦' },
  { from: 31, to: 40, name: '战神' },
  { from: 0, to: 23, name: EQUIP_PART_NAME_DIC },
  { from: 131, to: 133, name: EQUIP_PART_13X },
  { from: 151, to: 160, name: EQUIP_PART_15X },
  { from: 1001, to: 1009, name: EQUIP_PART_100X },
  { from: 1015, to: 1015, name: EQUIP_PART_100X, first: 1006 },
  { from: 1017, to: 1017, name: EQUIP_PART_100X, first: 1007 },
  { from: 1101, to: 1199, name: '星灵' },
  { from: 1201, to: 1299, name: '月魂' },
  { from: 3001, to: 3008, name: EQUIP_PART_3001X },
  { from: 3101, to: 3108, name: EQUIP_PART_3101X },
];

const fixed = translated(
  Object.fromEntries(FAMILIES.flatMap(({ name }) => (typeof name === 'string' ? [[name, name]] : []))),
);

/** The part name of an equipment type; empty for a type that has none. */
export function equipPart(type: number): string {
  const family = FAMILIES.find(({ from, to }) => type >= from && type <= to);
  if (!family) return '';
  const { name, first = family.from } = family;
  return (typeof name === 'string' ? fixed()[name] : name()[type - first]) ?? '';
}
