import { clock } from './clock';

/** Gets the bytes of an address or rejects; calls `progress` whenever some of them have arrived. */
export type Fetch = (address: string, signal?: AbortSignal, progress?: () => void) => Promise<Uint8Array>;

/** Milliseconds without a byte after which a load counts as failed. */
export const STALL_LIMIT = 10_000;
export const TRIES = 3;
const NETWORK_PAUSE = 1000;

/** The server of a file couldn't be reached, which says nothing about the file. */
export class Unreachable extends Error {}

/** When the last bytes of any file have come. */
export const traffic = { at: 0 };

export async function readBody(response: Response, progress?: () => void): Promise<Uint8Array> {
  progress?.();
  const reader = response.body?.getReader();
  if (!reader) return new Uint8Array(await response.arrayBuffer());
  const chunks: Uint8Array[] = [];
  for (let chunk = await reader.read(); !chunk.done; chunk = await reader.read()) {
    chunks.push(chunk.value);
    progress?.();
  }
  const bytes = new Uint8Array(chunks.reduce((sum, chunk) => sum + chunk.length, 0));
  let offset = 0;
  for (const chunk of chunks) {
    bytes.set(chunk, offset);
    offset += chunk.length;
  }
  return bytes;
}

/** A file inside an app, which `fetch` can't read. It comes without a status. */
const readPackaged: Fetch = (address, signal, progress) =>
  new Promise((resolve, reject) => {
    const request = new XMLHttpRequest();
    request.open('GET', address);
    request.responseType = 'arraybuffer';
    request.onprogress = () => progress?.();
    request.onload = () => resolve(new Uint8Array(request.response as ArrayBuffer));
    request.onerror = () => reject(new Error('not in the app'));
    signal?.addEventListener('abort', () => request.abort());
    request.send();
  });

const isPackaged = (address: string): boolean =>
  globalThis.location?.protocol === 'file:' && new URL(address, location.href).protocol === 'file:';

export const fetchBytes: Fetch = async (address, signal, progress) => {
  if (isPackaged(address)) return readPackaged(address, signal, progress);
  const response = await fetch(address, { signal });
  if (!response.ok) throw new (response.status < 500 ? Error : Unreachable)(`status ${response.status}`);
  return readBody(response, progress);
};

function attempt(get: Fetch, address: string): Promise<Uint8Array> {
  const control = new AbortController();
  let timer = 0;
  return new Promise<Uint8Array>((resolve, reject) => {
    const stalled = () => {
      control.abort();
      reject(new Unreachable('timed out'));
    };
    const progress = () => {
      clock.clear(timer);
      timer = clock.once(STALL_LIMIT, stalled);
    };
    progress();
    const arrived = () => {
      traffic.at = clock.now;
      progress();
    };
    get(address, control.signal, arrived).then(resolve, reject);
  }).finally(() => clock.clear(timer));
}

/** Fetches with a time limit without progress, and a few tries. */
export async function download(get: Fetch, address: string): Promise<Uint8Array> {
  for (let tries = 1; ; tries++) {
    try {
      return await attempt(get, address);
    } catch (error) {
      // This is how `fetch` reports a network that is down.
      const isDown = error instanceof TypeError;
      if (tries === TRIES) throw isDown ? new Unreachable(error.message) : error;
      // It needs a moment to come back.
      if (isDown) await new Promise<void>((resume) => clock.once(NETWORK_PAUSE, () => resume()));
    }
  }
}
