/*
 * Registers four tests for one server, all on a single game. Each begins in the state that the one
 * before has left, so the cases of the reconnect and of midnight look at a player whose rewards
 * have been claimed already.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import type { SeasonName } from '#server/seasons';
import { startGame, type TestGame } from '../../kit';
import { reconnect } from '../../kit/reconnect';
import { passMidnight } from '../../kit/time';
import { faultyPoints } from './tree';

const START_UP = 4000;

/** The rule of red points, for all that a server shows: none for nothing, and one on every step to a reward. */
export function checkPointsOf(server: SeasonName): void {
  let game: TestGame;
  beforeAll(async () => {
    vi.stubEnv('TZ', 'Asia/Shanghai');
    game = await startGame({ content: true, server });
    await game.advance(START_UP);
  }, 300_000);
  afterAll(() => game.stop());

  test.each<[moment: string, begin: () => unknown, claims?: boolean]>([
    ['right after the login', () => {}],
    ['after each claim', () => {}, true],
    ['after a reconnect', () => reconnect(game)],
    ['after midnight', () => game.play(passMidnight)],
  ])(
    `${server}: red points tell the truth %s`,
    async (_moment, begin, claims) => {
      await begin();
      await game.advance(START_UP);
      // Only the second case passes `claims`; for the others it is undefined, and the default of
      // `faultyPoints` leaves the rewards where they are.
      expect(await game.play(() => faultyPoints(claims))).toEqual([]);
    },
    600_000,
  );
}
