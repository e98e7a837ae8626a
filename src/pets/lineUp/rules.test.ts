/*
 * Checks the pure rules of the line-up windows with small tables: choosing for a slot, ordering
 * candidates, moving gems, reading presets and pricing skills. The expected values record how
 * ties, gaps and missing data are settled.
 */
import { expect, it } from 'vitest';
import { aliveFirst, petOrder, slottedFirst } from '@/ui/roster/orders';
import { choiceOf, choose, type Slots } from '@/ui/roster/slots';
import { inlays, pooledGems, removals } from './presets/gemMoves';
import { getYsID, readPresets } from './presets/presetRecords';
import { costOf } from './tips/skillLines';

const [A, B, C] = [11, 12, 13];

// A slot that loses its holder keeps its key with 0. In the swap B comes from slot 2, so A goes
// there; in the move slot 3 was empty, so slot 1 is left with 0.
it.each<[string, Slots, number, number, string, Slots]>([
  ['puts on', { 1: A }, 2, B, 'putOn', { 1: A, 2: B }],
  ['fills a slot given as 0', { 1: A, 2: 0 }, 2, B, 'putOn', { 1: A, 2: B }],
  ['takes off', { 1: A, 2: B }, 2, B, 'takeOff', { 1: A, 2: 0 }],
  ['replaces', { 1: A }, 1, C, 'replace', { 1: C }],
  ['swaps', { 1: A, 2: B }, 1, B, 'replace', { 1: B, 2: A }],
  ['moves into an empty slot', { 1: A, 2: B }, 3, A, 'replace', { 1: 0, 2: B, 3: A }],
])('a choice %s', (_, slots, slot, id, choice, next) => {
  expect([choiceOf(slots, slot, id), choose(slots, slot, id)]).toEqual([choice, next]);
});

it('orders the candidates by the rule of the mode', () => {
  const one = (id: number, grade: number, favourite = 0, level = 1) => ({ id, grade, favourite, level, entry: id });
  const all = [one(1, 4), one(2, 5), one(3, 4, 1), one(4, 5, 0, 9), one(5, 4), one(6, 6)];
  const slots = { 1: 5, 2: 1 };
  // toSorted leaves `all` as it is, so each order starts from the same sequence.
  const ids = (order: (a: (typeof all)[0], b: (typeof all)[0]) => number) => all.toSorted(order).map(({ id }) => id);
  expect(ids(slottedFirst(slots))).toEqual([1, 5, 3, 6, 2, 4]);
  // Character 5 is in a slot but counts as fallen, so it goes last. The favourite 3 gains nothing
  // here, and 4 precedes 2 of the same grade by its level.
  expect(ids(aliveFirst(slots, (id) => id === 5))).toEqual([1, 6, 4, 2, 3, 5]);
  expect(ids(petOrder(slots))).toEqual([1, 5, 3, 6, 4, 2]);
});

it('moves the best gems of both pieces into the empty holes of the same number', () => {
  const worn = { id: 1, baoshi_1: 51, baoshi_2: 31, baoshi_3: -1 };
  const incoming = { id: 2, baoshi_1: 32, baoshi_2: 0, baoshi_3: 41 };
  // Dividing by 10 makes 51 a level 5 gem and both 32 and 31 level 3. The 0 and the -1 don't enter
  // the pool.
  const gems = pooledGems(worn, incoming, (gem) => Math.floor(gem / 10));
  expect(gems).toEqual([51, 41, 32, 31]);
  expect(removals(incoming, 0).map(({ pos }) => pos)).toEqual([1, 3]);
  // Gems and holes are matched by number: 51 goes into hole 1 and 32 into hole 3. Hole 2 holds -1,
  // so 41 is left out rather than passed on to the next hole.
  const placed = inlays({ id: 2, baoshi_1: 0, baoshi_2: -1, baoshi_3: 0 }, gems);
  expect(placed.map(({ pos, entry }) => [pos, entry])).toEqual([
    [1, 51],
    [3, 32],
  ]);
});

it('repairs loaded presets and fills gaps among their ids', () => {
  const table = {
    1: { name: 'a b', jiayuan_jz_id: 3 },
    3: { name: 'ok', equip: { 1001: 7, 1002: 8 }, jiayuan_jz_id: 2 },
    4: { name: '阵容3' },
    5: {},
  };
  // Preset 1 loses its name because of the space, and its plan 3 becomes 1 because it has no
  // equipment. Preset 4 keeps a name that looks like the default of 3.
  const presets = readPresets(table, (uid) => uid === 7);
  expect(presets).toMatchObject([
    { id: 1, name: '阵容1', js: {}, equip: undefined, jiayuan_jz_id: 1 },
    { id: 3, name: 'ok', jiayuan_jz_id: 2 },
    { id: 4, name: '阵容3' },
    { id: 5, name: '阵容5' },
  ]);
  // Uid 8 fails the test and is dropped. Of the ids 1, 3, 4 and 5 the first gap is 2.
  expect([presets[1]!.equip, getYsID(presets.map(({ id }) => id))]).toEqual([{ 1001: 7 }, 2]);
});

it.each([
  [0, 0, '无消耗', '12s'],
  [1, 2, '无消耗', '9s'],
  [2, 0, '15', '无冷却'],
])('a skill at oath %i after %i awakenings costs %s and waits %s', (ming, jx_num, energy, cooldown) => {
  // Oath 1 picks 10000 and the second awakening takes off 1000, which leaves 9s. Oath 2 has no
  // third `cd` entry, hence no cooldown.
  expect(costOf({ energy: '0;0;15', cd: '12000;10000', jxcd: '500;1000' }, { ming, jx_num })).toEqual({
    energy,
    cooldown,
  });
});
