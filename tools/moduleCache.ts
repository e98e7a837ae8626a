import { relative } from 'node:path';
import type { Plugin } from 'vitest/config';
import { Sources } from './content/sources';

/**
 * Test runs keep transformed modules. Besides its text, a module depends on which files there are: its imports may mean
 * others than before, and what searches for files has to be transformed each time.
 */
export const moduleCache: Plugin = {
  name: 'module-cache',
  configureVitest({ experimental_defineCacheKeyGenerator }) {
    experimental_defineCacheKeyGenerator(({ id, sourceCode }) => {
      if (sourceCode.includes('import.meta.glob')) return false;
      const file = relative('.', id.split('?', 1)[0]!).replaceAll('\\', '/');
      return /^(?!node_modules|\.\.).*\.ts$/.test(file) ? new Sources().imports(file).join() : undefined;
    });
  },
};
