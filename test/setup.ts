// Small test files share a process. What one of them has loaded, the next loads anew.
if ('picturesDecoded' in globalThis) (await import('./kit/freshModules')).freshModules();
else await import('./kit/drawing');

export {};
