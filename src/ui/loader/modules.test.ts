import { expect, test } from 'vitest';
import { startGame } from '#test/kit';
import { leftovers } from '#test/kit/leaks';
import type { ModuleRow } from '@/ui/ModuleRow';
import { LoadModuleManager } from './LoadModuleManager';
import { packagesOf } from './ModuleTable';

const ROUNDS = 50;
const HOUR = 3_600_000;

const rows = Object.values(
  import.meta.glob<ModuleRow[]>('/content/modules/*.ts', { eager: true, import: 'default' }),
).flat();

test('all module windows open and close 50 times and leave nothing behind', { timeout: 120_000 }, async () => {
  const game = await startGame({ content: true });
  const loader = LoadModuleManager.getInstance();
  const now = game.clock.wall();
  /** What a window shows nothing without. */
  const params: Record<string, unknown> = {
    timeLoading: 20_000,
    offline: { id: 1, time: now - 3 * HOUR, get_time: now - 2 * HOUR, zhengZhanLevel: 9, gjsy_jinZhuLevel: 2 },
  };
  const packages = [...new Set(['common', ...rows.flatMap((row) => packagesOf(row.bindui))])];

  const playRound = async (long: boolean) => {
    for (const { groupName } of rows) {
      loader.loadModuleRes(groupName, params[groupName]);
      await game.until(() => loader.curLoading() === '', `${groupName} is loaded`);
      await game.advance(200);
    }
    loader.closeAllWindow();
    // After a minute the next close lets the resources go; in the other rounds they are used again.
    await game.advance(long ? 61_000 : 200);
  };
  await playRound(true);
  await playRound(true);
  const before = leftovers(packages);
  for (let round = 0; round < ROUNDS; round++) await playRound(round % 10 === 9);
  expect(leftovers(packages)).toEqual(before);
  await game.stop();
});
