/*
 * Goes through one start of the whole game: a stocked bag, a window with English text, a key
 * without a module, and a change on the server that reaches the client's record.
 */
import { expect, test } from 'vitest';
import { GameService } from '@/core/services/GameService';
import { startGame } from './index';
import { given } from './scenes';

test('a test enters as a player does, in its language, and opens windows by their keys', async () => {
  const game = await startGame({ content: true, language: 'en' });
  expect(GameService.bag.getItemcountByBaseid(210004)).toBeGreaterThan(0);
  await game.open('tanchuang');
  expect(game.sees('Settings')).toBe(true);
  await expect(game.open('nothing')).rejects.toThrow('There is no module "nothing"');
  // The record is read right afterwards, so the change must have arrived once this resolves.
  await game.play(() => given('player.has', { ingot: 7 }));
  expect(GameService.myDetail.myDetail.ingot).toBe(7);
  await game.stop();
});
