/*
 * Checks four pet rules on plain numbers, without a running game: refunds, experience totals, the
 * judgement of skill books and the order of the list.
 */
import { expect, it } from 'vitest';
import { refundOf, totalExp } from '../growth/refund';
import { petSort } from '../list/petOrder';
import { outlookOf } from '../skills/learning';

// An item is worth ten experience, cut to whole items: a first reset of 1234 gives 123, otherwise
// 75 per cent of 123 gives 92. The third row gives 28 because 100 * 0.29 is just below 29 in
// floating point.
it.each([
  [1234, true, 75, 123],
  [1234, false, 75, 92],
  [1000, false, 29, 28],
  [9, true, 100, 0],
])('refunds %i experience (first reset: %s, %i per cent) with %i items', (exp, isFirst, percent, items) => {
  expect(refundOf(exp, { isFirst, percent })).toBe(items);
});

it('counts the experience of the levels below the present one', () => {
  const curve = [10, 20, 40].map((exp, i) => ({ level: i + 1, exp }));
  // 10 and 20 for the two finished levels, plus the 5 already gained.
  expect(totalExp({ level: 3, exp: 5 }, curve)).toBe(35);
});

const skill = (group_id: number, type: number) => ({ goodsid: 10 * group_id + type, group_id, type });

it.each([
  ['first', []],
  ['known', [skill(2, 1), skill(1, 2)]],
  ['lower', [skill(1, 3)]],
  ['upgrades', [skill(1, 1)]],
  ['mayReplace', [skill(2, 3)]],
  ['replaces', [2, 3, 4, 5].map((group) => skill(group, 1))],
])('judges a book of the middle rank: %s', (outlook, learned) => {
  expect(outlookOf(skill(1, 2), learned)).toBe(outlook);
});

it.each([
  ['level', 0, [2, 1, 5, 4, 3, 7, 6, 8]],
  ['quality', 1, [1, 2, 3, 5, 4, 7, 6, 8]],
  ['evolution', 2, [2, 1, 4, 5, 3, 7, 6, 8]],
])('sorts by %s: favourites, other pets, then missing kinds by their contracts', (_, key, ids) => {
  const entry = (id: number, quality: number, level = 0, mark = 0, jinhua = 0) => ({
    kind: { id, quality, judge: id },
    pet: level ? { level, mark, jinhua, juexing: 0 } : null,
  });
  const missing = [entry(6, 1), entry(7, 1), entry(8, 3)];
  const owned = [entry(3, 3, 5), entry(4, 1, 30, 0, 2), entry(5, 1, 30), entry(1, 2, 1, 1), entry(2, 1, 9, 1)];
  // Only kind 7 has a contract, so it precedes 6.
  const sorted = petSort([...missing, ...owned], key, (item) => (item === 7 ? 1 : 0));
  expect(sorted.map(({ kind }) => kind.id)).toEqual(ids);
});
