/*
 * Logs in to a running test game with an account that has roles on two servers, and reads their
 * levels from the server list. One game serves the whole file and is stopped at the end.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { createAccount, roleOn } from '#server/accounts';
import { SEASONS } from '#server/seasons';
import { reachStartButton } from '#test/journeys/loginScreen';
import { press } from '#test/journeys/moves';
import { startGame, type TestGame } from '#test/kit';
import { latency } from '#test/kit/latency';

let game: TestGame;
beforeAll(async () => {
  game = await startGame({ content: true, account: false });
});
afterAll(() => game.stop());

test('who plays on several servers finds their roles in the list of servers', async () => {
  latency.ms = 300;
  const account = createAccount(game.server, 'traveller', 'pass');
  for (const season of ['dusk', 'isles'] as const) roleOn(game.server.at(SEASONS[season].id)!, account);
  account.roles[1]!.set({ level: 7, name: '远方' });
  await game.play(() => reachStartButton('traveller'));
  await game.play(() => press('btn_server'));
  await game.until(() => game.sees('Lv7 远方'), 'the roles show');
  // Only one role was changed, so the count proves that the other one is listed too.
  expect(game.texts().filter((text) => text.startsWith('Lv'))).toHaveLength(2);
});
