/** Characters, pets or skills by slot, from 1 on. */
export type Slots = Record<number, number>;

/** The three slot maps of a line-up. */
export interface Team {
  js: Slots;
  pet: Slots;
  skill: Slots;
}

export const SLOTS = [1, 2, 3] as const;
/** Event modes may have more slots. */
const PLACES = [...SLOTS, 4, 5] as const;
export const MAIN_SLOT = 1;
/** The position of a candidate that fills no slot; it sorts after all slots. */
export const FREE = 9999;

/** As the preset events and the skill tip name them. */
export const SlotKind = { character: 1, pet: 2, skill: 3 } as const;

/** The id in a slot; 0 when it is empty. */
export const holder = (slots: Slots, slot: number): number => Number(slots[slot]) || 0;

export const slotOf = (slots: Slots, id: number): number => PLACES.find((slot) => holder(slots, slot) === id) ?? FREE;

/** A copy without the empty slots; anything but an object counts as an empty map. */
export function filled(slots: Slots | null | undefined): Slots {
  if (!slots || typeof slots !== 'object') return {};
  return Object.fromEntries(PLACES.map((slot) => [slot, holder(slots, slot)]).filter(([, id]) => id! > 0));
}

export type Choice = 'putOn' | 'takeOff' | 'replace';

export function choiceOf(slots: Slots, slot: number, id: number): Choice {
  if (holder(slots, slot) === id) return 'takeOff';
  return holder(slots, slot) > 0 || slotOf(slots, id) !== FREE ? 'replace' : 'putOn';
}

/** The map after choosing `id` for a slot: it is taken off, swapped or put on. An emptied slot holds 0. */
export function choose(slots: Slots, slot: number, id: number): Slots {
  const former = holder(slots, slot);
  const next = { ...slots };
  for (const other of PLACES) if (holder(slots, other) === id) next[other] = former;
  next[slot] = former === id ? 0 : id;
  return next;
}

/** The candidate that a picker starts with: the slot's holder, else the first that is free. */
export function preselect<T extends { id: number }>(candidates: readonly T[], slots: Slots, slot: number) {
  const at = (position: number) => candidates.find(({ id }) => slotOf(slots, id) === position);
  return at(slot) ?? at(FREE);
}
