/*
 * Checks the rules of casting, capturing and the boss bar as plain functions, with fixed inputs
 * and exact results. Refusal texts are compared in full, so their wording and even their number of
 * dots matter.
 */
import { expect, test } from 'vitest';
import { Info_SceneMonster } from '@/scene/records/Info_SceneMonster';
import { affixBuffs, damageShare, shieldedBar, shortDamage } from '../boss/bossRules';
import { ballRange, captureChance, chanceMarkup } from './capture/captureRules';
import { castRefusal, countdownText, lengthened } from './skillRules';

const SKILL = { id: 1, type: 1, energy: 30 };
/**
 * A state in which `SKILL` can be cast, with energy exactly equal to its cost. Each row overrides
 * only what it tests.
 */
const READY = { isCooling: false, inCombat: true, zhandou: 1, energy: 30, maxEnergy: 100 };

// Some rows break two rules at once to fix the order of the checks: cooling down comes before
// lacking energy, and being out of combat before an empty slot.
test.each([
  [SKILL, {}, null],
  [SKILL, { isCooling: true, energy: 0 }, { text: '技能冷却中', throttled: true }],
  [SKILL, { inCombat: false }, { text: '只能在战斗中使用.', throttled: true }],
  [SKILL, { zhandou: 2 }, { text: '只能在战斗外使用..', throttled: true }],
  [SKILL, { inCombat: false, zhandou: 0 }, null],
  [{ id: 0 }, { inCombat: false }, { text: '只能在战斗中使用...', throttled: true }],
  [{ id: 0 }, {}, { text: '槽位未装备技能' }],
  [SKILL, { energy: 12 }, { text: '能量不足 30 , 当前 12/100' }],
])('a cast of %j with %j is answered with %j', (skill, state, refusal) => {
  expect(castRefusal(skill, { ...READY, ...state })).toEqual(refusal);
});

test('cooldowns show tenths in their last second, and never grow beyond their full length', () => {
  // Tenths are rounded up and then lowered by one: 901 ms gives 10 - 1, so 0.9, and 900 ms gives 9
  // - 1, so 0.8.
  expect([2500, 1001, 1000, 901, 900, 1].map(countdownText)).toEqual(['3', '2', '0.9', '0.9', '0.8', '0.0']);
  expect([lengthened(0, 7, 1), lengthened(2, 3, 10), lengthened(8, 5, 10)]).toEqual([7, 5, 10]);
});

test('one to five balls can be thrown, for a chance of 1 to 100 percent', () => {
  expect([7, 3, 1, 0].map((owned) => ballRange(owned).join())).toEqual(['1,5', '1,3', '1,1', '0,0']);
  // 2 balls with 1550 give 40 + 15 = 55; 5 with 900 would give 109 and are capped at 100.
  expect([captureChance(2, 1550), captureChance(5, 900), captureChance(0, 0)]).toEqual([55, 100, 1]);
  expect([50, 51].map(chanceMarkup)).toEqual(['[color=#FF5b5b]50%[/color]', '[color=#13c62a]51%[/color]']);
});

// Short numbers are cut, not rounded: 987,654,321 reads 9.87A, though 9.876 would round up to
// 9.88.
test.each([
  [2_469_134, 10_000_000, '2469134 24.69%'],
  [0, 500, '0 <0.01%'],
  [500, 500, '500 100.00%'],
  [501, 500, '501 >100%'],
  [5, 0, '5 <0.01%'],
  [987_654_321, 1000, '9.87A >100%'],
  [2e21, 4e21, '200000.00B 50.00%'],
])('%d damage against %d life reads %s', (damage, maxhp, text) => {
  expect(`${shortDamage(damage)} ${damageShare(damage, maxhp)}`).toBe(text);
});

// `value` is in percent, `overlay` a fraction. Life and shield of 50 + 20 fit into 100, giving
// 0.7. 75 + 50 don't, so both are measured against 100 + 50: 75 / 150 is 50 percent.
test.each([
  [50, 100, 0, { value: 50, overlay: 0 }],
  [50, 100, 20, { value: 50, overlay: 0.7 }],
  [75, 100, 50, { value: 50, overlay: 125 / 150 }],
  [0, 0, 5, { value: 0, overlay: 0 }],
])('%d of %d life with a shield of %d', (hp, maxhp, shield, bar) => {
  expect(shieldedBar(hp, maxhp, shield)).toEqual(bar);
});

// Buff 1 occurs first and last; it keeps the place where it is met first from the end.
test('affix buffs are listed last to first, each once', () => {
  const affixes = { buffAddId1: 1, buffAddId2: 2, wjBuffAddId2: 4, xh_buff: [5, 6], dxc_buff: [7, 1] };
  expect(affixBuffs(Object.assign(new Info_SceneMonster(), affixes))).toEqual([1, 7, 6, 5, 4, 2]);
});
