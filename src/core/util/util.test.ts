/*
 * Runs the utility classes on small literal inputs and compares their exact results, including the
 * codes they answer for null or unfit input. Console output is muted before each test and restored
 * after it, as looking up a row that isn't there logs. The holders of one-shot callbacks come from
 * one static pool, so that state outlasts a single test. The tests of dates build their expected
 * times from local dates, which makes them independent of the machine's time zone.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { ManualClock, setClock } from '@/engine/clock';
import { setRandom } from '@/engine/random';
import { aryUtils } from './aryUtils';
import { Dictionary } from './Dictionary';
import { judgeBrand } from './judgeBrand';
import { keyAry } from './keyAry';
import { objComPool } from './objComPool';
import { onceHandle } from './onceHandle';
import { projUtils } from './projUtils';
import { tsUtils } from './tsUtils';
import { xlsDataUtils } from './xlsDataUtils';

beforeEach(() => {
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
});
afterEach(() => {
  vi.restoreAllMocks();
  // The shuffling test sets constant draws, which must not reach later tests.
  setRandom();
});

describe('lists', () => {
  test('answer codes instead of throwing', () => {
    // An object that is no list; the cast gets it past the parameter types. It answers -2 where
    // null answers -1.
    const no = {} as never;
    expect([aryUtils.delObj(1, null), aryUtils.delObj(null, [1]), aryUtils.delObj(1, no)]).toEqual([-1, -1, -2]);
    expect([
      aryUtils.delPos(0, null),
      aryUtils.delPos(0, no),
      aryUtils.delPos(1, [1]),
      aryUtils.delPos(-1, [1]),
    ]).toEqual([-1, -2, 3, 4]);
    // Here the codes are the other way round: checkObjSize answers -1 for the plain object and -2
    // for null.
    expect([
      aryUtils.cleanAry(null),
      aryUtils.cleanAry(no),
      aryUtils.checkObjSize(no),
      aryUtils.checkObjSize(null),
    ]).toEqual([0, 0, -1, -2]);
    expect([aryUtils.getEle_back([]), aryUtils.getEle_front(null), aryUtils.unshift(null, 1)]).toEqual([null, null, 0]);
  });

  test('are changed in place', () => {
    const list = [0, 1, 2, 1, 3];
    expect([aryUtils.hasObj(list, 0), aryUtils.hasObj(list, 3)]).toEqual([false, true]);
    // Both 1s go, leaving [0, 2, 3]; delPos then takes out the 2, and pushSingle adds only the 4
    // because 3 is there already.
    expect(aryUtils.delObj(1, list)).toBe(2);
    expect(aryUtils.delPos(1, list)).toBe(0);
    aryUtils.pushSingle(list, 3);
    aryUtils.pushSingle(list, 4);
    expect(list).toEqual([0, 3, 4]);
    expect([aryUtils.cleanAry(list), list]).toEqual([3, []]);
  });

  test('shuffling draws from the whole list for each place', () => {
    setRandom(() => 0);
    expect(aryUtils.rand_ary([1, 2, 3, 4])).toEqual([2, 3, 4, 1]);
    // The result fits swapping each place, from the last to the first, with index floor(0.5 * 4) =
    // 2: [1,2,4,3], unchanged, [1,4,2,3], [2,4,1,3]. Drawing only from the places left would end
    // at [1,4,2,3].
    setRandom(() => 0.5);
    expect(aryUtils.rand_ary([1, 2, 3, 4])).toEqual([2, 4, 1, 3]);
  });
});

test('a pool beyond its limit keeps the first half and destroys the rest', () => {
  const pool = new objComPool<{ id: number }>((free, argument) => free ?? { id: argument as number });
  const destroyed: number[] = [];
  pool.regist_funcDestroy(({ id }) => destroyed.push(id));
  // All are made before any is returned, so the pool is empty each time and the argument becomes
  // the id.
  const objects = Array.from({ length: 11 }, (_, id) => pool.create(id)!);
  for (const object of objects.slice(0, 10)) pool.recycle(object);
  // Returned a second time, it isn't added again, so the pool stays at its limit of 10.
  pool.recycle(objects[0]!);
  expect(pool.poolLen()).toBe(10);
  // The eleventh makes 11 > 10, and the cut at floor(11 / 2) = 5 destroys the ids 5 to 10.
  pool.recycle(objects[10]!);
  expect(pool.pool.map(({ id }) => id)).toEqual([0, 1, 2, 3, 4]);
  expect(destroyed).toEqual([5, 6, 7, 8, 9, 10]);
  // The last free object comes out first; 99 is ignored because the create function returns a free
  // object unchanged.
  expect(pool.create(99)).toBe(objects[4]);
});

test('a one-shot callback runs what it still holds before it takes another', () => {
  const calls: unknown[] = [];
  const owner = { name: 'owner' };
  function note(this: unknown, argument: unknown) {
    calls.push([this, argument]);
  }
  const handle = onceHandle.createByFun(note, owner, 1);
  handle.setFun(note, null, 2);
  // With false the pending call with 2 is dropped, so only the one with 1 has run so far.
  handle.setFun(note, owner, 3, false);
  expect(calls).toEqual([[owner, 1]]);
  // The first run keeps the callback, the second clears it, and the third finds none.
  expect([handle.runFun(false), handle.runFun(), handle.runFun()]).toEqual([true, true, false]);
  expect(calls).toHaveLength(3);
  handle.setFun(note, owner);
  // Recycling forgets the callback without running it; the pool then hands out this same holder,
  // now empty.
  handle.recycle();
  expect(onceHandle.create()).toBe(handle);
  expect(handle.cacheFun()).toBeNull();
});

test('a keyed queue finds and removes the first entry of a key', () => {
  const queue = new keyAry<{ key: string; n: number }>();
  const gone: unknown[] = [];
  queue.setDestoryFun((entry, key, index) => gone.push([entry.n, key, index]));
  expect(queue.create()).toBeNull();
  for (const [n, key] of ['a', 'b', 'b'].entries()) expect(queue.push({ key, n })).toBe(n);
  expect(queue.msgGetByKey('b')?.n).toBe(1);
  // Only the first "b" goes, reported with its index 1; the unknown key "x" reports nothing.
  queue.remove('b');
  queue.remove('x');
  expect([queue.msgGetByKey('b')?.n, queue.msgGetByKey('x'), queue.lenQueue(), gone]).toEqual([
    2,
    null,
    2,
    [[1, 'b', 1]],
  ]);
});

test('values are checked for their kind', () => {
  const { I } = tsUtils;
  expect(['12', '12a', null, undefined, 5, '', '1e3', Number.NaN].map((value) => I.checkNum(value))).toEqual([
    1, 0, -1, -1, 1, 0, 1, 0,
  ]);
  expect([I.checkStr(5), I.checkNumOrStr('a'), I.checkNumOrStr(true), I.checkBoolean(false)]).toEqual([0, 1, 0, 1]);
  expect([I.toNumber('x', 7), I.argNum('x'), I.argNum('3')]).toEqual([7, 0, 3]);
});

test('times of day and date texts are local', () => {
  expect(tsUtils.dayTime(new Date(2026, 0, 15, 1, 2, 3).getTime())).toBe(3723);
  setClock(new ManualClock()).wallStart = new Date(2026, 0, 15, 0, 1).getTime();
  expect(tsUtils.dayTime_cur()).toBe(60);
  const start = new Date(2026, 0, 5).getTime();
  // All four spellings mean local midnight, since dashes are turned into slashes before parsing.
  for (const text of ['2026-01-05', '2026-1-5', '2026/01/05', '2026-01-05 00:00:00']) {
    expect(xlsDataUtils.parse_timeStamp('at', { at: text })).toBe(start);
  }
  // The T after the day prevents that rewriting, so the Z keeps its meaning of universal time.
  expect(tsUtils.I.timeStamp('2026-01-05T00:00:00Z')).toBe(Date.UTC(2026, 0, 5));
  expect([xlsDataUtils.parse_timeStamp('at', { at: '没有' }), xlsDataUtils.parse_timeStamp('at', null)]).toEqual([
    0, 0,
  ]);
});

test('a table becomes row objects; caption rows are left out', () => {
  class Row {
    name = '';
    parse(row: { name: string }) {
      this.name = row.name;
    }
  }
  const rows: Record<string, Row> = {};
  // Number('') is 0, so the empty key is left out only because isNum refuses blank text.
  xlsDataUtils.parse_xls({ 1: { name: 'a' }, id: { name: '名字' }, '': { name: '' } }, rows, Row);
  expect(Object.keys(rows)).toEqual(['1']);
  expect([xlsDataUtils.xls_getMsg(rows, 1)?.name, xlsDataUtils.xls_getMsg(rows, 2)]).toEqual(['a', null]);
});

test('a dictionary lists whole numbers first', () => {
  const all = new Dictionary<number | null>();
  for (const key of ['b', 2, 'a', 1]) all.add(key, null);
  // The text '1' and the number 1 are the same key, so this replaces the null.
  all.add('1', 5);
  const seen: string[] = [];
  // push returns the new length, so the third key yields false and ends the walk.
  all.foreach((key) => seen.push(key) < 3);
  expect(seen).toEqual(['1', '2', 'b']);
  expect([all.toString(), all.count(), all.has('a'), all.find('c'), all.has('toString')]).toEqual([
    '1->5\n2->null\nb->null\na->null',
    4,
    true,
    undefined,
    false,
  ]);
  all.clear();
  expect(all.toString()).toBe('');
});

// Some agents fit several brands, so precedence counts: iPhone wins over huawei, and "min sm-g900"
// must not pass for mi.
test.each([
  ['mozilla iphone huawei', 'iPhone'],
  ['HONOR 20', 'Huawei'],
  ['pacm00', 'Oppo'],
  ['Redmi Note', 'mi'],
  ['mi 10', 'mi'],
  ['MIX 2S', 'mi'],
  ['min sm-g900', 'Samsung'],
  ['walgreens', 'LG'],
  ['pixel', '其他型号手机'],
])('%s is made by %s', (agent, brand) => {
  expect(judgeBrand(agent)).toBe(brand);
});

test('a curve ends where it should', () => {
  const at = (t: number) => projUtils.bsPos(0, 0, 10, 20, 20, 0, t);
  // Values of t outside 0..1 are clamped to the ends; at 0.5, x is 0.5 * 10 + 0.25 * 20 = 10 and y
  // is 0.5 * 20 = 10.
  expect([at(-1), at(0.5), at(1.5)].map(({ x, y }) => [x, y])).toEqual([
    [0, 0],
    [10, 10],
    [20, 0],
  ]);
});
