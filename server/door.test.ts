/*
 * Checks how `admit` converts or refuses single values. Each case wraps its kind in a freshly
 * declared message with one member, `it`, and sends a value through the same entrance that
 * requests use. Accepted values are compared after conversion, and refused ones must throw a
 * `Misfit`.
 */
import { expect, test } from 'vitest';
import * as kinds from '@/core/net/kinds';
import { messages } from '@/core/net/messages';
import { admit, Misfit } from './door';

const { bool, digits, either, idList, int, listOf, members, number, optional, orNull, recordOf, text } = kinds;
const slots = recordOf(int);

test.each([
  ['a number as text', int, '2', 2],
  ['an id from a table', digits, 2, 2],
  ['a leading zero', int, '02', 2],
  ['an empty field', int, '', 0],
  ['a negative zero', int, -0, 0],
  ['a share', number, '0.5', 0.5],
  ['a number for a name', text, 700_004, '700004'],
  ['a flag', bool, 1, true],
  ['an id twice', idList, [3, '3', 4], [3, 4]],
  ['a list with repeats', listOf(int), ['1', 1], [1, 1]],
  ['a record', slots, { 1: '5' }, { 1: 5 }],
  ['an array as record', slots, [5], { 0: 5 }],
  ['the second of two', either(recordOf(listOf(int)), slots), { 1: 5 }, { 1: 5 }],
  ['members that nobody declared', members({ id: int }), { id: 1, more: 2 }, { id: 1 }],
  ['null for what may be null', orNull(int), null, null],
  ['what was left out', text, undefined, ''],
  ['a list that was left out', idList, 0, []],
])('%s comes in as its message declares', (_, kind, sent, taken) => {
  expect(take(kind, sent)).toEqual({ it: taken });
});

// Text must match the digit patterns completely, so ' 2' and '0x2' fail although `Number` could
// read them. 1e300 is a whole number, but beyond the safe integers.
test.each([
  [int, '2x'],
  [int, '0x2'],
  [int, ' 2'],
  [int, 2.5],
  [int, 1e300],
  [int, null],
  [int, [2]],
  [int, true],
  [number, '1e9'],
  [text, {}],
  [idList, [[2]]],
  [idList, { 0: 2 }],
  [slots, { x: 1 }],
  [slots, 'x'],
  [members({ id: int }), 7],
])('%j is refused for %j', (kind, sent) => {
  expect(() => take(kind, sent)).toThrow(Misfit);
});

test('what may be left out is missing, and a request without data is one without members', () => {
  expect(take(optional(int), null)).toEqual({});
  for (const data of [undefined, null, { any: 1 }]) expect(admit(0, data)).toEqual({});
  expect(() => admit(0, 'text')).toThrow(Misfit);
});

let lastId = 900;
/**
 * `admit` remembers the kind of each command, so every call declares a new id. With a reused one,
 * the value would be read by the earlier kind.
 */
function take(kind: unknown, sent: unknown): object {
  const id = ++lastId;
  messages({ [`req${id}`]: { request: { it: kind } } });
  return admit(id, { it: sent });
}
