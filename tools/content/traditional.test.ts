/*
 * Compares whole converted strings, so a new pattern or word can't change these cases unnoticed.
 */
import { expect, test } from 'vitest';
import { toTraditional } from './traditional';

// In 只剩3只 the first 只 stays, while the one after the digit becomes 隻.
test.each([
  ['击败10只怪物', '擊敗10隻怪物'],
  ['已击败{0}只', '已擊敗{0}隻'],
  ['两只石像鬼', '兩隻石像鬼'],
  ['只剩3只', '只剩3隻'],
  ['每天只能打一只', '每天只能打一隻'],
  ['刷新', '刷新'],
  ['高级技能', '高級技能'],
  ['登陆失败，账号信息有误', '登入失敗，帳號資訊有誤'],
  ['激活码无效', '兌換碼無效'],
  ['菌后的巢穴', '菌后的巢穴'],
  ['[color=#ff8933]999[/color]天后药水特权过期', '[color=#ff8933]999[/color]天後藥水特權過期'],
  ['雷克制水，受岩克制。', '雷剋制水，受岩剋制。'],
  ['在地下城里击败怪物', '在地下城裡擊敗怪物'],
  ['断剑也能切面包', '斷劍也能切麵包'],
])('%s is written as %s in Taiwan', (simplified, traditional) => {
  expect(toTraditional(simplified)).toBe(traditional);
});
