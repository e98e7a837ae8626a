import { page } from './values';

/** Builds keep here what they have replaced of late, by version. */
export const FORMER = 'former';

/** What stands for a file's data in its address. */
export function versionOf(data: Uint8Array): string {
  let hash = 0x811c9dc5;
  for (let i = 0; i < data.length; i++) hash = Math.imul(hash ^ data[i]!, 0x01000193);
  return (hash >>> 1).toString(36).padStart(6, '0');
}

/** The address of a file beside the page with its version, which the cache may answer; null where none is listed. */
export function versioned(url: string): string | null {
  const path = url.split('?', 1)[0]!.replace(/^\.\//, '');
  const [, folder = '', file = ''] = /^(?:(.*)\/)?(.*)$/.exec(path)!;
  const version = page.fileVersions?.[folder]?.[file];
  // The list names a complete address for a file with the same data as another, so that it is fetched once.
  return version ? (version.includes('?') ? version : `${path}?${version}`) : null;
}
