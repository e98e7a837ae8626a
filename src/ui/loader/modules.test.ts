/*
 * Plays the real game with its content to see that module windows leave nothing behind and that
 * the timed cover goes away. One game and one loader are started for all tests here, and open
 * drives them by the game's own clock. The leak test therefore compares two counts taken in the
 * same running game.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { startGame, type TestGame } from '#test/kit';
import { lastingLeftovers, OFTEN_OPENED } from '#test/kit/leaks';
import { moduleParams } from '#test/kit/moduleParams';
import type { ModuleRow } from '@/ui/ModuleRow';
import { LoadModuleManager } from './LoadModuleManager';
import { packagesOf } from './ModuleTable';

const ROUNDS = 50;

const rows = Object.values(
  import.meta.glob<ModuleRow[]>('/content/modules/**/*.ts', { eager: true, import: 'default' }),
)
  .flat()
  .filter((row) => OFTEN_OPENED.includes(row.groupName));

let game: TestGame;
let loader: LoadModuleManager;
let params: Readonly<Record<string, unknown>>;

beforeAll(async () => {
  game = await startGame({ content: true });
  loader = LoadModuleManager.getInstance();
  params = moduleParams(game.clock.wall());
});
afterAll(() => game.stop());

async function open(key: string): Promise<void> {
  // The opening plot comes here without the loading screen.
  if (key === 'newCreatRole') loader.loadCreatRole();
  else loader.loadModuleRes(key, params[key]);
  // An empty curLoading means that no module is being loaded any more; the 200 ms after it let the
  // window settle.
  await game.until(() => loader.curLoading() === '', `${key} is loaded`);
  await game.advance(200);
}

test('a handful of module windows open and close 50 times and leave nothing behind', async () => {
  const packages = [...new Set(['common', ...rows.flatMap((row) => packagesOf(row.bindui))])];
  const playRound = async (long: boolean) => {
    for (const { groupName } of rows) await open(groupName);
    loader.closeAllWindow();
    loader.closeSimple();
    loader.hideCreatRole();
    // After a minute the next close lets the resources go; in the other rounds they are used again.
    await game.advance(long ? 61_000 : 200);
  };
  // Two long rounds come first, so that what is created once and kept is already part of the first
  // count.
  await playRound(true);
  await playRound(true);
  const before = await game.play(() => lastingLeftovers(packages));
  // Rounds 24 and 49 are long. The last one is among them, so the second count is taken after
  // resources were let go, just like the first.
  for (let round = 0; round < ROUNDS; round++) await playRound(round % 25 === 24);
  const after = await game.play(() => lastingLeftovers(packages));
  const grown = Object.entries(after).filter(([kind, count]) => count > before[kind]!);
  expect(grown).toEqual([]);
});

test('the cover between two maps goes by itself', async () => {
  await open('timeLoading');
  // With the 200 ms in open this makes about 19.8 s, and the next step passes 20 s. The cover must
  // be there before that and gone after it.
  await game.advance(19_600);
  expect([game.sees('正在加载...'), loader.getCurrWin()!.sortingOrder]).toEqual([true, 9]);
  await game.advance(300);
  expect([game.sees('正在加载...'), loader.getCurrWin()]).toEqual([false, null]);
});
