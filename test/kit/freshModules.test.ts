/*
 * Checks that `freshModules` lets go of a mock that the test itself holds only through a weak
 * reference.
 */
import { setImmediate } from 'node:timers/promises';
import { expect, test, vi } from 'vitest';
import { freshModules } from './freshModules';

test('a mock leaves memory with the client that it was made for', async () => {
  const mock = new WeakRef(vi.fn());
  // Until then the reference holds it.
  await setImmediate();
  freshModules();
  expect(mock.deref()).toBeUndefined();
});
