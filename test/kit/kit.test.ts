/*
 * Runs a test game against its server: a login that is answered with and without a real socket,
 * then a link that breaks and returns with the server.
 */
import { afterEach, expect, test } from 'vitest';
import { CSSocket } from '@/core/net/CSSocket';
import { startGame, type TestGame } from './index';

let game: TestGame;
// Each test keeps its game in the shared variable, so this stops it even when an expectation has
// failed.
afterEach(() => game.stop());

test.each([false, true])('a role enters the game and is answered (over a real socket: %s)', async (socket) => {
  game = await startGame({ socket, account: 'mira' });
  const detail = await game.ask<{ name: string; level: number }>(1400);
  expect(detail).toMatchObject({ name: 'mira', level: 68 });
  await game.advance(500);
  expect([...game.server.players.values()]).toHaveLength(1);
});

test('a server that goes away cuts the link, and takes it again when it is back', async () => {
  game = await startGame();
  game.server.stop();
  await game.until(() => !CSSocket.getInstance().getIsconnected(), 'the link is lost');
  game.server.start();
  await game.until(() => CSSocket.getInstance().getIsconnected(), 'the client is back');
});
