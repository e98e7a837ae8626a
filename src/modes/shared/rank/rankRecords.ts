import type { RankBoard, RankEntry, RankLine } from '@/core/player/rankBoards';
import { StringUtil } from '@/core/text/StringUtil';

type Num = number | string;

/** Words an entry's score. */
export type ScoreText = (entry: RankLine) => string;

export const PODIUM = 3;
const EMPTY_ROWS = 2;
/** Keys come from the server and decide the length of a list. */
const MOST_PLACES = 10_000;

export const rankTime = ({ time }: RankLine): string =>
  Number(time) > 0 ? StringUtil.Timestamp3day(1000 * Number(time)) : '';

/** The entries by place - 1, with null for a place that the board skips. */
export function placesOf({ ranklist }: RankBoard): (RankEntry | null)[] {
  const keys = Object.keys(ranklist ?? {}).map(Number);
  const length = Math.max(-1, ...keys.filter((key) => key < MOST_PLACES)) + 1;
  return Array.from({ length }, (_, key) => ranklist?.[key] ?? null);
}

/** The rows of the list under the podium. */
export const listedPlaces = (places: readonly (RankEntry | null)[]): (RankEntry | null)[] =>
  places.length > PODIUM ? places.slice(PODIUM) : Array.from({ length: EMPTY_ROWS }, () => null);

/** In the ranking of a timed event points decide. */
type ByPoints<T extends { level: Num }> = Omit<T, 'level'> & { jifen: Num };

export interface EventRankBoard {
  myrank?: ByPoints<RankLine> & { rank: Num };
  ranklist?: Record<number, ByPoints<RankEntry>>;
}
