/*
 * Opens the oath tab in English and checks how the panel words an attribute and its percent.
 */
import { expect, it } from 'vitest';
import { startGame } from '#test/kit';

const NUN = 12;

it('tells in English what an oath gives', async () => {
  const game = await startGame({ content: true, language: 'en' });
  await game.open('juese', { tab1: 2, tab2: NUN });
  expect(game.sees('Permanent: Attack +2%')).toBe(true);
  game.stop();
});
