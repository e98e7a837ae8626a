/*
 * Runs the tour script in a child process and takes both figures, before and after, from the last
 * line that it prints. The two sides of the benchmark share one run.
 */
import { execFile } from 'node:child_process';
import { promisify } from 'node:util';
import type { Bench } from '../bench';
import { findChromium } from '../browser';

/** It plays for minutes, on a clock of its own. */
async function play(): Promise<Record<'before' | 'after', number>> {
  const { stdout } = await promisify(execFile)(process.execPath, ['tools/run.mjs', 'tour']);
  return JSON.parse(stdout.trim().split('\n').at(-1)!);
}

let tour: ReturnType<typeof play> | undefined;
/**
 * Keeps the promise, not its result, so the side that asks second joins a run that is still going
 * on.
 */
const measure = async (when: 'before' | 'after') => (await (tour ??= play()))[when];

const benches: Bench[] = [
  {
    title: 'Textures in the city after a tour through every mode, beside the first arrival',
    ours: () => measure('after'),
    bare: () => measure('before'),
    limit: 1.5,
    unit: 'MB',
    rounds: 1,
  },
];

export default findChromium() ? benches : [];
