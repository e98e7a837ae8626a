export const WELFARE_SKINS = 'fulixitong';
export const Status = { DUE: 1, CLAIMED: 2 } as const;
/** The argument of a request that only asks for the record. */
export const ASK = 0;

/** The rows whose prerequisite is claimed; claimed ones come last. */
export function shownMilestones<Row extends { id: number; condition: number }>(
  rows: readonly Row[],
  states: Readonly<Record<number, number>> = {},
): Row[] {
  const isClaimed = (id: number) => Number(states[id]) === Status.CLAIMED;
  return rows
    .filter(({ condition }) => !(Number(condition) > 0) || isClaimed(condition))
    .sort((a, b) => Number(isClaimed(a.id)) - Number(isClaimed(b.id)));
}

/** Seconds until the next midnight of the device's time zone. */
export const secondsToMidnight = (now: number): number =>
  Math.floor((new Date(now).setHours(24, 0, 0, 0) - now) / 1000);
