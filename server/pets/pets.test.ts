/*
 * Checks on fresh accounts how pets and awakening materials are obtained. One test sends a real
 * client request and reads the resulting pets and item counts; the other only compares tables.
 */
import { afterEach, expect, test } from 'vitest';
import { contractOf, PETS, shardOf, spiritOf } from '#content/tables/kit/cast';
import { POOL_GOODS } from '#content/tables/kit/pools';
import { rows } from '#server/tables';
import { Cmd } from '@/core/net/messages';
import { BAG } from '../bag/goods';
import { type TestPlayer, testPlayer } from '../testPlayer';
import { pets } from './pets';

let client: TestPlayer;
// Stops the server of whichever client the test assigned, so each test has to set `client`.
afterEach(() => client.server.stop());

test('the first contract brings its pet, the others its essences, which an awakening takes', async () => {
  const [slime] = PETS;
  client = await testPlayer({}, 'new1');
  const { player } = client;
  player.gain([[contractOf(slime!), 3]]);
  const { id } = Object.values(player.page(BAG)).find(({ entry }) => entry === contractOf(slime!))!;
  client.ask(Cmd[1728], { itemid: id, num: 3, page: BAG, r: 0, p: 0 });
  expect(Object.values(pets(player)).map(({ entry }) => entry)).toEqual([slime!.id]);
  // Of three contracts one becomes the pet, and the other two leave 5 essences each, 10 in all.
  expect([player.count(contractOf(slime!)), player.count(spiritOf(slime!))]).toEqual([0, 10]);
});

test('prayers bring what the hero awakens with, though not the hero', async () => {
  client = await testPlayer({}, 'new1');
  for (const type of [1, 2]) {
    const { need } = rows('mRole.parseRoleTp').find((row) => row.type === type)!;
    expect(String(need).split(';')[0]).toBe(String(shardOf({ id: type })));
    expect(POOL_GOODS.map(([item]) => item)).toContain(shardOf({ id: type }));
  }
});
