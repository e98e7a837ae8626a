import { beforeAll, describe, expect, it, vi } from 'vitest';
import { loadSampleTables } from '#test/kit/tables';
import { provide } from '@/core/registry';
import { LocalConfig } from '../archive/LocalConfig';
import { L_Item } from './L_Item';
import type { GoodsRow } from './rows';

const item = (row: Partial<GoodsRow>) => new L_Item().parse({ id: 1, ...row } as GoodsRow);

it('scales stats by quality, and adds only to those of a given quality', () => {
  const sword = item({ maxdc: 100, mindc: 7, quality: 2 });
  expect([sword.getMaxDc(), sword.getMaxDc(0, 100), sword.getMaxDc(3, 100), sword.getMaxDc('7')]).toEqual([
    100, 100, 300, 1000,
  ]);
  expect([sword.getMinDc(3), sword.getMinDc(1), sword.getMinDc(8)]).toEqual([10, 3, 0]);
});

it('has every column of its row, some under another name, and numbers where they came as text', () => {
  const same = { name: '剑', icon2: 7, huanhua: '1;2', tipEff: '7001;2', lihui: '8;1' };
  const row = { ...same, des3: '商店', maxhp: '30', price: '5' };
  expect(item(row as never)).toMatchObject({ ...same, baseid: 1, desc3: '商店', addhp: 30, price: 5 });
});

it('adds up the combat power', () => {
  provide({ OtherUtil: { getOtherFight: () => 1.5 } } as never);
  const blade = item({ maxdc: 10, maxdef: 4, maxhp: 30, quality: 2, attributealltype: '26;3|27;9|26;25' });
  // 0.05 × 30 + 5 × 10 + 5 × 4 + 0.1 × 25 + 0.1 × 9
  expect(blade.getFight()).toBe(75);
  expect(item({ attributealltype: 0 }).attributealltype).toBe('');
});

it('has different colours for numbers and markup in quality 7', () => {
  const relic = item({ name: '神谕', quality: 7 });
  expect([relic.getUbbName(), relic.getColor(), relic.getUbbQuanlitColor(4)]).toEqual([
    '[color=#ff00c6]神谕[/color]',
    0x64b6ec,
    '史诗',
  ]);
});

it('reads composite columns, and is silent about empty ones but for statues', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const plain = item({ need_level: '', jzsx: '' });
  expect([plain.getNeedlevelType(), plain.getNeedlevelValue(), plain.jzsx_x1_type()]).toEqual([0, 0, 0]);
  expect([plain.get_dxsm_x1(), plain.get_roleskill_x1()]).toEqual(['', undefined]);
  expect(warn).toHaveBeenCalledTimes(2);
  const statue = item({ need_level: '2;3', jzsx: '103;1;4', roleskill: '18;2', level: 4 });
  expect([statue.getNeedlevelType(), statue.getNeedlevelValue(), statue.jzsx_x3_space()]).toEqual([2, 3, 4]);
  expect([statue.get_roleskill_x1(), statue.get_roleskill_x2(), statue.isDIAOXIANG()]).toEqual([18, 2, true]);
});

it.each<[type: number, kinds: string[]]>([
  [0, []],
  [50, ['isRoleEquip']],
  [15, ['isRoleEquip', 'isZhuzaiEquip']],
  [1015, ['isRoleEquip', 'isCommonEquip']],
  [1010, []],
  [3108, ['isTSEquip']],
  [5601, ['isTaiTan']],
])('type %i is %j', (type, kinds) => {
  const row = item({ type });
  // biome-ignore format: one block
  const tests = ['isRoleEquip', 'isCommonEquip', 'isZhuzaiEquip', 'isMoqiEquip', 'isXingEquip', 'isYuehunEquip',
    'isTSEquip', 'isSSEquip', 'isShenbing', 'isLingHun', 'isYuanSu', 'isHunQi', 'isYiWu', 'isTaiTan'] as const;
  expect(tests.filter((test) => row[test]())).toEqual(kinds);
});

describe('the warehouse filters', () => {
  beforeAll(loadSampleTables);
  // A worn sword, a stored armour, a second sword, an attack gem.
  const owned = [
    { entry: 320002, page: 1, att1: '2', att3: '1;3' },
    { entry: 320001, page: 0, att1: '', att3: '3' },
    { entry: 320101, page: 1, att1: '2', att3: ' ' },
    { entry: 410001, page: 1 },
  ];
  const entries = (items: readonly { entry: number }[]) => items.map((one) => one.entry);

  it('narrow by tab and type, worn equipment first', () => {
    expect(entries(LocalConfig.dealCangkuSx(owned, 1, 0))).toEqual([320001, 320002, 320101]);
    expect(entries(LocalConfig.dealCangkuSx(owned, 1, 1001))).toEqual([320001, 320101]);
    expect(entries(LocalConfig.dealCangkuSx(owned, 2, 0))).toEqual([410001]);
    expect(LocalConfig.dealCangkuSx(owned, 0, 0).length).toBe(4);
  });

  it('narrow by suit and by every one of the attributes', () => {
    expect(entries(LocalConfig.ScreenSuit(owned, 2))).toEqual([320002, 320101]);
    expect(entries(LocalConfig.ScreenAtt(owned, [3]))).toEqual([320002, 320001]);
    expect(entries(LocalConfig.ScreenAtt(owned, [3, 1]))).toEqual([320002]);
    expect(LocalConfig.ScreenAtt(owned, [])).toEqual(owned);
  });

  it('offer the shared choices before those of a tab', () => {
    vi.spyOn(console, 'log').mockImplementation(() => {});
    const names = (rows: readonly { name: string }[]) => rows.map((row) => row.name).slice(0, 3);
    expect(names(LocalConfig.getCangkuSxArr(1))).toEqual(['全部', '武器', '衣服']);
    expect([names(LocalConfig.getCangkuSxArr(0)), names(LocalConfig.getMoWangSxArr(0))]).toEqual([
      ['全部', '全部'],
      ['全部', '全部'],
    ]);
    expect(names(LocalConfig.getCangkuSxArr(9))).toEqual(['全部']);
    const slots = LocalConfig.getMoWangSxArr(1);
    expect([slots.length, slots[8]]).toEqual([9, { id: 9, type: 1, type_1: 1008, name: '腰带', png: 8 }]);
  });
});
