import { afterAll, beforeAll, expect, test } from 'vitest';
import { type LineUp, lineUp, storeLineUp } from '#server/lineUp';
import type { Player } from '#server/Player';
import { seeded } from '#server/world/testRun';
import { setRandom } from '@/engine/random';
import { startGame, type TestGame } from '../kit';
import { hud } from '../kit/dungeonHud';
import { RestlessFinger } from './finger';
import { findFight, isFighting, isInPlay, nearestMonster, setOut } from './moves';

/** `SEED=7 npx vitest run test/journeys/finger` tries another course. */
const SEED = Number(process.env.SEED ?? 1);
const ROUNDS = 20;
const TAPS = 100;

let game: TestGame;
let player: Player;
let party: LineUp;
beforeAll(async () => {
  game = await startGame({ content: true });
  player = game.server.accounts.get('test')!.roles[0]!;
  party = lineUp(player);
  // However long the start took on this machine, the course begins at the same time.
  await game.advance(60_000 - game.clock.now);
  setRandom(seeded(SEED));
});
afterAll(() => game.stop());

test.each([
  ['from the hub', async () => {}, async () => {}],
  [
    'in a dungeon',
    async () => {
      player.set({ dxc_tili: 100 });
      storeLineUp(player, party);
      await setOut(1);
    },
    async () => {
      if (hud() && isInPlay() && !isFighting() && nearestMonster()) await findFight().catch(() => {});
    },
  ],
])(
  `${ROUNDS * TAPS} random taps %s break nothing, and the hub can always be reached again`,
  async (_, begin, urge) => {
    const finger = new RestlessFinger(seeded(SEED + 100));
    const check = () => expect([...game.errors.splice(0), ...game.server.unanswered]).toEqual([]);
    const round = async () => {
      await begin();
      const mend = finger.troubleLine(player);
      for (let tap = 0; tap < TAPS; tap++) {
        if (tap % 25 === 0) await urge();
        await finger.tapAny();
        check();
      }
      mend();
      await finger.findHub();
      check();
    };
    for (let i = 0; i < ROUNDS; i++) {
      await game.play(round).catch((error: Error) => {
        error.message += `\nIn round ${i}, after:\n${finger.trail.join('\n')}`;
        throw error;
      });
    }
  },
  900_000,
);
