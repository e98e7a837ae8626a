import type { Art } from '#content/art/svg';

const shared = new Map<string, Art>();
const own = new Map<string, Art>();

/**
 * Pictures that all packages use: they lie in the package "common", which is loaded before every window. Call this only
 * in files that "common" imports, since each package is built by itself.
 */
export function sharedPicture(name: string, art: Art): string {
  shared.set(name, art);
  return `ui://common/${name}`;
}

/** A picture that only the package shows that names it. What this answers goes where a picture's name is asked for. */
export function picture(art: Art): string {
  let hash = 5381;
  for (let i = 0; i < art.svg.length; i++) hash = ((hash * 33) ^ art.svg.charCodeAt(i)) >>> 0;
  const name = `~${hash.toString(36)}${art.svg.length.toString(36)}`;
  own.set(name, art);
  return name;
}

/** For the content builder. */
export const pictureSources: { readonly shared: ReadonlyMap<string, Art>; readonly own: ReadonlyMap<string, Art> } = {
  shared,
  own,
};
