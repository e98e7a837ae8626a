/*
 * Registers a small purchase command and sends good and bad requests to it, to show how `row`,
 * `times` and `pay` end a handler. In each case it checks the answer, the goods and whether a
 * toast came.
 */
import { expect, test } from 'vitest';
import { any, number } from '@/core/net/kinds';
import { type Declared, is, messages } from '@/core/net/messages';
import { on } from './api';
import { pay, row, times } from './kit';
import { testPlayer } from './testPlayer';

const COIN = 210001;
const POTION = 200002;
const BUY = 99_001;

const purchase = messages({
  [BUY]: { request: { id: any, num: number }, answer: is<{ ok: number }>() },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof purchase> {}
}

on(BUY, ({ player }, { id, num }) => {
  const item = row('mBaseGoods', id);
  // Payment comes before the goods, so a refusal here gives nothing away.
  pay(player, times(`${COIN};10`, num), { ok: 0 });
  player.gain(times([[Number(item.id), 1]], num));
  return { ok: 1 };
});

// At 10 coins each, 30 coins buy 3 potions but not 4. Lack of coins answers `{ ok: 0 }`, broken
// requests nothing. The id in an array would read the same as text, so its type must be checked.
test.for([
  [{ id: POTION, num: 3 }, { ok: 1 }, 0, 3],
  [{ id: POTION, num: 4 }, { ok: 0 }, 30, 0],
  [{ id: POTION, num: -1 }, undefined, 30, 0],
  [{ id: POTION, num: 0.5 }, undefined, 30, 0],
  [{ id: [POTION], num: 1 }, undefined, 30, 0],
  [{ id: 7, num: 1 }, undefined, 30, 0],
] as const)('a purchase of %o', async ([request, answer, coins, potions]) => {
  const buyer = await testPlayer({ goods: { [COIN]: 30, [POTION]: 0 } });
  expect(buyer.ask(BUY, request)).toEqual(answer);
  expect([buyer.player.count(COIN), buyer.player.count(POTION)]).toEqual([coins, potions]);
  // No potions means refused, and each refusal shows a toast.
  expect(buyer.last(1930) !== undefined).toBe(potions === 0);
});

test('who lacks something reads what it is', async () => {
  const buyer = await testPlayer({ goods: { [COIN]: 30, [POTION]: 0 } });
  buyer.ask(BUY, { id: POTION, num: 4 });
  expect(JSON.stringify(buyer.last(1930))).toContain('凡尼币数量不足！');
});
