/*
 * Pins down the rules behind the dungeon's screens with small tables: task order, leave warnings,
 * the split of coins, the choice of loot and the number of ways on. The inputs are built by hand,
 * and each case changes only the fields it is about.
 */
import { expect, test } from 'vitest';
import { sortYuyanArr } from '../hud/tasks/taskLines';
import { type Leaving, leaveWarning } from './leaveWarning';
import { coinLines, endlessWays, type LootItem, lootOf, towerWays } from './settlement/settlementRules';

const record = (fields: object) => ({ amgf_active: 0, ...fields });

// Task 3 has state 1 and comes last on floor 0, but on floor 2, its own door, it moves ahead of
// task 1.
test.each([
  [0, [9, 4, 2, 1, 3]],
  [2, [9, 2, 4, 3, 1]],
])('on floor %i the tasks are ordered %j', (floor, ids) => {
  const entries = [
    { id: 1, state: 0, door: 1 },
    { id: 2, state: 0, door: 2 },
    { id: 3, state: 1, door: 2 },
    { id: 4, state: 0, door: 0 },
    { id: 9, state: 0, door: 0, value: 0 },
  ];
  expect(sortYuyanArr(entries, floor, (id) => id).map(({ id }) => id)).toEqual(ids);
});

// Rows four and five differ in the map: being passed counts on 15, while 13 still gets the
// warning.
test.each<[Partial<Leaving>, string, boolean]>([
  [{ mapType: undefined, hasHolyStone: true }, '回城让游戏恢复正常', false],
  [{ isNewcomerMap: true, hasHolyStone: true }, '未完成战役任务', false],
  [{ isNewcomerMap: true, isCampaignWon: true }, '战役任务已完成，可以安全离开地下城', true],
  [{ mapType: 13, isPassed: true }, '生命清零', false],
  [{ mapType: 15, isPassed: true }, '成功通过', true],
  [{ mapType: 20, hasHolyStone: true }, '离开破败灵域', true],
])('leaving with %j', (facts, words, isSafe) => {
  const usual = { mapType: 8, isNewcomerMap: false, isCampaignWon: false, isPassed: false, hasHolyStone: false };
  expect(leaveWarning({ ...usual, ...facts })).toMatchObject({ text: expect.stringContaining(words), isSafe });
});

test('the halves of an odd sum lose a coin', () => {
  // Half of 301 is cut to 150 on both lines. The pattern keeps the text from the plus sign to the
  // closing tag, so the space after the sign is compared too.
  const figures = (amgf_active: number) =>
    coinLines({ gold: 301, amgf_active }).map((line) => /\+.*(?=\[)/.exec(line)![0]);
  expect([figures(0), figures(1)]).toEqual([
    ['+ 301', '+0'],
    ['+150', '+ 150'],
  ]);
});

test('loot is what the run has brought, without coins and supplies', () => {
  // Quality equals the id, so the best-first order is simply the ids descending.
  const item = (id: number, fields: Partial<LootItem>) =>
    ({ id, entry: 1, quality: id, is_dxc: 1, ...fields }) as LootItem;
  const carried = [item(1, {}), item(2, { is_dxc: 0 }), item(3, { play_only: 1 }), item(4, { entry: 210001 })];
  const ids = (fields: object) => lootOf(record(fields), carried, [item(5, { play_only: 1 })]).map(({ id }) => id);
  expect(ids({})).toEqual([5, 1]);
  // With a set of earlier equipment, is_dxc no longer counts: item 1 is in the set and drops out,
  // item 2 comes in. Item 5 stays although it is play_only, because that filter covers carried
  // items and not worn ones.
  expect(ids({ equip_set: { 1: 1 } })).toEqual([5, 2]);
});

test('the ways on from the tower and from the endless mode', () => {
  const [won, lost] = [record({ get: 1 }), record({ get: 0 })];
  expect([
    towerWays(won, true),
    towerWays(won, false),
    towerWays(lost, true),
    towerWays(record({ from: 4 }), false),
  ]).toEqual([1, 3, 2, 1]);
  // A lost run gets two ways even on the last layer.
  expect([
    endlessWays(won, true, true),
    endlessWays(won, false, true),
    endlessWays(won, false, false),
    endlessWays(lost, true, true),
  ]).toEqual([1, 2, 3, 2]);
});
