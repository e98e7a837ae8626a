import type { BuildContext, Write } from './build';

/** For tests of a step: modules by folder and name, no cache, and no disk. */
export function memoryContext(
  content: Record<string, Record<string, unknown>>,
  write: Write,
  log: (text: string) => void = () => {},
): BuildContext {
  return {
    write,
    log,
    modules: async <T>(folder: string) => content[folder] as Record<string, T>,
    lazyModules: <T>(folder: string) =>
      Object.fromEntries(Object.entries(content[folder]!).map(([name, module]) => [name, async () => module as T])),
    hash: () => '',
    item: (_, make) => make(write),
  };
}
