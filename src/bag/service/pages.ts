/** The containers of the bag service. */
export const Page = {
  WORN: 0,
  BAG: 1,
  STORE: 2,
  DIG: 3,
  GOD: 5,
  SECOND_STORE: 6,
  ARTIFACTS: 7,
  ADVENTURE: 9,
  FURNITURE: 10,
} as const;

/** What a delta does to its record. */
export const Change = { REMOVED: 0, ADDED: 1, REPLACED: 2 } as const;

/** Worn things lie under their `index`, all others under their `id`. */
export const keyField = (page: number): 'index' | 'id' =>
  page === Page.WORN || page === Page.GOD || page === Page.ARTIFACTS ? 'index' : 'id';
