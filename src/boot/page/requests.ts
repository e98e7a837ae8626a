/** Loads of the launch page, which runs before the engine and its clock: each gets a time limit and a few tries. */

const TRIES = 3;
const PAUSE = 1000;
/** Milliseconds without a byte. */
const STALL_LIMIT = 10_000;
/** A script element reports no progress, so this is for the whole file on a slow connection. */
const SCRIPT_LIMIT = 30_000;

/**
 * Runs a script. A late one isn't requested again, since it can't be cancelled and would then run twice: `failed` is
 * called with false, and `done` may still follow.
 */
export function addScript(source: string, done: () => void, failed?: (isFinal: boolean) => void, tries = 1): void {
  const script = document.createElement('script');
  const limit = setTimeout(() => failed?.(false), SCRIPT_LIMIT);
  // The development server hands out modules, and a browser never fetches a failed module's address again.
  if (import.meta.env.DEV) script.type = 'module';
  script.src = import.meta.env.DEV && tries > 1 ? `${source.split('?')[0]}?${Date.now()}` : source;
  script.onload = () => {
    clearTimeout(limit);
    done();
  };
  script.onerror = () => {
    clearTimeout(limit);
    script.remove();
    if (tries < TRIES) setTimeout(() => addScript(source, done, failed, tries + 1), PAUSE);
    else failed?.(true);
  };
  document.body.append(script);
}

/** Gets a file; an app's packaged files, which `fetch` can't read, come without a status. */
export function getBytes(url: string, done: (bytes: Uint8Array) => void, failed?: () => void, tries = 1): void {
  const request = new XMLHttpRequest();
  let limit: ReturnType<typeof setTimeout> | undefined;
  const watch = () => {
    clearTimeout(limit);
    limit = setTimeout(() => request.abort(), STALL_LIMIT);
  };
  request.open('GET', url);
  request.responseType = 'arraybuffer';
  request.onprogress = watch;
  request.onloadend = () => {
    clearTimeout(limit);
    const bytes = new Uint8Array((request.response as ArrayBuffer | null) ?? new ArrayBuffer(0));
    if (request.status === 200 || (request.status === 0 && bytes.length)) done(bytes);
    else if (tries < TRIES) setTimeout(() => getBytes(url, done, failed, tries + 1), PAUSE);
    else failed?.();
  };
  watch();
  request.send();
}

/** Gets a JSON file whose address always stays, from the cache only if the server says that it hasn't changed; or null. */
export async function getFreshJson<T>(url: string): Promise<T | null> {
  const control = new AbortController();
  const limit = setTimeout(() => control.abort(), STALL_LIMIT);
  try {
    const answer = await fetch(url, { cache: 'no-cache', signal: control.signal });
    return answer.ok ? ((await answer.json()) as T) : null;
  } catch {
    return null;
  } finally {
    clearTimeout(limit);
  }
}
