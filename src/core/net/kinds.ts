/** What a member of a request is. */
export type Kind =
  /** An `int` may arrive as decimal text; `any` is checked by its handler. */
  | { readonly is: 'int' | 'number' | 'text' | 'bool' | 'any' }
  /** With `differ`, whatever is in the list twice counts once. */
  | { readonly is: 'list'; readonly of: Kind; readonly differ?: true }
  /** An object with whole numbers for keys and values of one kind. */
  | { readonly is: 'record'; readonly of: Kind }
  | { readonly is: 'members'; readonly of: Readonly<Record<string, Kind>> }
  /** The first that fits. */
  | { readonly is: 'either'; readonly of: readonly Kind[] }
  /** May be left out: undefined, or null. */
  | { readonly is: 'optional' | 'nullable'; readonly of: Kind };

/**
 * A kind has the type of the values that it stands for, so that a request can be written as the function that makes it:
 * `(id = int, locks = listOf(int)) => ({ id, locks })`. Called without arguments, that tells the kinds of the members.
 */
const standsFor = <T>(kind: Kind): T => kind as unknown as T;
export const kindOf = (stand: unknown): Kind => stand as Kind;

export const int = standsFor<number>({ is: 'int' });
/** A number that may travel as decimal text. */
export type Num = number | string;
/** An `int` that callers have as text, as ids from design tables are. */
export const digits = standsFor<Num>({ is: 'int' });
export const number = standsFor<number>({ is: 'number' });
export const text = standsFor<string>({ is: 'text' });
/** True or false, which may arrive as 1 or 0. */
export const bool = standsFor<boolean>({ is: 'bool' });
export const any = standsFor<unknown>({ is: 'any' });
export const listOf = <T>(of: T) => standsFor<readonly T[]>({ is: 'list', of: kindOf(of) });
/** Ids of what the player has, or places in a list; each once. */
export const idList = standsFor<readonly number[]>({ is: 'list', of: kindOf(int), differ: true });
export const recordOf = <T>(of: T) => standsFor<Readonly<Record<number, T>>>({ is: 'record', of: kindOf(of) });
export const members = <T extends object>(of: T) => standsFor<Optional<T>>({ is: 'members', of: of as never });
export const either = <A, B>(first: A, second: B) =>
  standsFor<A | B>({ is: 'either', of: [kindOf(first), kindOf(second)] });
export const optional = <T>(of: T) => standsFor<T | undefined>({ is: 'optional', of: kindOf(of) });
export const orNull = <T>(of: T) => standsFor<T | null>({ is: 'nullable', of: kindOf(of) });

/** Members that may be undefined may be left out. */
export type Optional<T> = { -readonly [K in keyof T as undefined extends T[K] ? never : K]: T[K] } & {
  -readonly [K in keyof T as undefined extends T[K] ? K : never]?: T[K];
};
