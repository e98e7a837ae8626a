/*
 * Checks the attribute texts from id and raw value to the finished string. The registry is filled
 * once, before the tests, with four forge rows and a list of quality factors that the formatters
 * look up when called. Tables run each formatter over ids picked for its branches; the later tests
 * cover entry strings, name lookups and the summing of rows.
 */
import { beforeAll, expect, test } from 'vitest';
import { provide, type Registry } from '../registry';
import { AType1 } from './AType1';
import { AttributeType } from './AttributeType';
import { NewAttributeType } from './NewAttributeType';

beforeAll(() => {
  const names = { 1: '攻击X', 3: '暴击率+x%', 5: 'X点护甲', 9: '嘲讽' };
  const attrIdData = Object.fromEntries(Object.entries(names).map(([id, name]) => [id, { name }]));
  // Indexed by quality: 3 gives 1.5, so 1000 becomes 1500, while the default 0 gives 500.
  const factors = [0.5, 0.5, 1, 1.5, 2, 2.5, 5, 10];
  provide({
    LocalConfig: { mStove: { attrIdData } },
    L_Item: { getPer: (quality: number) => factors[quality] },
  } as unknown as Partial<Registry>);
});

test.each<[Parameters<typeof AttributeType.getTypeAttr>, string]>([
  [[11, 1250], '12.5%攻击'],
  [[11, 1250, 2], '攻击：12.5%'],
  [[4, '300'], '3%暴击'],
  [[5, 300], '300暴击伤害'],
  [[8, 30, 2], '生命恢复：30'],
  [[9, 1], ''],
  [[10, 1], ''],
  [[0, 1], ''],
])('base attribute %j: %s', (args, wanted) => {
  expect(AttributeType.getTypeAttr(...args)).toBe(wanted);
});

// For id 22, 1250 is 12.5, cut to 12 and doubled to 24; id 11 is not a multiplied one and keeps
// 12.5. Id 128 is a count and is not divided by 100.
test.each<[Parameters<typeof AttributeType.getTypeExt>, string]>([
  [[22, 1250, 2], '石化概率：24%'],
  [[22, 1250], '石化概率：12.5%'],
  [[11, 1250, 2], '攻击加成：12.5%'],
  [[20, 1250, 1, '+'], '减伤比例+12.5%'],
  [[71, 1234], '残血时无敌12.34%'],
  [[128, 5], '五倍爆率永久增加：5'],
  [[2023, 100], '收藏生命加成：1%'],
  [[24, 5], ''],
  [[26, 5], ''],
  [[60, 5], ''],
])('extended attribute %j: %s', (args, wanted) => {
  expect(AttributeType.getTypeExt(...args)).toBe(wanted);
});

test.each<[Parameters<typeof AType1.getTypeAttr>, string]>([
  [[1, 201], '攻击加成:2.01%'],
  [[1, 201.9], '攻击加成:2.01%'],
  [[26, 1000, 3], '天启攻击:1500'],
  [[26, 1000], '天启攻击:500'],
  [[32, 70], '国战特殊防御:70'],
  [[52, 1500], '横剑击冷却:1.5秒'],
  [[48, 250], '暴击率:2.5%'],
  [[64, 12.5], '攻击叠加攻速:0.125%'],
  [[0, 1], '无'],
])('special attribute %j: %s', (args, wanted) => {
  expect(AType1.getTypeAttr(...args)).toBe(wanted);
});

test('base attributes of equipment', () => {
  expect(AType1.getAttrNameAndValue('14;350')).toBe('暴击:3.5%');
  expect(AType1.getAttrNameAndValue('9;350')).toBe('');
  expect(AType1.getAttrNameAndValue1('5;350')).toBe('暴伤到达350即可激活');
});

test('names by id and by field, values by id', () => {
  // The empty key counts as id 0, whose text has no colon to cut at; 'constructor' must not find
  // what plain objects inherit.
  expect(['10', 'dam', 0, '', 'constructor', 'nothing'].map(AttributeType.getEXNameByAttr)).toEqual([
    '暴击率',
    '减伤比率',
    '',
    '',
    '',
    '',
  ]);
  expect(Object.keys(AttributeType.EX_ATTR_LIST)).toHaveLength(39);
  expect(AttributeType.getEXAttr(1, ['11;50', '1;7', '1;8'])).toBe(7);
  expect(AttributeType.getEXAttr(2, ['11;50'])).toBe(0);
});

test('attributes of the forge table are written as their rows say', () => {
  expect(NewAttributeType.getType(3, 1234)).toBe('暴击率+12.3%');
  expect([NewAttributeType.getTypeName(5), NewAttributeType.getTypeValue(3, 1200)]).toEqual(['点护甲', '12']);
  expect([
    NewAttributeType.getType(8, 1),
    NewAttributeType.getTypeName(8),
    NewAttributeType.getTypeValue(8, 1),
  ]).toEqual([null, null, null]);
  expect(NewAttributeType.getTeShuAtt({ shuxing_type: '5;7|8;1' })).toEqual(['7点护甲', null]);
  expect(NewAttributeType.getAttributesort(7)).toBe('冒险加持');
  expect([0, 8].map(NewAttributeType.getAttributesort)).toEqual(['', '']);
});

test('further rows raise what the first one has', () => {
  const row = { shuxing_type: '5;100|3;50' };
  // Only the first entry of a further row counts: 50 + 25 = 75 is written as 0.8, and "5;1" is
  // ignored. Id 1 is not in the first row, so it adds nothing.
  expect(NewAttributeType.getTeShuAttCalc(row, { shuxing_type: '3;25|5;1' }, null, { shuxing_type: '1;9' })).toEqual([
    '暴击率+0.8%',
    '100点护甲',
  ]);
});
