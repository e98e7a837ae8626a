/*
 * Feeds framed text through one RequestStream and checks the payloads it hands out however the
 * text is cut, the errors that end a stream, and the time that a slowly arriving request takes.
 */
import { expect, test } from 'vitest';
import { BrokenStream, frameRequest } from '@/core/net/codec';
import { RequestStream } from './RequestStream';

const LONGEST = 1_000_000;

function cut(chunks: Iterable<string>): string[] {
  const payloads: string[] = [];
  const stream = new RequestStream((payload) => payloads.push(payload));
  for (const chunk of chunks) stream.push(chunk, LONGEST);
  return payloads;
}

test('requests are packed and split at any place; an empty one is a request', () => {
  const texts = ['李·白', 'a^^^b', '😀', ''];
  const stream = `0^^^${texts.map((text) => frameRequest(1408, text)).join('')}`;
  const expected = ['', ...texts.map((text) => JSON.stringify({ cmdid: 1408, data: text }))];
  expect(cut([stream])).toEqual(expected);
  // Splitting by '' also parts the two UTF-16 halves of the emoji, so the length has to add up
  // across two pushes.
  expect(cut(stream.split(''))).toEqual(expected);
});

// In '2^1^^{}' a digit interrupts the separator; the last case announces one more than LONGEST.
test.each(['oops^^^{}', '^^^{}', '2^^{}', '2^1^^{}', '1^^^李', '1000001^^^'])('%s ends the stream', (text) => {
  expect(() => cut([text])).toThrow(BrokenStream);
});

test('a long request that comes letter by letter costs what arrives', () => {
  const letters = 300_000;
  const start = performance.now();
  const [payload] = cut([`${letters}^^^`, ...'x'.repeat(letters)]);
  expect(payload).toHaveLength(letters);
  // Reading all that waits for each letter would take minutes.
  expect(performance.now() - start).toBeLessThan(5000);
});
