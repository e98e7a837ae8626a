/*
 * Checks the rank boards, whose places go to made-up rivals while nobody has a record, and the
 * milestones of the abyss that players open for one another. Each test sets a manual clock before
 * it makes its player, so server opening and record times are read from the same clock.
 */
import { expect, test } from 'vitest';
import { createAccount, roleOn } from '#server/accounts';
import { openingOf } from '#server/days';
import { rows } from '#server/tables';
import { testPlayer } from '#server/testPlayer';
import { runOf } from '#server/world/runs';
import { cutAnswers, parseFrame } from '@/core/net/codec';
import { ManualClock, setClock } from '@/engine/clock';
import { rankBoard } from './ranks';

test.each(['isles', 'dusk'] as const)('%s: no record is older than the server', async (season) => {
  setClock(new ManualClock());
  const { player } = await testPlayer({}, 'test', season);
  // Records hold seconds while `openingOf` gives milliseconds, hence the factor of 1000.
  const times = Object.values(rankBoard(player, 'fogIsland').ranklist!).map(({ time }) => 1000 * Number(time));
  // Without this an empty board would pass, because `Math.min()` of nothing is Infinity.
  expect(times.length).toBeGreaterThan(5);
  expect(Math.min(...times)).toBeGreaterThanOrEqual(openingOf(season));
});

test.each(['abyss', 'fogIsland', 'ruinedDomain'] as const)(
  '%s: the podium and the list below it are filled',
  async (board) => {
    setClock(new ManualClock());
    const { player } = await testPlayer();
    // The ruined domain has 9 rivals, the fewest of the three, so it just meets this bound.
    expect(Object.keys(rankBoard(player, board).ranklist!).length).toBeGreaterThan(8);
  },
);

test('nobody in the ranking of the abyss has passed a milestone that is still to be opened', async () => {
  setClock(new ManualClock());
  const one = await testPlayer();
  const opened = Object.keys(one.ask(12361, {})!.ranklist!).map(Number);
  // Takes the first row that is not opened yet, which relies on the table listing its milestones
  // in ascending order.
  const next = rows('wuguangshenyuan_levelrewards').find(({ condition }) => !opened.includes(Number(condition)))!;
  const floors = Object.values(rankBoard(one.player, 'abyss').ranklist!).map(({ level }) => Number(level));
  expect(Math.max(...floors)).toBeLessThan(Number(next.condition));
});

test('who opens a milestone of the abyss opens its reward for all, who hear of it at once', async () => {
  setClock(new ManualClock());
  const one = await testPlayer({ detail: { shenyuan_highest: 34, dxc_tili: 100 } });
  const { server, player } = one;
  const heard: { cmdid: number; data: unknown }[] = [];
  const listen = (text: string) => cutAnswers(text, (payload) => void heard.push(parseFrame(payload)!));
  // The friend has to be connected before the run ends, as the news is pushed and not asked for.
  server.connect('game', listen, () => {}).enter(roleOn(server, createAccount(server, 'friend', '')));
  one.ask(12381, { id: 35, beishu: 1 });
  runOf(player)!.end(true);
  expect(heard.find(({ cmdid }) => cmdid === 12362)?.data).toEqual({ level: 35, status: { 1: 2, 2: 2, 3: 0 } });
  // The new name must show up in a milestone that was reached under the old one.
  player.set({ name: 'Renamed' });
  expect(one.ask(12361, {})!.ranklist![35]).toMatchObject({ role_id: player.id, role_name: 'Renamed' });
});
