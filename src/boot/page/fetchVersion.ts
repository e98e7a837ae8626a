import { type Fetch, fetchBytes, readBody } from '@/engine/download';
import { res } from '@/engine/res';
import { FORMER, versionOf } from './versions';

/** False once a version was found nowhere: files were changed by hand, and a search for each would cost much. */
let areKept = true;
/** Files that were found among what builds have replaced, by the address that names them. */
const moved = new Map<string, string>();

/**
 * Fetches the file that an address with a version names. Another may lie there: an update replaces files while pages are
 * open, and caches keep for long what they have met there meanwhile.
 */
export const fetchVersion: Fetch = async (address, signal, progress) => {
  const [, file, version] = /([^/]+)\?([\w-]{6})$/.exec(address) ?? [];
  if (!version || !areKept) return fetchBytes(address, signal, progress);
  let failure: unknown;
  const found = await fetchBytes(address, signal, progress).catch((error) => {
    failure = error;
    return null;
  });
  if (found && versionOf(found) === version) return found;
  // Without a network, don't search.
  if (failure instanceof TypeError || signal?.aborted) throw failure;
  const place = `${FORMER}/${version}/${file}`;
  const former = await fetchBytes(place, signal, progress).catch(() => null);
  if (former && versionOf(former) === version) {
    moved.set(address, place);
    return former;
  }
  if (!found) throw failure;
  const response = await fetch(address, { signal, cache: 'reload' });
  const newest = response.ok ? await readBody(response, progress) : found;
  areKept = versionOf(newest) === version;
  return newest;
};

/** Loads a file and answers the address under which the browser now finds it in its cache. */
export async function placeOf(address: string): Promise<string> {
  await res.download(address);
  return moved.get(address) ?? address;
}
