/*
 * Compares the replacements for newer built-in methods with the browser's own: it notes the native
 * results, deletes the methods, loads the replacements and runs the same calls again.
 */
import { afterEach, expect, test, vi } from 'vitest';

const METHODS = ['findLast', 'findLastIndex', 'toReversed', 'toSorted', 'toSpliced', 'with'] as const;
/**
 * Whole descriptors, so that the restored methods stay non-enumerable.
 */
const ours = Object.getOwnPropertyDescriptors(Array.prototype);
const { hasOwn } = Object;
const { canParse } = URL;

afterEach(() => {
  for (const name of METHODS) Object.defineProperty(Array.prototype, name, ours[name]);
  Object.hasOwn = hasOwn;
  URL.canParse = canParse;
});

test('a browser that lacks the newer methods gets them', async () => {
  // Frozen, so a method that changed the list in place would throw.
  const list = Object.freeze([3, 10, 2, 7]);
  const results = () => [
    list.findLast((entry) => entry > 2),
    list.findLast((entry) => entry > 99),
    list.findLastIndex((entry) => entry > 7),
    list.findLastIndex((entry) => entry > 99),
    list.toReversed(),
    list.toSorted(),
    list.toSorted((a, b) => a - b),
    list.toSpliced(1, 2),
    list.toSpliced(1, 1, 8, 9),
    list.with(-1, 5),
    Object.keys(list),
    Object.hasOwn(list, 0),
    Object.hasOwn({}, 'toString'),
    URL.canParse('a.png'),
    URL.canParse('a.png', 'https://game.example/'),
  ];
  const expected = results();
  for (const name of METHODS) Reflect.deleteProperty(Array.prototype, name);
  Reflect.deleteProperty(Object, 'hasOwn');
  Reflect.deleteProperty(URL, 'canParse');
  // Proves that the deletion worked; otherwise the native methods would be compared with
  // themselves.
  expect(results).toThrow();
  // Makes the import run the module again even if it was loaded before.
  vi.resetModules();
  await import('./olderBrowsers');
  expect(results()).toEqual(expected);
});
