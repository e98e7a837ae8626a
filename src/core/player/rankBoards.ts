import type { Num } from '../net/kinds';

/** The first player to clear a milestone floor. */
export interface MilestoneRecord extends RankEntry {
  role_id: Num;
}

/** Who reached which floor, and when. */
export interface RankLine {
  sex: Num;
  role_name: string;
  /** Seconds since 1970; 0 for none. */
  time: Num;
  level: Num;
}

export interface RankEntry extends RankLine {
  /** Skin ids and pet ids by slot, 1 to 3. */
  js?: Record<number, Num>;
  pet?: Record<number, Num>;
  /** The item that the leader wields. */
  weapon?: Num;
}

export interface RankBoard {
  /** `rank` is the place, -1 when not ranked. */
  myrank?: RankLine & { rank: Num };
  /** By place - 1. */
  ranklist?: Record<number, RankEntry>;
}
