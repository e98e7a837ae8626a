import { execFileSync } from 'node:child_process';
import { STANDSTILL } from './cache';
import { ROOT } from './paths';

/** Has another process make the file while this one stands still; answers where its data lies. */
export const makeNow = (path: string): string =>
  execFileSync(process.execPath, ['tools/run.mjs', 'content', path], {
    cwd: ROOT,
    encoding: 'utf8',
    env: { ...process.env, [STANDSTILL]: String(process.pid) },
    stdio: ['ignore', 'pipe', 'inherit'],
  }).trim();
