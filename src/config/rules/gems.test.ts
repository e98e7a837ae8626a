/*
 * Checks how planGems shares out the gems of a worn piece and its replacement, and which request
 * entries fillings makes for the holes.
 */
import { expect, it } from 'vitest';
import { fillings, planGems } from './gems';

/** A gem's id is its tier here. */
const piece = ([baoshi_1, baoshi_2, baoshi_3]: number[]) => ({ id: 1, baoshi_1, baoshi_2, baoshi_3 });

it.each([
  ['the best gems go to the new piece', [3, 5, 4], [0, 0, -1], { forNew: [5, 4], forOld: [3] }],
  ['weaker gems of the new piece go to the old one', [5, 0, 0], [2, -1, -1], { forNew: [5], forOld: [2] }],
  ['an empty hole is filled beside better gems', [2, 0, 0], [6, 0, -1], { forNew: [6, 2], forOld: [] }],
  ['a piece full of equal gems keeps them', [6, 2, 0], [6, 7, 6], null],
  ['a piece without holes takes none', [6, 0, 0], [-1, -1, -1], null],
  ['a piece without gems gives none', [0, 0, -1], [1, 0, 0], null],
])('%s', (_, worn, incoming, plan) => {
  // The tier function passed here replaces the default, which would look tiers up in LocalConfig.
  expect(planGems(piece(worn), piece(incoming), (gem) => gem)).toEqual(plan);
});

it('fills only empty holes, in order', () => {
  // Hole 1 is missing and hole 2 is taken, so only hole 3 gets a gem and the 6 is left over.
  expect(fillings(piece([-1, 4, 0]), [7, 6], 0)).toEqual([{ uid: 1, entry: 7, pos: 3, is_equip: 0 }]);
});
