/*
 * Tests how a player's goods are gained, spent and taken, and which messages the client gets about
 * them. Each test has a fresh server and player, with a connection that records every frame in
 * `told`.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { createAccount } from './accounts';
import { GameServer } from './GameServer';
import type { Player } from './Player';
import { midGame } from './start';
import { loadTables } from './tables';

const COIN = 210001;
const CRYSTAL = 210004;
const POTION = 200002;
const SWORD = 320201;

let player: Player;
let told: [cmd: number, data: Record<string, unknown>][];

beforeAll(loadTables);
beforeEach(() => {
  const server = new GameServer();
  player = server.addRole(createAccount(server, 'a', ''), midGame('a'));
  told = [];
  // The JSON starts at the first brace; what stands before it in the frame is skipped.
  const note = (text: string) => {
    const { cmdid, data } = JSON.parse(text.slice(text.indexOf('{')));
    told.push([cmdid, data]);
  };
  server.connect('game', note, () => {}).enter(player);
});

test('a cost is taken whole or not at all, and the client hears of each part', () => {
  player.gain([[POTION, 5]]);
  told = [];
  const before = [COIN, CRYSTAL, POTION].map((entry) => player.count(entry));
  // Six potions are asked for and five are there, so the coins listed before them must stay too.
  expect(player.spend(`${COIN};10|${POTION};6`)).toBe(false);
  expect([COIN, CRYSTAL, POTION].map((entry) => player.count(entry))).toEqual(before);
  expect(told).toEqual([]);
  // Coins are listed twice, yet taken as one sum of 11 and told once.
  expect(player.spend(`${COIN};10|${CRYSTAL};20|${POTION};5|${COIN};1`)).toBe(true);
  expect([COIN, CRYSTAL, POTION].map((entry) => player.count(entry))).toEqual([before[0]! - 11, before[1]! - 20, 0]);
  expect(told).toMatchObject([
    [1401, { gold: before[0]! - 11 }],
    [1715, { entry: CRYSTAL, num: before[1]! - 20 }],
    [1711, { page: 1, state: 0 }],
  ]);
});

test('equipment comes in pieces, other goods in stacks', () => {
  const owned = player.count(SWORD);
  player.gain([
    [SWORD, 2],
    [POTION, 2],
  ]);
  expect(player.count(SWORD)).toBe(owned + 2);
  // Two swords are told one by one, two potions as a single stack.
  expect(told.map(([, { good }]) => (good as { num: number }).num)).toEqual([1, 1, 2]);
});

// Without a number the whole stack goes; zero, negative, broken or too large numbers leave both
// potions.
test.each([undefined, 0, -1, 1.5, Number.NaN, 3])("%s of a stack of two aren't taken unless they are there", (num) => {
  const { id } = player.put(1, { entry: POTION, num: 2 });
  expect(player.take(1, id, num)).toBe(num === undefined);
  expect(player.count(POTION)).toBe(num === undefined ? 0 : 2);
});
