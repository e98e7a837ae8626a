import { afterAll, beforeAll, expect, test } from 'vitest';
import { dice } from '#content/art/svg';
import { frameRequest } from '@/core/net/codec';
import type { Kind } from '@/core/net/kinds';
import { requestKind } from '@/core/net/messages';
import { clock, ManualClock, setClock } from '@/engine/clock';
import { setRandom } from '@/engine/random';
import { createAccount, roleOn } from './accounts';
import { gameHandlers } from './api';
import { Misfit } from './door';
import type { Player } from './Player';
import { SEASONS, type SeasonName } from './seasons';
import { type TestPlayer, testPlayer } from './testPlayer';

/** Every request in every server, with what no client sends. */

const ROUNDS = 6;
const next = dice(49);
const pick = <T>(all: readonly T[]): T => all[Math.floor(next() * all.length)]!;

const WRONG = [null, '', 'x', '2x', 1.5, -1, 1e300, 2 ** 53, [], {}, [[2]], { 1: { 1: 1 } }, true, '__proto__'];
const NUMBERS = [0, 1, 2, 3, 4, 5, 6, 7, 9, 10, 99, 1001, 210001, 210002, -1, -5, 999_999_999];

function madeOf(kind: Kind, own: readonly number[]): unknown {
  if (next() < 0.06) return pick(WRONG);
  const several = (one: Kind) => Array.from({ length: Math.floor(next() * 5) }, () => madeOf(one, own));
  switch (kind.is) {
    case 'int':
    case 'number': {
      const number = next() < 0.35 ? pick(own) : pick(NUMBERS);
      return next() < 0.3 ? String(number) : number;
    }
    case 'text':
      return pick(['', 'a', '1', '小夜', 'x'.repeat(500), 'a\nb', 'constructor', '210001;-5']);
    case 'bool':
      return pick([true, false, 1, 0]);
    case 'any':
      return pick<unknown>([...WRONG, ...NUMBERS, { id: 1 }]);
    case 'list': {
      const all = several(kind.of);
      return [...all, ...all];
    }
    case 'record':
      return Object.fromEntries(several(kind.of).map((one) => [pick([...NUMBERS, ...own]), one]));
    case 'members':
      return Object.fromEntries(Object.entries(kind.of).map(([name, of]) => [name, madeOf(of, own)]));
    case 'either':
      return madeOf(pick(kind.of), own);
    default:
      return next() < 0.3 ? null : madeOf(kind.of, own);
  }
}

function goodsOf(player: Player): Record<string, number> {
  const found: Record<string, number> = { ...player.detail.shuzi_huobi };
  for (const name of ['gold', 'ingot', 'diamond', 'dxc_tili', 'exp', 'level'] as const)
    found[name] = Number(player.detail[name]);
  for (let page = 0; page < 12; page++) {
    for (const good of Object.values(player.page(page))) found[`${page}/${good.id}`] = good.num;
  }
  return found;
}

/** Claims and free packs, by id. */
const CLAIMS = [
  ...[12531, 12535, 12545, 12547, 12549, 12557, 12800, 12802, 12846, 12847, 12852, 13035, 13037, 13039, 13108, 13110],
];

const former = clock;
beforeAll(() => {
  setClock(new ManualClock());
  setRandom(next);
});
afterAll(() => {
  setClock(former);
  setRandom(Math.random);
});

test('a claim whose id is written otherwise is the same claim', async () => {
  const paid = new Set<number>();
  for (const season of Object.keys(SEASONS) as SeasonName[]) {
    const client = await testPlayer({}, 'vetclaims', season);
    const { player } = client;
    const claim = (cmd: number, id: unknown): boolean => {
      const before = JSON.stringify(goodsOf(player));
      client.session.receive(frameRequest(cmd, { id, type: 1 }));
      return JSON.stringify(goodsOf(player)) !== before;
    };
    for (const cmd of CLAIMS) {
      for (const id of [1, 2, 3]) {
        for (let i = 0; i < 20 && claim(cmd, id); i++) paid.add(cmd);
        for (const other of [String(id), `0${id}`, id + 0.5, [id]])
          expect([cmd, claim(cmd, other)]).toEqual([cmd, false]);
      }
    }
  }
  expect(paid.size).toBeGreaterThan(3);
});

test.each(Object.keys(SEASONS) as SeasonName[])('hostile requests break nothing on %s', async (season) => {
  const client: TestPlayer = await testPlayer({}, 'vetfuzz', season);
  const { server, player } = client;
  const failed = new Map<string, unknown>();
  server.log = (text, error) => {
    if (error && !(error instanceof Misfit)) failed.set(text, error);
  };
  const other = roleOn(server, createAccount(server, 'vetother', ''));
  const before = goodsOf(other);
  for (let round = 0; round < ROUNDS; round++) {
    for (const cmd of Object.keys(gameHandlers).map(Number)) {
      const own = [...Object.keys(player.page(1)), ...Object.keys(player.page(9)), other.id].map(Number);
      client.session.receive(frameRequest(cmd, madeOf(requestKind(cmd)!, own)));
    }
    (clock as ManualClock).advance(500);
    client.messages.length = 0;
  }
  await new Promise((done) => setImmediate(done));
  expect(Object.fromEntries(failed)).toEqual({});
  expect(goodsOf(other)).toEqual(before);
  const bad = Object.entries(goodsOf(player)).filter(([, count]) => !(Number.isSafeInteger(count) && count >= 0));
  expect(bad).toEqual([]);
  expect(client.ask(1408, {})).toBeUndefined();
  expect(client.last(1401)).toHaveProperty('time');
});
