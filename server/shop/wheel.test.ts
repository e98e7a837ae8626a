/*
 * Follows one player through a week of wheel spins and into the next, reading the state from
 * message 1471.
 */
import { expect, test } from 'vitest';
import { ManualClock, setClock } from '@/engine/clock';
import { testPlayer } from '../testPlayer';
import { completePurchase } from './products';

test('the wheel pays for what was recharged this week, each prize once', async () => {
  const clock = new ManualClock();
  setClock(clock);
  const client = await testPlayer();
  client.comeBack('reload');
  const pay = (yuan: number) => {
    completePurchase(client.player, 1, yuan);
    return client.last(1471);
  };
  // With what a mid-game account has paid before.
  expect(pay(648)).toMatchObject({ hhzp_ingot: 684, jifen: 280 });
  const won = Array.from({ length: 10 }, () => client.ask(1470, {})!.pos);
  expect(new Set(won).size).toBe(10);
  // An eleventh spin gets no answer, although `jifen` is not used up.
  expect(client.ask(1470, {})).toBeUndefined();
  client.ask(1472, {});
  expect(client.last(1471)).toMatchObject({ jifen: 180, get_list: Array(10).fill(1) });
  clock.wallStart += 7 * 86_400_000;
  // Nothing is asked here, so the server has to send the reset by itself.
  clock.advance(1000);
  expect(client.last(1471)).toMatchObject({ hhzp_ingot: 0, jifen: 0, get_list: Array(10).fill(0) });
  // The 684 of the week before no longer count.
  expect(pay(6)).toMatchObject({ hhzp_ingot: 6, jifen: 10 });
});
