/*
 * Pins down how the raw overview turns into cleared counts, open difficulties, stage maps and the
 * meaning of a tap. A node reads as stage times 1000 plus its number from 1 to 10, so 10010 is the
 * boss of stage 10, and ten stages make a difficulty.
 */
import { expect, test } from 'vitest';
import { nodesUpTo } from './nodes';
import {
  currentNode,
  getDefaultNandu,
  getHighestND,
  isSwitchRefused,
  nodeTap,
  readProgress,
  stageStates,
} from './progress';

const at = (highest: number, select: number, more = {}) => readProgress({ id: 0, highest, select, ...more });

test.each([
  [0, 0, 1],
  [1001, 1, 1],
  [10005, 95, 1],
  [10010, 100, 2],
  [11001, 101, 2],
  [60010, 600, 6],
])('after node %i, %i are cleared and difficulty %i is open', (highest, count, difficulty) => {
  // Node 10005 gives nine full stages and five nodes, 95. After 10010 the next node lies in stage
  // 11, hence difficulty 2; 60010 is the last node and stays in 6.
  expect([nodesUpTo(highest), getHighestND(at(highest, 1001), 60010)]).toEqual([count, difficulty]);
});

test.each([
  [{}, 1],
  [{ 1010: '1', 21010: 0, 11010: '0' }, 2],
  [{ 1010: 1 }, 6],
])('the gifts %j show difficulty %i', (gift_list, difficulty) => {
  // Integer keys are listed in ascending order, so 11010 comes before 21010 and the second row
  // gives 2.
  expect(getDefaultNandu(at(0, 0, { gift_list }))).toBe(difficulty);
});

test('only the way up to the highest difficulty waits for gifts', () => {
  const progress = at(20010, 21001, { gift_list: { 1010: 1, 11010: 0 } });
  // The open gift 11010 belongs to difficulty 2, which blocks 3 alone.
  expect([1, 2, 3].map((wanted) => isSwitchRefused(progress, wanted, 3))).toEqual([false, false, true]);
});

test.each([
  [0, 0, 1, false, 1001],
  [21003, 3004, 1, false, 1001],
  [21003, 13004, 2, false, 13004],
  [21003, 21004, 2, true, 11001],
  [21003, 3004, 3, true, 21004],
  [21003, 21002, 3, true, 21002],
  [21003, 3004, 3, false, 3004],
])('highest %i, select %i, difficulty %i, switched %s: the node is %i', (highest, select, shown, isSwitch, node) => {
  expect(currentNode(at(highest, select), shown, isSwitch)).toBe(node);
});

test.each([
  [0, 1, 'o.........'],
  [3010, 4, 'xxxo......'],
  [10005, 10, 'xxxxxxxxxo'],
  [10010, 1, 'xxxxxxxxxx'],
  [10010, 11, 'o.........'],
])('after node %i, around stage %i, the map is %s', (highest, shown, map) => {
  const signs = stageStates(at(highest, 0), shown).map(({ unlock, clear }) => (clear ? 'x' : unlock ? 'o' : '.'));
  expect(signs.join('')).toBe(map);
});

test.each([
  [3004, 3004, 'start'],
  [3004, 3005, 'clearCurrent'],
  [3004, 3003, 'done'],
  [3004, 2001, 'askReset'],
  [3001, 2002, 'clearFirst'],
  [3001, 2001, 'resetAndStart'],
  // The boss of a stage that is played again.
  [3010, 3010, 'start'],
])('standing on %i, a tap on %i means %s', (select, node, outcome) => {
  expect(nodeTap(at(3010, select), node, select)).toBe(outcome);
});
