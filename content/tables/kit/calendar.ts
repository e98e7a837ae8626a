import { dateAfter } from './dates';

/**
 * When the events run: the day after the build on which each begins, ends and closes its ranking, always at midnight.
 * All servers share these dates; `server/calendar.ts` says which events a server runs.
 */
const RUNS = {
  xingHong: [-3, 11, 13],
  diceBoard: [-4, 17, 19],
  fogIsland: [-2, 19, 21],
  lingJian: [-3, 11, 13],
  festivalBox: [-4, 10, 10],
  ruinedDomain: [-4, 17, 19],
  sands: [-4, 17, 19],
  autumn: [-4, 10, 10],
  goldList: [-1, 6, 6],
  carnival: [-4, 10, 10],
  pointsTreasure: [-4, 10, 10],
  luckyDrops: [-4, 10, 10],
  eventReturn: [-4, 10, 10],
  homePass: [-9, 33, 33],
  pilgrimPass: [-9, 19, 19],
  expeditionPass: [-9, 19, 19],
  starryPass: [-9, 19, 19],
  /** All activities of the server's list. */
  listed: [-4, 10, 10],
} as const;

export type EventName = keyof typeof RUNS;
export const EVENT_NAMES = Object.keys(RUNS) as EventName[];

/** Start, end and close of the ranking, as tables have them. */
export function datesOf(event: EventName): { time1: string; time2: string; time3: string } {
  const [time1, time2, time3] = RUNS[event].map((day) => dateAfter(day));
  return { time1: time1!, time2: time2!, time3: time3! };
}
