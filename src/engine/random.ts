let source: () => number = Math.random;

/** The one source of chance: a number from 0 up to but not including 1. */
export function random(): number {
  return source();
}

/** A whole number from `from` to `to`, both included. */
export function randomInt(from: number, to: number): number {
  return from + Math.floor(source() * (to - from + 1));
}

/** Replaces the source of chance; without one the language's own comes back. */
export function setRandom(next?: () => number): void {
  source = next ?? Math.random;
}
