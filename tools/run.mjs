// Runs a command of package.json after installing what is missing. Plain Node: nothing is installed yet when it starts.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';

const root = dirname(dirname(fileURLToPath(import.meta.url)));
const [command, ...args] = process.argv.slice(2);
const file = join(root, 'tools', command === 'content' ? 'content/build.ts' : `${command}.ts`);
if (!command || !existsSync(file)) {
  console.error('usage: node tools/run.mjs start|dev|test|build|content|english|maps|pending|screens|shot|bench');
  process.exit(2);
}

function isInstalled() {
  const packages = (path) => JSON.parse(readFileSync(join(root, path), 'utf8')).packages;
  if (!existsSync(join(root, 'node_modules/.package-lock.json'))) return false;
  const installed = packages('node_modules/.package-lock.json');
  // Optional packages are there only on the systems that they are made for.
  return Object.entries(packages('package-lock.json')).every(
    ([path, { version, optional }]) =>
      path === '' || (installed[path] ? installed[path].version === version : optional === true),
  );
}

process.chdir(root);
if (!isInstalled()) {
  console.log('Installing packages …');
  const npm = process.env.npm_execpath;
  // None of them needs its scripts.
  const options = ['ci', '--ignore-scripts', '--no-audit', '--no-fund'];
  const { status } = npm
    ? spawnSync(process.execPath, [npm, ...options], { stdio: ['ignore', 'inherit', 'inherit'] })
    : spawnSync('npm', options, { stdio: ['ignore', 'inherit', 'inherit'], shell: process.platform === 'win32' });
  if (status !== 0) process.exit(status ?? 1);
}

// The moment at which the clock of unit tests and pictures starts; on the real clock, tables are built for today.
if (['content', 'shot', 'screens', 'tour'].includes(command)) process.env.TABLES_TIME ??= '2026-01-15T04:00Z';
if (['shot', 'screens', 'tour'].includes(command)) process.env.EXAMPLE = '1';

// In this process, so that a signal reaches the command itself.
const { register } = await import('tsx/esm/api');
register();
process.argv = [process.argv[0], file, ...args];
await import(pathToFileURL(file).href);
