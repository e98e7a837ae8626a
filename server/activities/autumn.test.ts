import { expect, test } from 'vitest';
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
