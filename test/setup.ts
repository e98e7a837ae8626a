import { vi } from 'vitest';

// Test files share processes. What one of them has loaded, the next loads anew, and what it has replaced is back.
if ('picturesDecoded' in globalThis) {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.unstubAllEnvs();
  (await import('./kit/freshModules')).freshModules();
} else await import('./kit/drawing');
