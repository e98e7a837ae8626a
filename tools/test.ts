import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync, rmSync } from 'node:fs';
import { findChromium } from './browser';
import { prune } from './content/cache';
import { checkLayers } from './layers';
import { missingTexts } from './texts';

/** `--complete`: what may be missing while work is under way (English texts, a browser) fails the run. */
const complete = process.argv.includes('--complete');
/** Files or folders whose unit tests run alone. */
const paths = process.argv.slice(2).filter((arg) => !arg.startsWith('--'));
/** As many missing texts are named while they don't count. */
const SHOWN = 20;
const DAY = 86_400_000;
const count = { passed: 0, failed: 0 };

/** What follows the name of a check that begins, and what leads its result: in a terminal the line is written over. */
const [wait, back] = process.stdout.isTTY ? ['', '\r'] : ['\n', ''];

function begin(name: string): void {
  process.stdout.write(`… ${name}${wait}`);
}

function report(name: string, faults: readonly string[]): void {
  count[faults.length ? 'failed' : 'passed']++;
  console.log(`${back}${faults.length ? '✗' : '✓'} ${name}`);
  for (const fault of faults) console.log(`    ${fault}`);
}

/** Runs a program of `node_modules`; its output shows only when it fails. */
function check(name: string, file: string, ...args: string[]): void {
  begin(name);
  const { status, stdout, stderr } = spawnSync(process.execPath, [file, ...args], { encoding: 'utf8' });
  report(name, status === 0 ? [] : `${stdout}${stderr}`.trimEnd().split('\n'));
}

function tests(name: string, args: readonly string[] = [], env: NodeJS.ProcessEnv = {}): void {
  const result = `.cache/${name}.json`;
  rmSync(result, { force: true });
  const options = ['run', '--reporter=default', '--reporter=json', `--outputFile.json=${result}`, ...args];
  const { status } = spawnSync(process.execPath, ['node_modules/vitest/vitest.mjs', ...options], {
    stdio: ['ignore', 'inherit', 'inherit'],
    env: { ...process.env, ...env },
  });
  const { numPassedTests = 0, numFailedTests = 0 } = existsSync(result) ? JSON.parse(readFileSync(result, 'utf8')) : {};
  count.passed += numPassedTests;
  // A file that doesn't load has no failed test of its own.
  count.failed += status === 0 ? 0 : Math.max(1, numFailedTests);
}

if (paths.length) {
  tests('unit', paths);
  process.exit(count.failed ? 1 : 0);
}

// What test runs have kept of sources that have changed since.
prune('.cache/modules', DAY);
// It tells by itself how far it has come.
const { status } = spawnSync(process.execPath, ['tools/run.mjs', 'content'], {
  stdio: ['ignore', 'inherit', 'inherit'],
});
report('content', status === 0 ? [] : ['Not everything could be made']);
check('types', 'node_modules/typescript/bin/tsc');
check('lint', 'node_modules/@biomejs/biome/bin/biome', 'check', '--max-diagnostics=100');
report('import layers', checkLayers());
check('providers and handlers', 'tools/run.mjs', 'pending');
begin('texts in English');
// A UI package that doesn't load has been reported above, as content that doesn't build.
const missing = await missingTexts().then(
  (texts) => texts.map(({ file, text }) => `${file}: ${text}`),
  (error) => [String(error)],
);
if (complete || !missing.length) {
  report('texts in English', missing);
} else {
  console.log(`${back}! ${missing.length} texts without English, among them:`);
  for (const text of missing.slice(0, SHOWN)) console.log(`    ${text}`);
}

tests('unit', [], complete ? { COMPLETE: '1' } : {});
// Whether a button does something is judged by what follows at once.
if (complete) tests('journeys', ['test/journeys', '--exclude=**/journeys/buttons{.test.ts,/**}'], { LATENCY: '300' });
if (findChromium()) tests('browser', ['--mode', 'browser']);
else if (complete) report('browser tests', ['No Chromium was found']);
else console.log('! No Chromium on the PATH or in CHROMIUM: the browser tests did not run');

console.log(`\n${count.passed} passed, ${count.failed} failed`);
process.exitCode = count.failed ? 1 : 0;
