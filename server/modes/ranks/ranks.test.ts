import { expect, test } from 'vitest';
import { openingOf } from '#server/days';
import { testPlayer } from '#server/testPlayer';
import { ManualClock, setClock } from '@/engine/clock';
import { rankBoard } from './ranks';

test.each(['isles', 'dusk'] as const)('%s: no record is older than the server', async (season) => {
  setClock(new ManualClock());
  const { player } = await testPlayer({}, 'test', season);
  const times = Object.values(rankBoard(player, 'fogIsland').ranklist!).map(({ time }) => 1000 * Number(time));
  expect(times.length).toBeGreaterThan(5);
  expect(Math.min(...times)).toBeGreaterThanOrEqual(openingOf(season));
});

test.each(['abyss', 'fogIsland', 'ruinedDomain'] as const)(
  '%s: the podium and the list below it are filled',
  async (board) => {
    setClock(new ManualClock());
    const { player } = await testPlayer();
    expect(Object.keys(rankBoard(player, board).ranklist!).length).toBeGreaterThan(8);
  },
);
