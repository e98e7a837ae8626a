import { afterAll, beforeAll, expect, test } from 'vitest';
import { startGame, type TestGame } from '#test/kit';
import { passMidnight } from '#test/kit/time';
import { DefConst } from '@/core/const/DefConst';
import { GameService } from '@/core/services/GameService';

let game: TestGame;
beforeAll(async () => {
  game = await startGame({ content: true, server: 'isles' });
});
afterAll(() => game.stop());

const lit = () => Number(GameService.myDetail.redP.redp_dic?.[DefConst.RESIDENT_ACTIVE]) === 1;
const record = () => GameService.xshd.get12403;

test('the sign-in opens by itself, stamps once, and again after midnight', async () => {
  await game.until(() => Number(record()?.state) === 1, 'the player has signed in');
  expect([record(), lit()]).toEqual([{ day: 3, state: 1 }, false]);
  await game.advance(2000);
  await game.tap('ResidentWin/btn_back');
  await game.advance(500);
  await game.play(passMidnight);
  await game.until(() => record()?.day === 4, 'the player has signed in again');
  expect([record()?.state, lit()]).toEqual([1, false]);
  await game.advance(1000);
  await game.tap('ResidentWin/caidan/#1');
  await game.tap('ResidentWin/caidan/#0');
  await game.advance(1000);
  expect(record()?.day).toBe(4);
});
