import { modulesIn } from '#server/modules';
import { openContent } from './host';

/** A hot path beside the bare thing that it is built on. Files in `tools/bench` export a list of them by default. */
export interface Bench {
  title: string;
  /** One run of each, of equal work; some milliseconds long. */
  ours(): unknown;
  bare(): unknown;
  /** The highest ratio that is fine. */
  limit: number;
  /** For what isn't a time: the runs answer numbers of this unit. */
  unit?: string;
  /** Fewer for what takes long. */
  rounds?: number;
}

const ROUNDS = 15;
/** What misses its limit is measured again: a busy moment of the machine passes, slow code stays slow. */
const TRIES = 3;

async function time({ unit }: Bench, run: () => unknown): Promise<number> {
  const start = performance.now();
  const answer = await run();
  return unit ? Number(answer) : performance.now() - start;
}

const median = (values: number[]): number => values.sort((a, b) => a - b)[values.length >> 1]!;

/** Both by turns, so that whatever else the machine does weighs on both. */
async function measure(bench: Bench): Promise<[ours: number, bare: number]> {
  const times: [number[], number[]] = [[], []];
  const { ours, bare, rounds = ROUNDS } = bench;
  for (let round = -Math.min(3, rounds - 1); round < rounds; round++) {
    const pair = [await time(bench, ours), await time(bench, bare)] as const;
    if (round < 0) continue;
    times[0].push(pair[0]);
    times[1].push(pair[1]);
  }
  return [median(times[0]), median(times[1])];
}

/** One row of the table. */
async function row(bench: Bench): Promise<object> {
  try {
    let [ours, bare] = await measure(bench);
    for (let tries = 1; tries < TRIES && ours / bare > bench.limit; tries++) [ours, bare] = await measure(bench);
    const ratio = ours / bare;
    const fine = ratio <= bench.limit;
    if (!fine) process.exitCode = 1;
    const told = (value: number) => `${value.toFixed(2)} ${bench.unit ?? 'ms'}`;
    return { ours: told(ours), bare: told(bare), ratio: ratio.toFixed(2), limit: bench.limit, fine };
  } catch (error) {
    process.exitCode = 1;
    console.error(bench.title, error);
    return { fine: false };
  }
}

await openContent();
await import('../test/kit/drawing');
const [, , part] = process.argv;
const rows: Record<string, object> = {};
for (const { default: list } of Object.values(await modulesIn<{ default: Bench[] }>('tools/bench', part))) {
  for (const bench of list) {
    console.log(`… ${bench.title}`);
    rows[bench.title] = await row(bench);
  }
}
console.table(rows);
process.exit();
