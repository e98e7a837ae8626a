/*
 * Sends requests that a player's level or progress doesn't allow yet, and checks that each is
 * turned down with its own words, with nothing spent and no run begun.
 */
import { expect, test } from 'vitest';
import { frameRequest } from '@/core/net/codec';
import { testPlayer } from './testPlayer';
import { runOf } from './world/runs';

const exchange = (id: number) => [1729, { type: 1, id, num: 1 }] as const;

/** What a newcomer's client wouldn't offer, with what it costs. */
test.each([
  ['the abyss', 5, [12381, { id: 1, beishu: 1 }], {}, '通关锈铁矿坑后解锁'],
  ['the tower', 5, [12432, {}], {}, '达到15级后解锁'],
  ['the endless mode', 5, [12452, {}], {}, '通关恸哭回廊后解锁'],
  ["the home's wood", 5, [12488, { type: 1 }], {}, '达到10级后解锁'],
  ['the exchange workshop', 5, exchange(101), { 196101: 5 }, '达到12级后解锁'],
  ['a tab of the workshop', 12, exchange(201), { 320201: 3, 196102: 20 }, '达到15级后开启'],
  ['a recipe for a higher level', 12, exchange(105), { 190003: 20 }, '条件不足'],
  ['an offer for a later chapter', 12, [1754, { id: 2011, type: 2, num: 1 }], { 210001: 60_000 }, '条件不足'],
] as const)('%s is closed to a player who has yet to unlock it', async (_, level, [cmd, data], goods, text) => {
  const client = await testPlayer({ detail: { level }, goods }, 'newcomer');
  // Sent without waiting for an answer of the same number, because a refusal arrives as message
  // 1930.
  client.session.receive(frameRequest(cmd, data));
  expect(client.last(1930)).toEqual({ type: 10, msg: text });
  // Whatever the case has put in the bag must still be there; with no goods both lists are empty
  // and this proves nothing.
  expect(Object.keys(goods).map((entry) => client.player.count(Number(entry)))).toEqual(Object.values(goods));
  expect(runOf(client.player)).toBeNull();
});
