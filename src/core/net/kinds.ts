/** What a member of a request is. */
export type Kind =
  /** An `int` may arrive as decimal text. */
  | { readonly is: 'int' | 'number' | 'text' }
  /** A `record` is an object with values of one kind. */
  | { readonly is: 'list' | 'record'; readonly of: Kind }
  | { readonly is: 'members'; readonly of: Readonly<Record<string, Kind>> }
  /** Also null, or left out. */
  | { readonly is: 'optional'; readonly of: Kind };

/**
 * A kind has the type of the values that it stands for, so that a request can be written as the function that makes it:
 * `(id = int, locks = list(int)) => ({ id, locks })`. Called without arguments, that tells the kinds of the members.
 */
const standsFor = <T>(kind: Kind): T => kind as unknown as T;
export const kindOf = (stand: unknown): Kind => stand as Kind;

export const int = standsFor<number>({ is: 'int' });
/** An `int` that callers have as text, as ids from design tables are. */
export const digits = standsFor<number | string>({ is: 'int' });
export const number = standsFor<number>({ is: 'number' });
export const text = standsFor<string>({ is: 'text' });
export const list = <T>(of: T) => standsFor<readonly T[]>({ is: 'list', of: kindOf(of) });
export const record = <T>(of: T) => standsFor<Readonly<Record<string, T>>>({ is: 'record', of: kindOf(of) });
export const members = <T extends object>(of: T) => standsFor<Optional<T>>({ is: 'members', of: of as never });
export const optional = <T>(of: T) => standsFor<T | undefined>({ is: 'optional', of: kindOf(of) });

/** Members that may be undefined may be left out. */
export type Optional<T> = { [K in keyof T as undefined extends T[K] ? never : K]: T[K] } & {
  [K in keyof T as undefined extends T[K] ? K : never]?: T[K];
};
