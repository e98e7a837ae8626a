import type { Residents } from './messages';

/** Characters under the slots "1", "2" and so on. */
export const bySlot = (characters: readonly number[]): Residents =>
  Object.fromEntries(characters.map((id, i) => [i + 1, id]));
