import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { defineConfig, type Plugin } from 'vitest/config';
import type { TestSpecification } from 'vitest/node';
import { memory } from './tools/memory.ts';

const at = (path: string) => fileURLToPath(new URL(path, import.meta.url));

const alias = {
  '@': at('./src'),
  '#content': at('./content'),
  '#server': at('./server'),
  '#test': at('./test'),
};

/**
 * Test runs keep transformed modules. Besides its text a module depends on which files there are: what it imports may have
 * become a folder, and what searches for files has to be transformed each time.
 */
const moduleCache: Plugin = {
  name: 'module-cache',
  configureVitest({ experimental_defineCacheKeyGenerator }) {
    experimental_defineCacheKeyGenerator(({ id, sourceCode }) => {
      if (sourceCode.includes('import.meta.glob')) return false;
      const imports = [...sourceCode.matchAll(/(?:from|import|import\()\s*'(\.+|@|#\w+)\/([^']+)'/g)];
      const paths = imports.map(([, from, name]) => join(alias[from as '@'] ?? join(dirname(id), from!), name!));
      return paths.filter((path) => existsSync(`${path}.ts`)).join();
    });
  },
};

const unit = {
  // Half of a test of the whole client would be spent on reading its sources.
  experimental: { fsModuleCache: true, fsModuleCachePath: '.cache/modules' },
  environment: 'node',
  globalSetup: ['./test/contentHost.ts'],
  setupFiles: ['./test/setup.ts', './test/content.ts'],
  // The moment at which a manual clock starts.
  env: { TABLES_TIME: '2026-01-15T04:00Z', TZ: 'UTC', EXAMPLE: '1' },
  silent: 'passed-only' as const,
  // Now and then tests wait. Each process takes 1 GB, and browsers run beside them.
  maxWorkers: Math.max(1, Math.min(availableParallelism() + 2, Math.floor(memory / 2.5))),
  // A client makes so many short-lived objects that cleaning up after every few of them takes a sixth of the time; and
  // there is no idle core to help. And a process would take gigabytes before it cleans up everything.
  execArgv: ['--expose-gc', '--max-semi-space-size=32', '--max-old-space-size=1200', '--single-threaded-gc'],
  // Long enough for a machine that has much else to do.
  testTimeout: 240_000,
  hookTimeout: 240_000,
  // One file in place of a thousand, which every test file would load anew.
  alias: [{ find: /^pixi\.js(\/[\w-]+)?$/, replacement: at('./node_modules/pixi.js/dist/pixi.mjs') }],
};

/**
 * Test files share processes, where a new client is there sooner than in a process of its own. What `vi.mock` replaces would
 * stay replaced there, so those files run alone.
 */
function unitProjects() {
  const files = ['src', 'server', 'tools', 'test'].flatMap((folder) =>
    (readdirSync(folder, { recursive: true }) as string[]).map((path) => `${folder}/${path}`.replaceAll('\\', '/')),
  );
  const tests = files.filter((file) => file.endsWith('.test.ts') && !file.startsWith('test/browser/'));
  const alone = tests.filter((file) => readFileSync(file, 'utf8').includes('vi.mock('));
  // Whether a button does something is judged by what follows at once.
  const notNow = process.env.LATENCY ? ['test/journeys/buttons{.test.ts,/**}'] : [];
  return [
    {
      extends: true as const,
      test: { name: 'shared', include: tests, exclude: [...alone, ...notNow], isolate: false },
    },
    { extends: true as const, test: { name: 'alone', include: alone } },
  ];
}

/** `npx vitest run --mode browser` */
const browser = {
  environment: 'node',
  globalSetup: ['test/browser/host.ts'],
  include: ['test/browser/**/*.test.ts'],
  // Each draws with two cores, and takes 1 GB.
  maxWorkers: Math.max(1, Math.min(Math.max(3, Math.floor(availableParallelism() / 2)), Math.floor(memory / 4))),
  // On a machine that has much else to do, a browser may be too slow once. What fails twice is a fault.
  retry: 1,
  testTimeout: 300_000,
  hookTimeout: 300_000,
  expect: { poll: { timeout: 60_000 } },
};

/** Test files that take long, the longest first: all would wait for one that began last. Their size doesn't tell. */
const LONG = [
  /\/browser\/modules\./,
  /\/browser\/(reconnect|failures|loading|wayIn)\./,
  /\/journeys\/(buttons|newPlayer)\./,
  /\/audit\/shard/,
  /\/(failures|death|finger)\./,
  /\/journeys\//,
  /\/(longFight|fights|pictures|hostile|oldTutorial)\./,
];

/** Long test files start first, so that no core waits for the last one. */
async function testOrder() {
  const { BaseSequencer } = await import('vitest/node');
  const rank = ({ moduleId }: TestSpecification) =>
    LONG.findIndex((name) => name.test(moduleId)) + 1 || LONG.length + 1;
  return class extends BaseSequencer {
    override async sort(files: TestSpecification[]): Promise<TestSpecification[]> {
      return (await super.sort(files)).sort((a, b) => rank(a) - rank(b));
    }
  };
}

export default defineConfig(async ({ mode }) => ({
  base: './',
  publicDir: false as const,
  plugins: [moduleCache],
  resolve: {
    alias,
  },
  build: { outDir: 'dist', target: ['chrome92', 'safari15.4'] },
  ...(process.env.VITEST && {
    test: {
      ...({ browser }[mode] ?? { ...unit, projects: unitProjects() }),
      sequence: { sequencer: await testOrder() },
    },
  }),
}));
