/*
 * Plays the newcomer's steps one by one in a single game until the first `guideTalk`, reconnecting
 * after each step unless the scene continues or the death takes its place.
 */
import { expect, test } from 'vitest';
import { continuesScene, newcomer, nextStep } from '#test/journeys/newPlayer';
import { startGame } from '#test/kit';
import { reconnect } from '#test/kit/reconnect';
import { given } from '#test/kit/scenes';

const ACCOUNT = 'newcomer';

test('the tutorial goes on after a lost connection at any step, and after a death', { timeout: 600_000 }, async () => {
  const game = await startGame({ content: true, account: ACCOUNT });
  const who = newcomer('小星', 'man');
  const times = (kind: string) => who.met.filter((step) => step.kind === kind).length;
  while (!times('guideTalk')) {
    const { kind } = await game.play(() => nextStep(who));
    if (kind === 'fight' && times(kind) === 2) await game.play(() => given('dungeon.die'));
    else if (!continuesScene(who)) await reconnect(game, ACCOUNT);
  }
  // Lists the kinds that were never met, so a run that missed the revival or a pop-up fails by
  // name.
  expect(['revive', 'spring', 'outcome', 'blessing', 'settlement'].filter((kind) => !times(kind))).toEqual([]);
  expect([...game.server.unanswered]).toEqual([]);
  await game.stop();
});
