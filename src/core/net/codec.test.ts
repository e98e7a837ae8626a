/*
 * Pins down the two ways of counting in a frame: a request states a weighted length, while answers
 * are cut by plain string length, whatever chunks they arrive in.
 */
import { expect, test } from 'vitest';
import { BrokenStream, cutAnswers, frameAnswer, frameRequest, requestLength } from './codec';

function cutAll(...chunks: string[]): { payloads: string[]; rest: string } {
  const payloads: string[] = [];
  let rest = '';
  // The rest of one chunk goes in front of the next, as in `Inbox.receive`; without it a split
  // frame would lose its beginning.
  for (const chunk of chunks) rest = cutAnswers(rest + chunk, (payload) => payloads.push(payload));
  return { payloads, rest };
}

// In the last row 李 and 白 count 3 each, which makes 39 where `json.length` is 35.
test.each([
  [12331, {}, 25],
  [12390, undefined, 27],
  [2801, { name: '李白' }, 39],
])('request %i states the length that the server counts', (cmd, data, length) => {
  expect(frameRequest(cmd, data)).toBe(`${length}^^^${JSON.stringify({ cmdid: cmd, data: data ?? null })}`);
});

test('a middle dot counts 2, "^" and each half of a pair 3', () => {
  expect(requestLength(`${'a'.repeat(29)}·^`)).toBe(34);
  expect(requestLength('é😀')).toBe(9);
});

test('frames are packed and split at any place', () => {
  const texts = ['李·白', 'a^^^b', '😀', ''];
  const stream = texts.map((text) => frameAnswer(1408, text)).join('');
  const expected = { payloads: texts.map((text) => JSON.stringify({ cmdid: 1408, data: text })), rest: '' };
  expect(cutAll(stream)).toEqual(expected);
  // `split('')` also parts the two halves of 😀, so a chunk may end inside a character.
  expect(cutAll(...stream.split(''))).toEqual(expected);
});

test('an empty payload is a frame; text without a length before the separator ends the stream', () => {
  expect(cutAll('0^^^2^^^{}')).toEqual({ payloads: ['', '{}'], rest: '' });
  expect(() => cutAll('oops^^^{}')).toThrow(BrokenStream);
  expect(() => cutAll('^^^{}')).toThrow(BrokenStream);
});
