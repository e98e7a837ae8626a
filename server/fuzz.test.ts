import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { dice } from '#content/art/svg';
import { frameRequest } from '@/core/net/codec';
import type { Kind } from '@/core/net/kinds';
import { Cmd, requestKind } from '@/core/net/messages';
import { clock, ManualClock, setClock } from '@/engine/clock';
import { setRandom } from '@/engine/random';
import { createAccount, roleOn } from './accounts';
import { chatHandlers, gameHandlers, httpHandlers } from './api';
import { Misfit } from './door';
import type { Player } from './Player';
import { SEASONS, type SeasonName } from './seasons';
import { rows } from './tables';
import { type TestPlayer, testPlayer } from './testPlayer';

/** Every request in every server, to the chat and over HTTP, with what no client sends. */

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

const former = clock;
beforeAll(() => {
  setClock(new ManualClock());
  setRandom(next);
});
afterAll(() => {
  setClock(former);
  setRandom(Math.random);
});

/** The tables that were read since this was emptied. */
const read = vi.hoisted(() => new Set<string>());
vi.mock('./tables', async (load) => {
  const tables = await load<typeof import('./tables')>();
  const rows = (to: string) => {
    read.add(to);
    return tables.rows(to);
  };
  return { ...tables, rows };
});
const idsIn = (to: string) => rows(to).map((row) => Number((row as { id?: unknown }).id));

const GOODS_CHANGE: readonly number[] = [Cmd[1401], Cmd[1711], Cmd[1715]];

/** Sends a request and answers what the player has gained, or null when that has cost something or nothing came. */
function giftsTo(client: TestPlayer) {
  let goods = goodsOf(client.player);
  return (cmd: number, data: unknown): object | null => {
    client.messages.length = 0;
    client.session.receive(frameRequest(cmd, data));
    if (!client.messages.some((message) => GOODS_CHANGE.includes(message.cmd))) return null;
    const before = goods;
    goods = goodsOf(client.player);
    const changes = Object.keys({ ...before, ...goods })
      .map((key): [string, number] => [key, (goods[key] ?? 0) - (before[key] ?? 0)])
      .filter(([, change]) => change !== 0);
    return changes.length && changes.every(([, change]) => change > 0) ? Object.fromEntries(changes) : null;
  };
}

const TRIES = 40;
/** Requests that pay in parts: the same one may pay again. */
const PIECEMEAL: readonly number[] = [Cmd.req13100];
/** The same numbers as texts with a leading zero. */
const rewrite = (data: unknown): unknown =>
  JSON.parse(JSON.stringify(data), (_, value) => (typeof value === 'number' && value >= 0 ? `0${value}` : value));

test.each(Object.keys(SEASONS) as SeasonName[])('no claim on %s pays twice', async (season) => {
  const client = await testPlayer({}, 'vetclaims', season);
  const giftOf = giftsTo(client);
  const givers = new Set<number>();
  const paidTwice: unknown[] = [];
  for (const cmd of Object.keys(gameHandlers).map(Number)) {
    read.clear();
    let ids: readonly number[] = [1, 2, 3];
    for (let i = 0; i < TRIES; i++) {
      const data = madeOf(requestKind(cmd)!, ids);
      if (giftOf(cmd, data)) {
        givers.add(cmd);
        const again = giftOf(cmd, data) ?? giftOf(cmd, rewrite(data));
        if (again && !PIECEMEAL.includes(cmd)) paidTwice.push([cmd, data, again]);
      }
      // From now on, use the ids of the tables that the handler has read.
      if (i === 2) ids = [...[...read].flatMap(idsIn), ...Object.keys(client.player.page(1)).map(Number)];
    }
  }
  expect(paidTwice).toEqual([]);
  expect(givers.size).toBeGreaterThan(20);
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

test('hostile requests to the chat and over HTTP break nothing, and give nothing', async () => {
  const { server, player } = await testPlayer({}, 'vetchat');
  const failed = new Map<string, unknown>();
  server.log = (text, error) => {
    if (error && !(error instanceof Misfit)) failed.set(text, error);
  };
  const ignore = () => {};
  const chat = server.connect('chat', ignore, ignore, '', `/${player.chatKey}/`);
  chat.receive(frameRequest(1300, { accout: 'vetchat' }));
  chat.receive(frameRequest(1304, { uid: player.id }));
  expect(player.chat).toBe(chat);
  const before = goodsOf(player);
  const texts = ['', '-1', '1.5', '1e300', 'x', '{"a":1}', '%00', 'vetchat', '__proto__', String(player.id), '1'];
  // Whatever field a handler reads is there, with a text of this list.
  const fields = new Proxy({}, { get: () => pick(texts) });
  const requests = Object.keys(chatHandlers).map(Number);
  for (let round = 0; round < 20; round++) {
    for (const path of Object.keys(httpHandlers)) {
      await server.http({ method: pick(['GET', 'POST']), path, fields, body: pick(texts), peer: '' });
    }
    for (const cmd of requests)
      if (cmd > 1400) chat.receive(frameRequest(cmd, madeOf(requestKind(cmd)!, [player.id, 700_004])));
  }
  expect(Object.fromEntries(failed)).toEqual({});
  expect([chat.open, goodsOf(player)]).toEqual([true, before]);
});
