/*
 * Checks the forging rules as plain functions, without a game or a server. Small builders make
 * recipes, stocks and a furnace, and the cases sit mostly on both sides of a limit. They cover the
 * order and count of recipes, the planning of gem batches, the filling of a furnace and the texts
 * of whole-body bonuses.
 */
import { describe, expect, it } from 'vitest';
import type { RecipeRow } from '@/config/tables/forgeRows';
import { SmeltLoad } from '../furnace/SmeltLoad';
import { holdStep, lockText } from '../furnace/smelting';
import { isReachable, planBatch, simulate } from '../synthesis/gemBatch';
import { type Crafter, countLimit, listRecipes } from '../synthesis/recipes';
import { describeBonus } from './wholeBodyBonus';

/**
 * By default a recipe turns two of item 1 and 10 gold into item 9; a case overrides only what it
 * is about.
 */
const recipe = (id: number, more: Partial<RecipeRow> = {}): RecipeRow => ({
  ...{ id, type: 1, target: 9, need_item1: '1;2', need_gold: 10, pd_hc: '' },
  ...{ need_level: 1, need_bl: 0, need_fuben: 0, pingbi: 0, ...more },
});
const stock = (goods: Record<number, number>) => (entry: number) => goods[entry] ?? 0;

describe('recipes', () => {
  // With 20 of item 1, the default recipe can be made ten times. The 8 of item 9 matter where a
  // recipe limits or uses its own product.
  const crafter: Crafter = {
    level: 10,
    gold: 100,
    dungeon: 107,
    abyss: 5,
    held: stock({ 1: 20, 9: 8 }),
    isUnlocked: (id) => id < 100,
  };

  it('are listed ready, lacking, short of progress, short of level, hidden', () => {
    // The given order differs from the expected one, so the sorting is really exercised. Recipes 8
    // and 4 need 7 and 8, and 9 and 5 need 55 and 56, which lie on both sides of the two progress
    // limits.
    const rows = [
      recipe(100),
      recipe(101, { need_bl: 1, need_fuben: 40 }),
      recipe(1, { need_level: 11 }),
      recipe(2, { need_level: 11, need_bl: 1 }),
      recipe(3, { need_level: 12, need_bl: 1 }),
      recipe(4, { need_fuben: 8 }),
      recipe(5, { need_fuben: 56 }),
      recipe(6, { need_gold: 101 }),
      recipe(7, { pd_hc: '9;8' }),
      recipe(8, { need_fuben: 7 }),
      recipe(9, { need_fuben: 55 }),
      recipe(10, { pingbi: 1 }),
    ];
    const listed = listRecipes(rows, crafter).map(({ id, hecheng }) => `${id}:${hecheng}`);
    // The second number is the state: 2 ready, 1 lacking, -2 short of progress, -1 short of level,
    // 0 hidden. Recipe 6 lacks one gold and 7 has reached its cap of 8. Recipe 10 is left out
    // altogether, and among those short of level, 3 with level 12 comes before 2 with level 11.
    expect(listed.join(' ')).toBe('8:2 9:2 6:1 7:1 4:-2 5:-2 3:-1 2:-1 1:0 100:0 101:0');
  });

  // An item named twice is added up: 2 + 2 of 20 allows 5, and 7 + 2 allows 2. The scarcest
  // material decides, so 8 of item 9 at 3 each allow 2. A cap of 11 with 8 held leaves 3, and a
  // cap already passed gives 0, not -3. Gold doesn't lower this limit.
  it.each([
    [{ need_item1: '1;2|1;2' }, 5],
    [{ need_item1: '1;7|1;2' }, 2],
    [{ need_item1: '1;2|9;3' }, 2],
    [{ pd_hc: '9;11' }, 3],
    [{ pd_hc: '9;5' }, 0],
    [{ need_gold: 9999 }, 10],
  ])('%o can be made %i times', (more, limit) => expect(countLimit(recipe(1, more), crafter)).toBe(limit));
});

describe('a batch of gems', () => {
  // Each recipe makes a tier from three gems of the tier below. The ladder from 110000 with first
  // id 10 gives recipe 13, which turns three 110002 into one 110003.
  const ladder = (base: number, firstId: number) =>
    [2, 3, 4].map((tier) => recipe(firstId + tier, { target: base + tier, need_item1: `${base + tier - 1};3` }));
  const simulation = simulate(
    [...ladder(120_000, 20), ...ladder(110_000, 10)],
    stock({ 110002: 9, 120002: 4 }),
    (entry) => entry % 10,
  );

  it('reaches every quality from the lowest that can be made', () => {
    expect([0, 1, 2, 10].map((quality) => isReachable(simulation, quality))).toEqual([false, true, true, true]);
  });

  it('uses what earlier steps make, and marks each colour by its last recipe', () => {
    // Nine 110002 make three 110003, and these make one 110004, which no stock held before. Four
    // 120002 make one 120003 and leave one over. The marks are therefore 14 and 23.
    const { steps, marks } = planBatch(simulation, 2);
    expect(steps.map(({ id, num }) => `${id}x${num}`)).toEqual(['13x3', '14x1', '23x1']);
    expect(marks).toEqual([14, 23]);
  });
});

describe('a furnace', () => {
  const furnace = {
    id: 1,
    name: '',
    gold: '210001;7',
    condition: '',
    furnace_num: 100,
    furnace_max: 5,
    furnacename_max: 10,
  };

  // One item of 125 fills the first hundred and puts 25 towards the goal of 200. A count of 2.9 is
  // taken as 2, which gives 250. An endless count stops at four items, because 500 makes the
  // furnace full at five fruits. The price is 7 per fruit, but 7 is also shown for none.
  it.each([
    [0, { total: 0, goal: 0, progress: 0, fruits: 0, price: 7 }],
    [1, { total: 125, goal: 200, progress: 25, fruits: 1, price: 7 }],
    [2.9, { total: 250, goal: 300, progress: 50, fruits: 2, price: 14 }],
    [Number.POSITIVE_INFINITY, { total: 500, goal: 500, fruits: 5, isFull: true }],
  ])('with %d items worth 125', (count, values) => {
    const load = new SmeltLoad(furnace, (entry) => entry);
    load.change(125, count, 99);
    expect(load).toMatchObject(values);
  });

  it('takes one item too many, then none until one is taken out', () => {
    const load = new SmeltLoad(furnace, (entry) => entry);
    // The second 400 lifts the total from 400 to 800, past the 500 that fill the furnace, so the
    // third and the 3 are refused. The multiple stays at 5, not 8.
    for (const entry of [400, 400, 400, 3]) load.change(entry, 1, 9);
    expect([load.counts, load.multiple]).toEqual([{ 400: 2 }, 5]);
    // Taking out endlessly many stops at 0. The 50 that follow are cut to the 9 that are held.
    load.change(400, Number.NEGATIVE_INFINITY, 9);
    load.change(3, 50, 9);
    expect(load.counts).toEqual({ 3: 9, 400: 0 });
  });

  it('counts faster the longer a button is held', () => {
    // The limits are exclusive: after exactly 500 nothing is counted yet, and at 501 the step is
    // 2.
    expect([500, 501, 1001, 2001, 3001, 5001].map((held) => holdStep(held, 100))).toEqual([
      0,
      2,
      10,
      50,
      100,
      Infinity,
    ]);
  });

  // Every part of a condition has to be met. If both fail, as with floor 0 and 4 fruits, the text
  // names the later one; floor 30 and 5 fruits meet both exactly.
  it.each([
    ['', 0, 0, ''],
    ['1;30', 29, 0, '通关无光深渊30层后开启'],
    ['1;30|2;5', 0, 4, '获得果实数量5后开启'],
    ['1;30|2;5', 30, 5, ''],
  ])('with condition "%s" at floor %i after %i fruits', (condition, floor, made, text) => {
    expect(lockText({ condition }, floor, made)).toBe(text);
  });
});

// For kinds 1 and 2 a level stands for 80 points, so level 3 needs 240 and the current tier below
// it 160. The current line caps the value at its goal: 200 shows as 160/160. Kind 3 counts nine
// pieces instead. Once the last tier is reached there is no next line, and level 101 has no
// description at all.
it.each([
  [1, 3, 200, ['全身装备强化总等级160(160/160)', '全身装备强化总等级240(200/240)']],
  [2, 100, 7999, ['全身装备淬炼总等级7920(7920/7920)', '全身装备淬炼总等级8000(7999/8000)']],
  [1, 100, 8000, ['全身装备强化总等级(8000/8000})', undefined]],
  [1, 101, 8080, [undefined, undefined]],
  [3, 200, 8, ['全身装备神铸+199(9/9)', '全身装备神铸+200(8/9)']],
  [3, 200, 9, ['全身装备神铸+200  (9/9)', undefined]],
])('the active whole-body bonus of kind %i at level %i with %i', (kind, level, value, lines) => {
  const shown = describeBonus(true, kind, level, value);
  expect([shown?.now.line, shown?.next?.line]).toEqual(lines);
});
