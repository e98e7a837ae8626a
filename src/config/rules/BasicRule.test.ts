/*
 * Exercises the codes and checks of BasicRule, with the bag, the activity service and the tip
 * display replaced through the registry. Most checks get literal codes; the warehouse and
 * weapon-task cases first fill the shared LocalConfig tables and then the stubbed services, since
 * the rule reads both at call time. Tips land in `tips`, which starts empty for each test.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { table } from '#test/kit/rows';
import { provide } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { LocalConfig } from '../archive/LocalConfig';
import { BasicRule } from './BasicRule';

provide({
  _BagService: class {
    pages: Record<number, object> = {};
    getContainer(page: number) {
      // An unfilled page gives null, which spreads to nothing when worn and stored items are
      // merged.
      return this.pages[page] ?? null;
    }
  },
  _ActivityService: class {},
} as never);

let tips: string[];

beforeEach(() => {
  tips = [];
  provide({ SystemAlert: { showTip: (text: string) => tips.push(text) } } as never);
});

it('knows the slots of worn items', () => {
  // 1001 is a bare slot code without the 10,000,000 that worn keys add, so it counts as not worn.
  expect([10001012, 10001010, 1001].map(BasicRule.wear_Icon)).toEqual([2, 1, 0]);
  expect([10001016, 10001010, 10001003, 10001012].map(BasicRule.INDEX_WEAR_PLUS_TYPE)).toEqual([
    1015,
    1009,
    null,
    null,
  ]);
  expect([9, 10, 13, 14].map(BasicRule.ord_NormalEquie)).toEqual([true, false, false, true]);
  expect([1009, 1010, '1017'].map(BasicRule.isType_Equip)).toEqual([true, false, true]);
});

it.each<[answer: number, team: Record<string, number>, skills: number[], owned: number]>([
  [-1, { 2: 5, 3: 6 }, [1, 2, 3], 9],
  [0, { 1: 4, 2: 5, 3: 6 }, [1, 2, 3], 9],
  [3, { 1: 4, 2: 5, 3: 6 }, [1, 2, 0], 9],
  [2, { 1: 4, 2: 5 }, [1, 2, 3], 9],
  [0, { 1: 4, 2: 5 }, [1, 2, 3], 2],
  [1, { 1: 4, 2: 0 }, [], 9],
])('answers %i for the team %j', (answer, team, skills, owned) => {
  // Only the length of the owned list matters: below 3, followers count as full, so 2 owned
  // characters turn the answer 2 into 0.
  expect(BasicRule.countTeamFull(team, Object.fromEntries(skills.entries()), Array(owned).fill(0))).toBe(answer);
});

it('shortens a cooldown by awakenings', () => {
  const skill = { cd: '8000;6000', jxcd: '500;1000' };
  expect(BasicRule.countJxcd(skill, { ming: 1, jx_num: 2 })).toBe(5000);
  // `ming` 1 picks 6000, and there is no third reduction, so nothing is taken off.
  expect(BasicRule.countJxcd(skill, { ming: 1, jx_num: 3 })).toBe(6000);
  expect(BasicRule.countJxcd(skill, { ming: 2, jx_num: 1 })).toBe(0);
});

it('reads suit texts', () => {
  const rule = BasicRule.I;
  expect([rule.isTaoZhuang('', 0), rule.isTaoZhuang('3|4', 0), rule.isTaoZhuang('0', 0)]).toEqual([false, true, false]);
  expect([rule.getIndexOfTaoZhuang('3|4', 1), rule.getIndexOfTaoZhuang('3', 1), rule.getAllTaoZhuang('3||4')]).toEqual([
    4,
    0,
    [3, 4],
  ]);
});

it('finds the warehouse full when its equipment, worn pieces included, reaches the limit', () => {
  LocalConfig.mBaseGoods = table({ id: 11, cangku: 1 }, { id: 12, cangku: 2 });
  LocalConfig.cangku_clump = table({ id: 1, capacity1: 2 }, { id: '序号', capacity1: 1 });
  const { pages } = GameService.bag as unknown as { pages: Record<number, object> };
  pages[0] = { 10001001: { entry: 11 } };
  pages[1] = { 5: { entry: 12 } };
  expect([BasicRule.isBagFull(), tips]).toEqual([false, []]);
  pages[1] = { 5: { entry: 12 }, 6: { entry: 11 } };
  expect([BasicRule.isBagFull(), tips]).toEqual([true, ['仓库装备容量已满，请先前往清理']]);
});

describe('the weapon task', () => {
  it('ends for good once it was claimed in its chapter, but not before the handbook is there', () => {
    // A fresh instance, because `weaponTask` stays false once cleared.
    const rule = new BasicRule();
    LocalConfig.maoxianshouce_Config.parseMaoxianshouce(table({ id: 2, type: 1 }));
    expect(rule.atWeaponTask()).toBe(false);
    const at = (zj_id: number, rw_lq_type: number) => {
      GameService.activity.maoxianshouceInfo = { zhangjieInfo: { zj_id, list: { 2: { rw_lq_type } } } };
      return rule.atWeaponTask();
    };
    // A task claimed in chapter 0, below its own chapter 1, still runs; the third call clears
    // `weaponTask`, so the fourth is false although unclaimed.
    expect([at(0, 1), at(1, 0), at(1, 1), at(1, 0)]).toEqual([true, true, false, false]);
  });
});
