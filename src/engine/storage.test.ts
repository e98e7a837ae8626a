/*
 * Checks that a throwing `indexedDB` getter leaves secrets in memory; the getter must stand before
 * the import, since the module looks once, while it loads.
 */
import { expect, test, vi } from 'vitest';

test('where a look at the database is forbidden, secrets last for the run', async () => {
  vi.stubGlobal('indexedDB', null);
  Object.defineProperty(globalThis, 'indexedDB', {
    configurable: true,
    get() {
      throw new DOMException('The operation is insecure.', 'SecurityError');
    },
  });
  vi.resetModules();
  const { secretStore } = await import('./storage');
  expect([await secretStore.set('pass', 'word'), await secretStore.get('pass')]).toEqual([true, 'word']);
});
