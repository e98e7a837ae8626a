/*
 * Claims the first stage of the wishing well and expects a message that begins by saying what was
 * gained.
 */
import { expect, test } from 'vitest';
import { ManualClock, setClock } from '@/engine/clock';
import { testPlayer } from '../../testPlayer';

test('the reward of a stage of wishes is named when it is claimed', async () => {
  setClock(new ManualClock());
  const client = await testPlayer();
  client.ask(13023, { id: 1 });
  await null;
  expect(client.last(1930)?.msg).toMatch(/^获得：/);
});
