/*
 * Holds isPrivateLink and askOperator to the same verdict on each address, and readObject to JSON
 * objects alone. A fake transport counts what would have been sent, so no request leaves the
 * machine.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { Http } from '@/engine/Http';
import { askOperator, isPrivateLink, readObject } from './operator';

afterEach(() => {
  Http.transport = null;
  vi.restoreAllMocks();
});

test.each([
  ['https://game.example/login', true],
  ['http://127.0.0.1:8080/login', true],
  ['http://localhost/login', true],
  ['http://[::1]/login', true],
  ['http://game.example/login', false],
  ['http://localhost.game.example/login', false],
  ['http://127.0.0.1.game.example/login', false],
])('%s keeps a password private: %s', async (url, wanted) => {
  expect(isPrivateLink(url)).toBe(wanted);
  const send = vi.fn(async () => ({ ok: true, status: 200, text: '', bytes: new Uint8Array(0) }));
  Http.transport = send;
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const done = vi.fn();
  askOperator(url, { secret: true }, done);
  await vi.waitFor(() => expect(done).toHaveBeenCalledOnce(), 30_000);
  expect([done.mock.calls[0]![0].ok, send.mock.calls.length]).toEqual([wanted, wanted ? 1 : 0]);
});

test('only JSON objects are answers', () => {
  expect(['{"result":0}', '[0]', 'null', '0', '<html>'].map((text) => readObject(text))).toEqual([
    { result: 0 },
    null,
    null,
    null,
    null,
  ]);
});
