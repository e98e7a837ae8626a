/*
 * Tests `Http` against a real local server while its timeouts run on a manual clock. Answers
 * arrive in real time and are awaited with `vi.waitFor`; a timeout passes only when a test
 * advances the clock.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { ManualClock, setClock } from './clock';
import { encodeQuery, Http, type HttpAnswer } from './Http';

let clock: ManualClock;
let root: string;
const server = createServer((request, response) => {
  // Leaves the request open, so only a timeout or an abort can end it.
  if (request.url === '/silent') return;
  response.statusCode = request.url === '/gone' ? 404 : 200;
  request.pipe(response);
});

beforeAll(async () => {
  // Port 0 lets the system pick a free one, which is known only once the server listens.
  await new Promise<void>((done) => server.listen(0, '127.0.0.1', done));
  root = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
});

afterAll(() => {
  server.closeAllConnections();
  server.close();
});

beforeEach(() => {
  clock = setClock(new ManualClock());
});

test('answers as asked for, also those of errors, once', async () => {
  const answers: HttpAnswer[] = [];
  const done = (answer: HttpAnswer) => answers.push(answer);
  Http.send(`${root}/echo`, { method: 'POST', body: '天', timeout: 50 }, done);
  await vi.waitFor(() => expect(answers).toHaveLength(1), 30_000);
  // Goes past the 50 ms of the answered request; a timer left running would add another answer.
  clock.advance(100);
  // Asked for as bytes, the body arrives as 110 and 111 with an empty text, despite the 404.
  Http.send(`${root}/gone`, { method: 'POST', body: 'no', response: 'bytes' }, done);
  await vi.waitFor(() => expect(answers).toHaveLength(2), 30_000);
  Http.send('http://127.0.0.1:1/', {}, done);
  await vi.waitFor(() => expect(answers).toHaveLength(3), 30_000);
  expect(answers).toMatchObject([
    { ok: true, status: 200, text: '天' },
    { ok: false, status: 404, text: '', bytes: new Uint8Array([110, 111]) },
    { ok: false, status: 0 },
  ]);
  expect(clock.pending.timers).toBe(0);
});

test('a silent server counts as failed in time; an aborted request never calls back', async () => {
  const answers: HttpAnswer[] = [];
  const request = Http.send(`${root}/silent`, { timeout: 1000 }, (answer) => answers.push(answer));
  Http.send(`${root}/silent`, { timeout: 1000 }, (answer) => answers.push(answer)).abort();
  clock.advance(999);
  expect([answers.length, request.finished]).toEqual([0, false]);
  clock.advance(1);
  // Gives a late callback 20 ms of real time to show up before the answers are counted.
  await new Promise((later) => setTimeout(later, 20));
  expect(answers).toEqual([{ ok: false, status: 0, text: '', bytes: new Uint8Array(0) }]);
});

test('names and values of a query are encoded', () => {
  // An undefined value drops its name, null keeps it with nothing behind the sign, and a space
  // becomes %20.
  expect(encodeQuery({ 名: 'a&b=c d', n: 0, none: undefined, empty: null })).toBe('%E5%90%8D=a%26b%3Dc%20d&n=0&empty=');
});
