/**
 * Late binding between the game's classes: code in a lower layer or another feature reaches a class with `use` at call
 * time and never imports it. The `index.ts` of a folder registers the folder's classes, naming each once:
 *
 *     const classes = provide({ MailWindow, _MailService });
 *     declare module '@/core/registry' {
 *       interface Registry extends Provided<typeof classes> {}
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging beside each class
export interface Registry {}

export type Provided<T> = T;

const classes: Partial<Registry> = Object.create(null);

/**
 * Hands classes over to the registry. A later one under the same name takes the place of the earlier (tests do this).
 */
export function provide<T extends object>(entries: T): T {
  Object.assign(classes, entries);
  return entries;
}

/** The class of that name; throws when nothing provides it. */
export function use<K extends keyof Registry>(name: K): Registry[K] {
  const found = classes[name];
  if (found === undefined) throw new Error(`Nothing provides "${String(name)}"`);
  return found as Registry[K];
}

/** The class of that name, or undefined while its part of the client isn't loaded. */
export function tryUse<K extends keyof Registry>(name: K): Registry[K] | undefined {
  return classes[name];
}

/** A class by a name that comes from data, such as the window class of a module row. */
export function lookup(name: string): unknown {
  return (classes as Record<string, unknown>)[name];
}

/** The names under which classes of a kind are provided: `NameOf<BoxPageClass>` are the pages of festival boxes. */
export type NameOf<Class> = { [K in keyof Registry]: Registry[K] extends Class ? K : never }[keyof Registry];
