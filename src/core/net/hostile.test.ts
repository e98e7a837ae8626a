/*
 * Starts the game against a test server and sends it malformed messages as raw text. While the
 * game starts, a spy on `regist` collects the command ids that have listeners; the main test then
 * sends bad data under each of them. A good message at the end shows that the client still works,
 * and only then are the shared built-in objects compared with their state before. The last test
 * breaks the framing itself, which has to lead to a new connection.
 */
import { readFileSync } from 'node:fs';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { dice } from '#content/art/svg';
import { startGame, type TestGame } from '#test/kit';
import { sources } from '../../../tools/layers';
import { GameService } from '../services/GameService';
import { CSSocket } from './CSSocket';
import { parseSafely } from './safeJson';

/** The whole client against a server that sends what no server should. */

const KEYS = ['__proto__', 'constructor', 'prototype', 'toString'];
const VALUES = [
  ...KEYS.flatMap((key) => [`"${key}"`, `["${key}"]`, `{"${key}":{"polluted":1}}`, `"${key};1|1;${key}"`]),
  ...['"\\u005f_proto__"', '"polluted"', '""', 'null', 'true', '-1', '0', '1', '1.5', '[]', '{}', '[null]', '{"1":{}}'],
];
const ROUNDS = 6;
const SHARED = [Object, Object.prototype, Array.prototype, Function.prototype, Object.prototype.toString];

let game: TestGame;
const listened = new Set<number>();

beforeAll(async () => {
  // Taken before the spy replaces it; the mock would otherwise call itself without end.
  const { regist } = CSSocket.prototype;
  vi.spyOn(CSSocket.prototype, 'regist').mockImplementation(function (this: CSSocket, key, ...listener) {
    // Keys that aren't numbers give NaN here and are left out.
    if (Number(key)) listened.add(Number(key));
    regist.call(this, key, ...listener);
  });
  game = await startGame({ content: true });
});
afterAll(async () => {
  // Listeners may log what they can't read.
  game.errors.length = 0;
  await game.stop();
});

/** Sends text as it stands over the game connection. */
function sendRaw(text: string): void {
  const session = [...game.server.links].find(({ kind }) => kind === 'game');
  (session as unknown as { send(text: string): void }).send(text);
}

/**
 * The stated length is right, so `cutAnswers` accepts the frame and only its content is wrong.
 */
const sendJson = (json: string): void => sendRaw(`${json.length}^^^${json}`);

async function expectToHear(gold: number): Promise<void> {
  game.server.accounts.get('test')!.roles[0]!.set({ gold });
  await game.until(() => GameService.myDetail.myDetail.gold === gold, 'the next good message is handled', 60_000);
}

/** The member names of all declared messages. */
function memberNames(): string[] {
  const texts = sources('src').map((file) => readFileSync(`src/${file}`, 'utf8'));
  const declaring = texts.filter((text) => text.includes('interface Messages'));
  // Takes each word before a colon and a space, so `list: Role[]` gives `list`. Names that are no
  // members do no harm.
  const names = declaring.flatMap((text) => [...text.matchAll(/(\w+)\??: /g)].map((match) => match[1]!));
  return [...new Set([...names, 'page', 'state', 'id', 'good', 'list', 'type'])];
}

test('texts that only look like an inherited name pass unchanged', () => {
  const message = { msg: 'my constructor is \u0001 broken', list: { 1: 'prototypes' } };
  expect(parseSafely(JSON.stringify(message))).toEqual(message);
});

test('wrong types and hostile keys under every command id change nothing that objects share', async () => {
  const before = SHARED.map((one) => Object.getOwnPropertyNames(one));
  const next = dice(11);
  const value = () => VALUES[Math.floor(next() * VALUES.length)]!;
  const names = memberNames();
  sendJson('{"cmdid":1711,"data":{"page":"__proto__","state":1,"id":"polluted","good":7}}');
  // This can't become a command id: `Inbox.take` catches the error and drops only this message.
  sendJson('{"cmdid":{"toString":1,"valueOf":1}}');
  // With few or no ids the loop below would pass without testing much.
  expect(listened.size).toBeGreaterThan(100);
  for (const cmd of [...listened]) {
    sendJson(`{"cmdid":${cmd},"data":${value()}}`);
    for (let round = 0; round < ROUNDS; round++) {
      // The array turns into text joined by commas, which makes the members of one JSON object.
      sendJson(`{"cmdid":${cmd},"data":{${[...names, ...KEYS].map((name) => `"${name}":${value()}`)}}}`);
    }
  }
  await expectToHear(4711);
  expect(SHARED.map((one) => Object.getOwnPropertyNames(one))).toEqual(before);
});

test('a frame longer than any message ends the connection, and a new one is made', async () => {
  const socket = CSSocket.getInstance();
  // Noted first, since the old socket may still count as connected right after the frame is sent.
  const connection = socket.socketLinkOrd;
  // The length is above `MAX_LENGTH`, so `cutAnswers` throws at once instead of waiting for the
  // rest.
  sendRaw('999999999999^^^{');
  await game.until(() => socket.socketLinkOrd > connection && socket.getIsconnected(), 'the client has reconnected');
});
