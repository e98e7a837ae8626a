import type { Residents } from './homeMessages';

/** Characters under the slots "1", "2" and so on. */
export const bySlot = (characters: readonly number[]): Residents =>
  Object.fromEntries(characters.map((id, i) => [i + 1, id]));
