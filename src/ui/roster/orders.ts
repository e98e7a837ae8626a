/*
 * Comparators for sorting roster candidates, each built for one slot map. The keys are joined by
 * ||, so a difference of 0 passes the decision on to the next key.
 */
import type { Candidate } from './RosterPicker';
import { FREE, type Slots, slotOf } from './slots';

type Order<T> = (a: T, b: T) => number;
type Character = Pick<Candidate, 'id' | 'grade' | 'favourite'>;

/**
 * A slotted a against a free b gives 0 - 1 = -1, so a comes first.
 */
const freeLast = (slots: Slots, a: { id: number }, b: { id: number }): number =>
  Number(slotOf(slots, a.id) === FREE) - Number(slotOf(slots, b.id) === FREE);

export const slottedFirst =
  (slots: Slots): Order<Character> =>
  (a, b) =>
    freeLast(slots, a, b) || b.favourite - a.favourite || b.grade - a.grade || a.id - b.id;

/**
 * Unlike the other two orders, slotted candidates follow their slot number here, free ones coming
 * last through FREE.
 */
export const aliveFirst =
  (slots: Slots, isDead: (id: number) => boolean): Order<Character> =>
  (a, b) =>
    Number(isDead(a.id)) - Number(isDead(b.id)) ||
    slotOf(slots, a.id) - slotOf(slots, b.id) ||
    b.grade - a.grade ||
    b.id - a.id;

export const petOrder =
  (slots: Slots): Order<Character & { level: number; entry: number }> =>
  (a, b) =>
    freeLast(slots, a, b) || b.favourite - a.favourite || b.grade - a.grade || b.level - a.level || a.entry - b.entry;
