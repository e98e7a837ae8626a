/*
 * Checks the rules behind the role window with small literal inputs: gem planning, exchange order
 * and filters, attribute titles, hero lookup and preview effects. The gem planner gets its item
 * rows from a table built here.
 */
import { describe, expect, it } from 'vitest';
import type { RoleRow } from '@/config/tables/roleRows';
import { detailLines } from '../detail/attributeRules';
import { type Candidate, inExchangeOrder, ledBy, passesFilters } from '../exchange/exchangeRules';
import { heroForms } from '../identity/identityRules';
import { effectSequence } from '../skills/preview/effectSequence';
import { planGems, type WornPiece } from './gemPlan';

describe('one-tap gems', () => {
  // LARGE and LARGE_TOO tie in type and jieshu; the first case expects 15 before 16 although 16 is
  // given first.
  const [GEAR, SMALL, LARGE, LARGE_TOO, BLUE] = [1, 13, 15, 16, 25];
  const gem = (type: number, jieshu: number) => ({ type, jieshu, cangku: 2 });
  const ROWS: Record<number, ReturnType<Parameters<typeof planGems>[2]>> = {
    [GEAR]: { type: 1001, jieshu: 1, baoshi: '401|3' },
    ...{ [SMALL]: gem(401, 3), [LARGE]: gem(401, 5), [LARGE_TOO]: gem(401, 5), [BLUE]: gem(402, 5) },
  };
  // These slots are special: CARD neither gives up its gem nor stops the others from being
  // emptied, and an open hole of DEMON gets no gem.
  const [CARD, DEMON] = [15, 11];
  // In the hole fields -1 means no hole, 0 an open empty one, and another number the entry of the
  // gem in it.
  const piece = (slot: number, baoshi_1: number, baoshi_2 = -1, baoshi_3 = -1): WornPiece => ({
    ...{ id: slot, entry: GEAR, index: 10_001_000 + slot, baoshi_1, baoshi_2, baoshi_3 },
  });
  const put = (uid: number, pos: number, entry: number) => ({ uid, pos, entry, is_equip: 1 });

  // biome-ignore format: a table
  it.each([
    ['the best gems first', [piece(1, 0, 0, 0)], [SMALL, LARGE_TOO, LARGE], { kind: 'inlay', lists: [[put(1, 1, LARGE), put(1, 2, LARGE_TOO), put(1, 3, SMALL)]] }],
    ['the lower slot first', [piece(2, 0, 0), piece(1, 0, SMALL, 0)], [SMALL, SMALL], { kind: 'inlay', lists: [[put(1, 1, SMALL), put(1, 3, SMALL)]] }],
    ['no gem of the type', [piece(1, 0), piece(2, SMALL)], [BLUE], { kind: 'inlay', lists: [] }],
    ['an unfillable card does not block removal', [piece(CARD, 0), piece(2, -1, SMALL)], [], { kind: 'remove', list: [{ uid: 2, pos: 2, is_equip: 1 }] }],
    ['cards keep their gems', [piece(CARD, SMALL)], [], { kind: 'remove', list: [] }],
    ['no holes but those of the demon king', [piece(1, -1), piece(DEMON, 0)], [SMALL], { kind: 'none' }],
  ])('%s', (_name, worn, gems, plan) => {
    expect(planGems(worn, gems.map((entry) => ({ entry, num: 1 })), (entry) => ROWS[entry])).toEqual(plan);
  });
});

describe('the exchange', () => {
  // The element equals the id, so filtering by element 3 can match only candidate 3.
  const one = (js_id: number, star: number, jihuo = 1, bansheng = 0): Candidate => ({
    record: { js_id, jihuo, bansheng, level: 1 },
    row: { star, att: js_id } as RoleRow,
  });

  it('lists the line-up, then companions and stars, then those not owned by id', () => {
    const all = [one(2, 6, 0), one(1, 4, 0), one(7, 5), one(3, 5), one(4, 4, 1, 1), one(5, 4), one(6, 5)];
    // 6 precedes 5 by stars, 4 leads the other owned ones by its bansheng, and 3 and 7 tie on
    // stars and go by id. 2 comes last despite its six stars, as it is not owned.
    expect(inExchangeOrder(all, [6, 5, 0]).map(({ record }) => record.js_id)).toEqual([6, 5, 4, 3, 7, 1, 2]);
  });

  it.each([
    [0, 5, [2, 3]],
    [0, 4, [1]],
    [2, 4, []],
    [3, 0, [3]],
  ])('filters by element %i and stars %i', (element, stars, ids) => {
    const passing = [one(1, 4), one(2, 5), one(3, 6)].filter(({ row }) => passesFilters(row, element, stars));
    expect(passing.map(({ record }) => record.js_id)).toEqual(ids);
  });

  it('empties the slot of a follower that takes the lead', () => {
    // 9 stood in slot 2, so that key disappears; the former leader 1 is not moved there.
    expect(ledBy({ 1: 1, 2: 9, 3: 12 }, 9)).toEqual({ 1: 9, 3: 12 });
  });
});

it('gives titles only to attribute groups that have a value', () => {
  const [late, early, basic] = [
    [9, 3],
    [4, 3],
    [20, 1],
  ].map(([id, group]) => ({ id: id!, group: group!, value: 5 }));
  // Lines go by group, then id, so 4 precedes 9. Group 2 holds just a zero and gets no title.
  expect(detailLines([late!, { id: 1, group: 2, value: 0 }, early!, basic!])).toEqual([
    { group: 1 },
    basic,
    { group: 3 },
    early,
    late,
  ]);
});

it.each([
  [{ 1: { jihuo: 1 }, 2: { jihuo: 0 } }, 1],
  [{ 1: { jihuo: 0 }, 2: { jihuo: 1 } }, 2],
  [{ 1: { jihuo: 1 }, 2: { jihuo: 1 } }, 1],
  [{ 2: { jihuo: 0 } }, 2],
])('finds the present hero in %j', (roles, hero) => {
  // The second number is the other of the pair, 3 - 1 = 2 or 3 - 2 = 1.
  expect(heroForms(roles)).toEqual([hero, 3 - hero]);
});

it('adds up the steps of a preview and pairs its sounds by position', () => {
  // Offsets add up over the steps, so x goes 20, then 20 + 20 = 40, and y stays at -10. Scale is
  // taken from each step alone.
  expect(effectSequence('7;1?20;2?10;2|7;1?20;0;0', '|boom')).toEqual([
    { id: 7, x: 20, y: -10, scale: 2, key: '7_0', sound: '' },
    { id: 7, x: 40, y: -10, scale: 0, key: '7_1', sound: 'boom' },
  ]);
  expect(effectSequence(7, '')).toEqual([]);
});
