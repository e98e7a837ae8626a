import { vi } from 'vitest';

declare global {
  /** Names that the first test file of this process found. */
  var firstGlobals: ReadonlySet<string> | undefined;
}

// Test files share processes and nothing else: modules are loaded anew, replaced globals restored and added ones
// removed.
const names = () => Object.getOwnPropertyNames(globalThis);
if (globalThis.firstGlobals) {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.unstubAllEnvs();
  for (const name of names()) if (!globalThis.firstGlobals.has(name)) Reflect.deleteProperty(globalThis, name);
  (await import('./kit/freshModules')).freshModules();
} else {
  await import('./kit/drawing');
  // Includes the names that the other set-up files add, which run beside this one.
  globalThis.firstGlobals = new Set([...names(), 'firstGlobals', 'contentFiles']);
}
