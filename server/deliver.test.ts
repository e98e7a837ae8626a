/*
 * Serves `deliver` from a real local HTTP server and fetches from it, while the test decides when
 * the file is finished. Fake intervals let many seconds of making pass at once. The helper returns
 * the status and the bytes, or null for bytes when the connection broke off.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterEach, expect, test, vi } from 'vitest';
import { deliver } from './deliver';

afterEach(() => void vi.useRealTimers());

/** Asks for a file that is made after so many milliseconds, and collects the sizes of the pieces that arrive. */
async function fetchWhileMaking(path: string, data: Uint8Array | null, ms: number) {
  // Only the intervals are faked, because the network still needs its real timers.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  let finish = (_: Uint8Array | null) => {};
  const made = new Promise<Uint8Array | null>((done) => {
    finish = done;
  });
  const server = createServer((_, response) => void deliver(response, path, made));
  await new Promise<void>((done) => server.listen(0, '127.0.0.1', done));
  const answer = fetch(`http://127.0.0.1:${(server.address() as AddressInfo).port}`);
  // Advancing the time before `deliver` has set its interval would trigger no pulse.
  await vi.waitFor(() => expect(vi.getTimerCount()).toBe(1));
  vi.advanceTimersByTime(ms);
  const early = ms ? await answer : null;
  finish(data);
  const { status } = await answer;
  const bytes = await (early ?? (await answer)).arrayBuffer().then(
    (buffer) => new Uint8Array(buffer),
    () => null,
  );
  server.close();
  return { status, bytes };
}

const PNG = Buffer.from('89504e470d0a1a0a0000000d494844520000000100000001', 'hex');

// In 21 seconds the pulse comes four times: the first sends the headers, the next three one PNG
// byte each. JSON has no fixed beginning, so there only the headers go ahead.
test('a file that is long in the making arrives whole, and its answer has begun before', async () => {
  expect(await fetchWhileMaking('a.png', PNG, 21_000)).toEqual({ status: 200, bytes: new Uint8Array(PNG) });
  expect(await fetchWhileMaking('a.json', Buffer.from('{}'), 21_000)).toEqual({
    status: 200,
    bytes: new Uint8Array([123, 125]),
  });
});

test('what can not be made fails, also when its answer has begun', async () => {
  expect((await fetchWhileMaking('a.png', null, 0)).status).toBe(500);
  expect(await fetchWhileMaking('a.png', null, 21_000)).toEqual({ status: 200, bytes: null });
  // The file doesn't begin with the bytes that were sent while it was being made.
  expect((await fetchWhileMaking('a.png', Buffer.from('GIF89a'), 21_000)).bytes).toBeNull();
});
