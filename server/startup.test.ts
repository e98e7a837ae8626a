/*
 * Runs client and server together and checks that no request stays open.
 */
import { expect, test } from 'vitest';
import { startGame } from '#test/kit';
import { GameService } from '@/core/services/GameService';

test('everything that the client asks for after entering the game is answered', async () => {
  const game = await startGame({ content: true });
  GameService.reqOther();
  await game.advance(6000);
  expect([...game.server.unanswered]).toEqual([]);
  // The amount that `midGame` gives, so the bag has really reached the client.
  expect(GameService.bag.getItemcountByBaseid(210004)).toBe(8650);
  await game.stop();
});
