import { vi } from 'vitest';

declare global {
  /** Names that the first test file of this process found. */
  var firstGlobals: ReadonlySet<string> | undefined;
}

// Test files share processes. What one of them has loaded, the next loads anew; what it has replaced is back, and what the
// pages of its clients or their hosts have added is gone.
const names = () => Object.getOwnPropertyNames(globalThis);
if (globalThis.firstGlobals) {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.unstubAllEnvs();
  for (const name of names()) if (!globalThis.firstGlobals.has(name)) Reflect.deleteProperty(globalThis, name);
  (await import('./kit/freshModules')).freshModules();
} else {
  await import('./kit/drawing');
  // The other set-up files run beside this one.
  globalThis.firstGlobals = new Set([...names(), 'firstGlobals', 'contentFiles', 'throughPack']);
}
