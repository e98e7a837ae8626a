import { expect, test } from 'vitest';
import { ManualClock, setClock } from '@/engine/clock';
import { testPlayer } from '../testPlayer';

const [TASK, MILESTONE] = [11, 1];

test.each([
  ['isles', 3, true],
  ['dusk', 23, false],
] as const)('%s, day %i: the first contest and the trial pay only in the first week', async (season, day, isOpen) => {
  setClock(new ManualClock());
  const client = await testPlayer({}, 'test', season);
  expect(client.player.detail.day_reg).toBe(day);
  const goals = client.ask(2710, { type: 1, id: 0 })!.list;
  const pays = (claim: () => unknown) => {
    client.messages.length = 0;
    claim();
    return client.messages.some(({ cmd }) => cmd === 1401 || cmd === 1711);
  };
  expect(Object.values(goals).includes(1)).toBe(isOpen);
  expect(pays(() => client.ask(2710, { type: 1, id: Number(Object.keys(goals)[0]) }))).toBe(isOpen);
  expect(pays(() => client.ask(12402, { id: TASK }))).toBe(isOpen);
  expect(pays(() => client.ask(12413, { id: MILESTONE }))).toBe(isOpen);
});
