/*
 * Declares a message in each form that `messages` accepts and reads the kinds of their requests
 * back by id.
 */
import { expect, test } from 'vitest';
import { digits, int, listOf, optional, text } from './kinds';
import { messages, requestKind } from './messages';

test('the kind of a request is known by its id, however it is declared', () => {
  // The ids come from the name for `req901` and `req_903`, from `id` for `reqName`, and from the
  // key itself for 904.
  messages({
    req901: { request: (id = int, locks = listOf(digits)) => ({ id, locks }) },
    reqName: { id: 902, request: { name: text, kind: optional(int) } },
    req_903: {},
    904: { request: { id: int } },
  });
  // `digits` and `int` differ only in their types; both are this kind at run time.
  const whole = { is: 'int' };
  expect([901, 902, 903, 904].map((cmd) => requestKind(cmd))).toEqual([
    { is: 'members', of: { id: whole, locks: { is: 'list', of: whole } } },
    { is: 'members', of: { name: { is: 'text' }, kind: { is: 'optional', of: whole } } },
    { is: 'members', of: {} },
    { is: 'members', of: { id: whole } },
  ]);
  expect(requestKind(905)).toBeUndefined();
});
