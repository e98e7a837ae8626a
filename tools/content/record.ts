import { pathToFileURL } from 'node:url';
import { isMainThread, parentPort, Worker } from 'node:worker_threads';
import { createMp3Encoder } from 'wasm-media-encoders';
import { RATE, type Recording } from '#content/sounds/kit';
import { master } from '#content/sounds/kit/master';

/** One sound to be made: the file of `content/sounds` that has it, and its id there. */
export interface Order {
  file: string;
  id: string;
}

const BITRATE = 64;

export async function record({ file, id }: Order): Promise<Uint8Array> {
  const sounds = ((await import(pathToFileURL(file).href)) as { default: Record<string, Recording> }).default;
  const { make, loudness } = sounds[id]!;
  const { left, right } = master(make(), loudness);
  const encoder = await createMp3Encoder();
  encoder.configure({ sampleRate: RATE, channels: 2, bitrate: BITRATE });
  // The encoder hands out the same memory again.
  const parts = [encoder.encode([left, right]).slice(), encoder.finalize().slice()];
  return Buffer.concat(parts);
}

/** Makes sounds on several processor cores and hands each over as it is ready. */
export async function recordAll(
  orders: readonly Order[],
  cores: number,
  ready: (order: Order, data: Uint8Array) => void,
) {
  const waiting = [...orders];
  const work = (worker: Worker) =>
    new Promise<void>((done, failed) => {
      const next = () => {
        const order = waiting.shift();
        if (order) worker.postMessage(order);
        else void worker.terminate().then(() => done());
      };
      worker.on('message', ({ order, data }: { order: Order; data: Uint8Array }) => {
        ready(order, data);
        next();
      });
      worker.on('error', failed);
      next();
    });
  // A worker reads plain JavaScript only, until it has what reads the rest.
  const code = `import('tsx/esm/api').then(({ register }) => { register(); import(${JSON.stringify(import.meta.url)}) })`;
  const start = () => new Worker(code, { eval: true });
  await Promise.all(Array.from({ length: Math.min(cores, orders.length) }, () => work(start())));
}

if (!isMainThread && parentPort) {
  const port = parentPort;
  port.on('message', async (order: Order) => port.postMessage({ order, data: await record(order) }));
}
