import { execFile, spawn } from 'node:child_process';
import { once } from 'node:events';
import { existsSync, readFileSync, rmSync } from 'node:fs';
import { constants, setPriority } from 'node:os';
import { findChromium } from './browser';
import { prune } from './content/cache';
import { checkLayers } from './layers';
import type { TestReport } from './testReport';
import { missingTexts } from './texts';

/** `--complete`: what may be missing while work is under way (English texts, a browser) fails the run. */
const complete = process.argv.includes('--complete');
/** Files or folders whose unit tests run alone. */
const paths = process.argv.slice(2).filter((arg) => !arg.startsWith('--'));
/** As many missing texts are named while they don't count. */
const SHOWN = 20;
const DAY = 86_400_000;
const VITEST = 'node_modules/vitest/vitest.mjs';
const count = { passed: 0, failed: 0 };
/** Named again at the end, where whoever reads a long log looks first. */
const failures: string[] = [];
const shaky: string[] = [];

/** What follows the name of a check that begins, and what leads its result: in a terminal the line is written over. */
const [wait, back] = process.stdout.isTTY ? ['', '\r'] : ['\n', ''];

function begin(name: string): void {
  process.stdout.write(`… ${name}${wait}`);
}

function report(name: string, faults: readonly string[]): void {
  count[faults.length ? 'failed' : 'passed']++;
  if (faults.length) failures.push(name);
  console.log(`${back}${faults.length ? '✗' : '✓'} ${name}`);
  for (const fault of faults) console.log(`    ${fault}`);
}

/** Starts a script in a process of its own; answers what it wrote if it fails. */
const check = (file: string, ...args: string[]): Promise<string[]> =>
  new Promise((done) => {
    execFile(process.execPath, [file, ...args], { maxBuffer: Number.POSITIVE_INFINITY }, (error, stdout, stderr) =>
      done(error ? `${stdout}${stderr}`.trimEnd().split('\n') : []),
    );
  });

interface Run {
  args?: readonly string[];
  env?: NodeJS.ProcessEnv;
  /** Shows its output once it has ended, below that of the run beside which it goes on. */
  beside?: Promise<unknown>;
  /** Leaves the processor to others that need it. */
  yields?: boolean;
}

async function tests(name: string, { args = [], env = {}, beside, yields }: Run = {}): Promise<void> {
  const file = `.cache/${name}.json`;
  rmSync(file, { force: true });
  // On a machine that has much else to do, a client that plays by the clock may be too slow once. What fails twice is a fault.
  const options = ['run', '--reporter=default', '--reporter=./tools/testReport.ts', ...(complete ? ['--retry=1'] : [])];
  const child = spawn(process.execPath, [VITEST, ...options, ...args], {
    stdio: ['ignore', ...(beside ? (['pipe', 'pipe'] as const) : (['inherit', 'inherit'] as const))],
    env: { ...process.env, TEST_REPORT: file, ...env },
  });
  // Its workers inherit that.
  if (yields) setPriority(child.pid!, constants.priority.PRIORITY_BELOW_NORMAL);
  const output: Buffer[] = [];
  for (const stream of [child.stdout, child.stderr]) stream?.on('data', (part) => output.push(part));
  const [status] = await once(child, 'close');
  await beside;
  process.stdout.write(Buffer.concat(output));
  const report: TestReport = existsSync(file)
    ? JSON.parse(readFileSync(file, 'utf8'))
    : { passed: 0, failed: [], shaky: [] };
  if (status !== 0 && !report.failed.length) report.failed.push(`The ${name} tests ended with ${status}`);
  count.passed += report.passed;
  count.failed += report.failed.length;
  failures.push(...report.failed);
  shaky.push(...report.shaky);
}

if (paths.length) {
  await tests('unit', { args: paths });
  process.exit(count.failed ? 1 : 0);
}

// What test runs have kept of sources that have changed since.
prune('.cache/modules', DAY);
// Makes the content, and shows its progress by itself. The checks run beside it: its last files leave cores idle.
const content = once(
  spawn(process.execPath, ['tools/run.mjs', 'content'], { stdio: ['ignore', 'inherit', 'inherit'] }),
  'exit',
);
const checks = {
  types: check('node_modules/typescript/bin/tsc'),
  lint: check('node_modules/@biomejs/biome/bin/biome', 'check', '--max-diagnostics=100'),
  'providers and handlers': check('tools/run.mjs', 'pending'),
};
const layers = checkLayers();
// A UI package that doesn't load is reported as content that doesn't build.
const missing = await missingTexts().then(
  (texts) => texts.map(({ file, text }) => `${file}: ${text}`),
  (error) => [String(error)],
);
const [status] = await content;
report('content', status === 0 ? [] : ['Not everything could be made']);
report('import layers', layers);
for (const [name, faults] of Object.entries(checks)) {
  begin(name);
  report(name, await faults);
}
if (complete || !missing.length) {
  report('texts in English', missing);
} else {
  console.log(`! ${missing.length} texts without English, among them:`);
  for (const text of missing.slice(0, SHOWN)) console.log(`    ${text}`);
}

const hasBrowser = findChromium() !== null;
const inNode = tests('unit', { env: complete ? { COMPLETE: '1' } : {}, yields: hasBrowser });
// Browser tests run beside the others: each leaves cores idle.
const inBrowser = hasBrowser ? tests('browser', { args: ['--mode', 'browser'], beside: inNode }) : undefined;
await inNode;
if (complete) await tests('journeys', { args: ['test/journeys'], env: { LATENCY: '300', WORDING: 'texts,objects' } });
if (hasBrowser) await inBrowser;
else if (complete) report('browser tests', ['No Chromium was found']);
else console.log('! No Chromium on the PATH or in CHROMIUM: the browser tests did not run');

if (shaky.length) console.log(`\nPassed only when they were repeated:\n    ${shaky.join('\n    ')}`);
if (failures.length) console.log(`\nFailed:\n    ${failures.join('\n    ')}`);
console.log(`\n${count.passed} passed, ${count.failed} failed`);
process.exitCode = count.failed ? 1 : 0;
