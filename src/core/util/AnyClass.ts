/** The base of a mixin. */
// biome-ignore lint/suspicious/noExplicitAny: what the compiler asks of the base of a mixin
export type AnyClass = new (...args: any[]) => object;
