/*
 * Plays the festival through a test client or by direct calls, and checks who may take part, what
 * an exchange of stamps costs and that refused help changes no count. The last test needs no
 * player: it works out from the tables that the cards bring no profit in stones.
 */
import { expect, test } from 'vitest';
import { STAMPS } from '#content/tables/kit/stamps';
import { ManualClock, setClock } from '@/engine/clock';
import { createAccount, roleOn } from '../accounts';
import { rows } from '../tables';
import { arrange, testPlayer } from '../testPlayer';
import { diceOf, help, helpOf, note } from './autumn';

test('pages of the activity window pay a player who is too young for the festival', async () => {
  setClock(new ManualClock());
  const client = await testPlayer({ detail: { level: 5 } });
  // 500 is enough for the reward with id 2, which is claimed next.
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
  // Gives pending promise callbacks a turn before the toast is looked up.
  await null;
  // One left of 3 means that the exchange took 2 of this stamp, so a second one can't be paid.
  expect([client.player.count(STAMPS[0]!.id), client.last(1930)?.msg]).toEqual([1, expect.stringMatching(/^获得：/)]);
  expect(client.ask(12840, { type: 1 })).toBeUndefined();
});

test('a throw for a friend who is too young for the festival stays with the giver', async () => {
  setClock(new ManualClock());
  const { player, server } = await testPlayer({ detail: { level: 68 } });
  const friend = roleOn(server, createAccount(server, 'friend', ''));
  const [{ times }, { sharetimes }] = [diceOf(friend), helpOf(player)];
  arrange(friend, { detail: { level: 5 } });
  expect(() => help(player, friend)).toThrow('对方尚未解锁该活动');
  expect([diceOf(friend).times, helpOf(player).sharetimes]).toEqual([times, sharetimes]);
  arrange(friend, { detail: { level: 10 } });
  help(player, friend);
  expect([diceOf(friend).times, helpOf(player).sharetimes]).toEqual([times + 1, sharetimes - 1]);
});

// With 9 cards the limit is (9 + 1) / 2 = 5 turns, times the tapes for a turn, times the stones
// for a tape.
test('on no layer do the cards pay more stones than they cost', () => {
  const [STONES, DAILY_BOX, TAPES] = ['210002', 2, 5];
  const tape = rows('GqbbData._xls_hd_xiaochu_libao').find(({ id }) => id === DAILY_BOX)!.price! / TAPES;
  for (const { pool, consume, lattice } of rows('GqbbData.parse_hd_xiaochu_pool')) {
    const prize = pool!.split('|').find((entry) => entry.startsWith(STONES))!;
    const tapes = Number(consume!.split(';')[1]);
    // So many cards are turned on average until a certain one is found.
    expect(Number(prize.split(';')[1])).toBeLessThan(((lattice! + 1) / 2) * tapes * tape);
  }
});
