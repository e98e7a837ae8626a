import { availableParallelism } from 'node:os';
import { parentPort, Worker, workerData } from 'node:worker_threads';

interface Job {
  module: string;
  input: unknown;
}

const MOST_WORKERS = 8;
/** A thread doesn't read TypeScript by itself. */
const START =
  "import('tsx/esm/api').then(({ register }) => { register(); import(require('worker_threads').workerData); })";

const idle: Worker[] = [];
const waiting: ((worker: Worker) => void)[] = [];
let started = 0;

function take(): Worker | Promise<Worker> {
  if (idle.length) return idle.pop()!;
  if (started >= Math.min(MOST_WORKERS, availableParallelism())) return new Promise((done) => waiting.push(done));
  started++;
  return new Worker(START, { eval: true, workerData: import.meta.url });
}

/** Calls the default export of a module in a pool of threads, one for each core. */
export async function inWorker<Input, Result>(module: URL, input: Input): Promise<Result> {
  const worker = await take();
  worker.postMessage({ module: module.href, input } satisfies Job);
  const result = await new Promise<Result>((done, fail) => worker.once('message', done).once('error', fail));
  worker.removeAllListeners('error');
  const next = waiting.shift();
  if (next) next(worker);
  else idle.push(worker);
  return result;
}

export async function stopWorkers(): Promise<void> {
  started -= idle.length;
  await Promise.all(idle.splice(0).map((worker) => worker.terminate()));
}

if (workerData === import.meta.url) {
  parentPort?.on('message', async ({ module, input }: Job) => {
    const { default: work } = (await import(module)) as { default: (input: unknown) => unknown };
    parentPort?.postMessage(await work(input));
  });
}
