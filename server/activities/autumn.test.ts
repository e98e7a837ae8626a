import { expect, test } from 'vitest';
import { STAMPS } from '#content/tables/kit/stamps';
import { ManualClock, setClock } from '@/engine/clock';
import { testPlayer } from '../testPlayer';
import { note } from './autumn';

test('pages of the activity window pay a player who is too young for the festival', async () => {
  setClock(new ManualClock());
  const client = await testPlayer({ detail: { level: 5 } });
  note(client.player, 'stamina', 500);
  client.ask(12802, { id: 2 });
  expect(client.last(12801)?.list).toMatchObject({ 2: 1 });
  // The festival's own games wait.
  expect(client.ask(12851, {})).toBeUndefined();
});

test('a set of stamps is exchanged for a ticket, and a toast tells it', async () => {
  setClock(new ManualClock());
  const client = await testPlayer({
    detail: { level: 68 },
    goods: Object.fromEntries(STAMPS.map(({ id }) => [id, 3])),
  });
  expect(client.ask(12840, { type: 1 })).toEqual({ times: 1 });
  await null;
  expect([client.player.count(STAMPS[0]!.id), client.last(1930)?.msg]).toEqual([1, expect.stringMatching(/^获得：/)]);
  expect(client.ask(12840, { type: 1 })).toBeUndefined();
});
