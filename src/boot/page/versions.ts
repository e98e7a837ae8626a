import { page } from './values';

/** The address of a file beside the page with its version, which the cache may answer; null where none is listed. */
export function versioned(url: string): string | null {
  const path = url.split('?', 1)[0]!.replace(/^\.\//, '');
  const [, folder = '', file = ''] = /^(?:(.*)\/)?(.*)$/.exec(path)!;
  const version = page.fileVersions?.[folder]?.[file];
  // What has the same data under another name stands with its whole address, and is fetched once.
  return version ? (version.includes('?') ? version : `${path}?${version}`) : null;
}
