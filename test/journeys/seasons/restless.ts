/*
 * Registers one test per window, all on one game and with one finger, whose trail therefore runs
 * on from window to window. A round closes all windows, opens the one under test, taps `TAPS`
 * times on a troubled line and then looks for the way back to the hub.
 */
import { afterAll, beforeAll, test, vi } from 'vitest';
import type { SeasonName } from '#server/seasons';
import { seeded } from '#server/world/testRun';
import { setRandom } from '@/engine/random';
import { watchLog } from '../../audit/visit';
import { startGame, type TestGame } from '../../kit';
import { loader, open } from '../../kit/scenes';
import { RestlessFinger } from '../finger';

/** `SEED=7 ROUNDS=20 npx vitest run test/journeys/seasons` searches for faults. */
const { SEED = '1', ROUNDS = '2' } = process.env;
const TAPS = 80;

/** The restless finger in the windows of a server's own events, with an unsteady line. */
export function tapAtRandom(server: SeasonName, windows: readonly (readonly [key: string, params?: unknown])[]): void {
  let game: TestGame;
  // The finger draws from a sequence of its own: with `SEED` 1 it starts from 101 and the game
  // from 1, so draws in the game do not shift where the finger taps.
  const finger = new RestlessFinger(seeded(Number(SEED) + 100));
  beforeAll(async () => {
    vi.stubEnv('TZ', 'Asia/Shanghai');
    setRandom(seeded(Number(SEED)));
    game = await startGame({ content: true, server });
    watchLog((fault) => game.errors.push(fault));
    vi.stubGlobal('window', { open() {} });
  }, 300_000);
  afterAll(() => game.stop());

  for (const [key, params] of windows) {
    test(`${server}, ${key}: random taps break nothing, and the hub can be reached again`, async () => {
      const player = game.player;
      const check = () => {
        // `splice(0)` empties the list, so an error is reported by one check and not again by the
        // next.
        const faults = [...game.errors.splice(0), ...game.server.unanswered];
        if (faults.length) throw new Error(`${faults.join('\n')}\nafter:\n${finger.trail.slice(-20).join('\n')}`);
      };
      for (let round = 0; round < Number(ROUNDS); round++) {
        await game.play(async () => {
          loader().closeAllWindow();
          await open(key, params);
          const mend = finger.troubleLine(player);
          try {
            for (let tap = 0; tap < TAPS; tap++) {
              await finger.tapAny();
              check();
            }
          } finally {
            // Runs after a failed check too, so the trouble ends before the search for the hub and
            // before the next window.
            mend();
          }
          await finger.findHub();
          check();
        });
      }
    }, 600_000);
  }
}
