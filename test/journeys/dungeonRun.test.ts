/*
 * Plays one dungeon run from the login to the warehouse and checks the books on both sides.
 * Holdings are noted before and after the run, while listeners on the server record its outcome,
 * its loot and the captures. The loot must then match what the player gained, and the screen must
 * show what the server holds.
 */
import { afterAll, expect, test } from 'vitest';
import { contractOf, PETS } from '#content/tables/kit/cast';
import { CAPTURE_BALL } from '#content/tables/kit/drops';
import { BAG, isEquipment } from '#server/bag/goods';
import { onDeed } from '#server/deeds';
import { row } from '#server/kit';
import { runOf } from '#server/world/runs';
import { seeded } from '#server/world/testRun';
import { setRandom } from '@/engine/random';
import { startGame, type TestGame } from '../kit';
import { dungeonRun } from './dungeonRun';
import { gains, loot, owned, shown } from './ledger';
import { logIn } from './login';
import { isAtHub } from './moves';
import { inspectInWarehouse } from './warehouse';

let game: TestGame;
afterAll(() => game.stop());

test('a player logs in, wins a dungeon run, and comes home with its loot', async () => {
  game = await startGame({ account: false });
  const player = await logIn(game, isAtHub);
  // The same seed gives the same random numbers, and SEED in the environment picks another run. It
  // is set after the login, so that the login uses up none of them.
  setRandom(seeded(Number(process.env.SEED ?? 1)));
  const before = owned(player);
  const outcomes: boolean[] = [];
  let found: Record<number, number> = {};
  // The loot is read at the moment the run ends. Each end adds an outcome, so the check for
  // exactly [true] also rules out a second one.
  onDeed('runEnded', (_, { won }) => {
    outcomes.push(won);
    found = loot(player);
  });
  const captured: number[] = [];
  // Noted as the contract that belongs to the caught pet, so that it can be looked up in the loot
  // directly.
  onDeed('capture', (_, { entry }) => void captured.push(contractOf(PETS.find(({ id }) => id === entry)!)));

  expect(await game.play(dungeonRun)).toEqual([]);

  const after = owned(player);
  expect([outcomes, runOf(player), after.gold > before.gold]).toEqual([[true], null, true]);
  expect([captured.length, found[captured[0]!]]).toEqual([1, 1]);
  // Without the capture balls, of which some were used.
  const pieces = Object.fromEntries(Object.entries(found).filter(([entry]) => Number(entry) !== CAPTURE_BALL));
  expect(gains(before, after, pieces)).toEqual(pieces);
  expect(after.dxc_tili).toBeLessThan(before.dxc_tili);
  expect(shown()).toEqual(after);

  // The last piece of equipment in the bag whose kind was among the loot. The run has to bring
  // home at least one.
  const piece = Object.values(player.page(BAG)).findLast(({ entry }) => isEquipment(entry) && entry in found)!;
  await game.play(() => inspectInWarehouse(piece.id));
  expect(game.texts().join()).toContain(row('mBaseGoods', piece.entry).name);
  expect([...game.errors, ...game.server.unanswered]).toEqual([]);
}, 600_000);
