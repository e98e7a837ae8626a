/*
 * Plays a newcomer through the tutorial up to the first guide talk, breaking the connection after
 * steps along the way, and checks that the story still reaches its end.
 */
import { expect, test, vi } from 'vitest';
import { continuesScene, newcomer, nextStep } from '#test/journeys/newPlayer';
import { startGame } from '#test/kit';
import { reconnect } from '#test/kit/reconnect';
import { given } from '#test/kit/scenes';
import { PlatFromConst } from '@/core/launch/PlatFromConst';
import { page } from '@/core/launch/page';
import { WebParamInfo } from '@/core/launch/WebParamInfo';

const ACCOUNT = 'newcomer';

test('the tutorial goes on after a lost connection at any step, and after a death', { timeout: 600_000 }, async () => {
  const game = await startGame({ content: true, account: ACCOUNT });
  // The channel hears of its end.
  const report = vi.fn();
  page.Q4SDK = { logCompleteTutorialEvent: report };
  PlatFromConst.CURRENT_PLATFORM = 'tap';
  WebParamInfo.getInfo().debug = 0;
  const who = newcomer('小星', 'man');
  const times = (kind: string) => who.met.filter((step) => step.kind === kind).length;
  while (!times('guideTalk')) {
    const { kind } = await game.play(() => nextStep(who));
    // The second fight is followed by a death instead of a reconnect; steps that continue a scene
    // get neither.
    if (kind === 'fight' && times(kind) === 2) await game.play(() => given('dungeon.die'));
    else if (!continuesScene(who)) await reconnect(game, ACCOUNT);
  }
  // Filtering for the kinds that were never met makes a failure name them.
  expect(['revive', 'spring', 'outcome', 'blessing', 'settlement'].filter((kind) => !times(kind))).toEqual([]);
  // Comparing the whole call list also proves that the end was reported exactly once, despite the
  // reconnects.
  expect(report.mock.calls).toEqual([[expect.stringContaining('"success":true')]]);
  expect([...game.server.unanswered]).toEqual([]);
  await game.stop();
});
