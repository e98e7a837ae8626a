import { expect, test } from 'vitest';
import { toTraditional } from './traditional';

test.each([
  ['击败10只怪物', '擊敗10隻怪物'],
  ['已击败{0}只', '已擊敗{0}隻'],
  ['两只石像鬼', '兩隻石像鬼'],
  ['只剩3只', '只剩3隻'],
  ['每天只能打一只', '每天只能打一隻'],
])('%s is written as %s in Taiwan', (simplified, traditional) => {
  expect(toTraditional(simplified)).toBe(traditional);
});
