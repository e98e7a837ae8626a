import { afterAll, expect, test } from 'vitest';
import { onDeed } from '#server/deeds';
import { runOf } from '#server/world/runs';
import { seeded } from '#server/world/testRun';
import { setRandom } from '@/engine/random';
import { startGame, type TestGame } from '../kit';
import { dungeonRun } from './dungeonRun';
import { owned, shown } from './ledger';
import { logIn } from './login';
import { isAtHub } from './moves';

let game: TestGame;
afterAll(() => game.stop());

test('a player logs in, wins a dungeon run, and comes home with its loot', async () => {
  game = await startGame({ account: false });
  const player = await logIn(game, isAtHub);
  setRandom(seeded(Number(process.env.SEED ?? 1)));
  const before = owned(player);
  const outcomes: boolean[] = [];
  onDeed('runEnded', (_, { won }) => void outcomes.push(won));

  expect(await game.play(dungeonRun)).toEqual([]);

  const after = owned(player);
  const found = Object.entries(after.items).filter(([entry, count]) => count > (before.items[Number(entry)] ?? 0));
  expect([outcomes, runOf(player), found.length > 2, after.gold > before.gold]).toEqual([[true], null, true, true]);
  expect(after.dxc_tili).toBeLessThan(before.dxc_tili);
  expect(shown()).toEqual(after);
  expect([...game.server.unanswered]).toEqual([]);
}, 600_000);
