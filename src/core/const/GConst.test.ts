/*
 * Checks the static helpers of `GConst` and the numbers in `DefConst` without a real bag or item
 * tables. The equipment tests feed it item rows from `row` and worn pieces from `containers`, both
 * registered through `provide` before each test. A test fills `containers` step by step, and the
 * same question is then asked again with a different answer.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { LoadConst } from '../launch/LoadConst';
import { provide, type Registry } from '../registry';
import { DefConst } from './DefConst';
import { GConst } from './GConst';

// The empty names pin the edges of the ranges: 1015 and 1017 have a name while 1016 between them
// has none, and 5120 is named but 5121 isn't.
test.each([
  [17, '神剑'],
  [20, '神链'],
  [23, '符文'],
  [3, '头盔'],
  [35, '战神'],
  [52, '圣冠'],
  [60, '魔刃'],
  [133, '生命符文'],
  [160, '龙珠'],
  [1009, '神之瞳'],
  [1015, '卡牌'],
  [1016, ''],
  [1017, '护石'],
  [24, ''],
  [1150, '星灵'],
  [1299, '月魂'],
  [3008, '天神战靴'],
  [3101, '天神之翼'],
  [5120, '神兵'],
  [5121, ''],
  [5620, '泰坦'],
])('equipment type %d is "%s"', (type, name) => {
  expect(GConst.getEquipPart(type)).toBe(name);
});

const kinds = { 5101: 'isShenbing', 3101: 'isTSEquip', 3008: 'isTSEquip', 10001: 'isSSEquip', 9: '' };

/** A row whose type is the item's id and whose power is the record's quality. */
function row(type: number) {
  // The cast only satisfies the compiler; the lookup uses the real number, and an id missing from
  // `kinds` matches no kind.
  const is = (kind: string) => () => kinds[type as 9] === kind;
  const names = ['isShenbing', 'isLingHun', 'isYuanSu', 'isHunQi', 'isYiWu', 'isTaiTan', 'isTSEquip', 'isSSEquip'];
  return { type, getFight: (quality: number) => quality, ...Object.fromEntries(names.map((name) => [name, is(name)])) };
}

const worn = (entry: number, quality: number, l = 0) => ({ entry, quality, t2: 0, l });
let containers: Record<number, Record<number, object>>;

/**
 * Reads `containers` at call time, so a test may fill it after `provide` has run. A missing
 * container gives null, which differs from an empty one.
 */
class Bag {
  getContainer(container: number) {
    return containers[container] ?? null;
  }
}

beforeEach(() => {
  containers = {};
  provide({ LocalConfig: { getItemLInfo: row }, _BagService: Bag } as unknown as Partial<Registry>);
});

test('a divine weapon beats an empty slot and weaker pieces that aren’t locked', () => {
  const mine = worn(5101, 5);
  expect(GConst.isZB_Upper(mine)).toBe(1);
  containers[7] = {};
  expect(GConst.isZB_Upper(mine)).toBe(1);
  containers[7] = { 5101: worn(5101, 4) };
  expect(GConst.isZB_Upper(mine)).toBe(1);
  // Quality 4 would lose to 5, so only the lock `l` = 1 turns the answer to 2.
  containers[7] = { 5101: worn(5101, 4, 1) };
  expect(GConst.isZB_Upper(mine)).toBe(2);
  // A tie isn't better: the comparison is strict.
  containers[7] = { 5101: worn(5101, 5) };
  expect(GConst.isZB_Upper(mine)).toBe(2);
  expect(GConst.isZB_Upper(worn(9, 9))).toBe(2);
});

test('sky-god equipment has slots of its own', () => {
  expect(GConst.isTS_Upper(worn(3101, 5))).toBe(2);
  // Type 3101 looks in slot 3101 - 1092 = 2009, and 3008 in 3008 - 1000 = 2008.
  containers[5] = { 2009: worn(3101, 9), 2008: worn(3008, 1) };
  expect(GConst.isTS_Upper(worn(3101, 5))).toBe(2);
  expect(GConst.isTS_Upper(worn(3008, 5))).toBe(1);
  containers[0] = { 10001: worn(10001, 1) };
  expect(GConst.isSS_Upper(worn(10001, 5))).toBe(1);
});

test('the game module takes over the start-up values', () => {
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  Object.assign(LoadConst, { STAGE_REAL_WIDTH: 1560, myId: 77, IS_CREATE: true });
  GConst.LoadToMainBridge();
  expect([GConst.STAGE_REAL_WIDTH, GConst.myId, GConst.IS_CREATE]).toEqual([1560, 77, true]);
  log.mockRestore();
});

test('copying a message touches neither methods nor the prototype', () => {
  class Record {
    hp = 1;
    heal() {
      return this.hp;
    }
  }
  const record = new Record();
  // `JSON.parse` makes `__proto__` an own key, whereas an object literal would set the prototype
  // and leave nothing to copy.
  const message = JSON.parse('{"hp":5,"mp":2,"heal":1,"__proto__":{"evil":1}}');
  expect(GConst.parseJsonToObj(record, message)).toBe(record);
  expect([record.heal(), 'evil' in record, Object.keys(record)]).toEqual([5, false, ['hp', 'mp']]);
  expect(GConst.parseJsonToObj(null, { a: 1 })).toEqual({ a: 1 });
  // Integer-like keys come first in ascending order, then `b`, hence 2, 3, 1.
  expect(GConst.parseObjToArr({ b: 1, 2: 3, 1: 2 })).toEqual([2, 3, 1]);
});

test('no confirm dialog is skipped at first', () => {
  expect(DefConst.ALERT_LIST).toEqual(new Array(25).fill(false));
});

test('a number lights one red point only', () => {
  const beginnings = /^(RP_|NEW_ACTIVE_|RES|XINGHONG_|GQBB_|CJHD_|WX_)/;
  // Button ids and question kinds reuse small numbers, so only names with a red-point beginning
  // are compared.
  const numbers = Object.entries(DefConst).flatMap(([name, value]) => (beginnings.test(name) ? Number(value) : []));
  // Keeps the second and later occurrences, in the order of declaration.
  const shared = numbers.filter((number, i) => numbers.indexOf(number) !== i);
  expect(numbers.length).toBeGreaterThan(100);
  // Two that are one on purpose.
  expect(shared).toEqual([DefConst.WX_GIFT, DefConst.RP_BGACTIVITY_BOX_1]);
});
