import type { RankEntry } from '../shared/rank/rankRecords';

type Num = number | string;

/** The first player to clear a milestone floor. */
export interface MilestoneRecord extends RankEntry {
  role_id: Num;
}

/** The `status` of a milestone's reward; any other value is locked. */
export const Reward = { open: 0, taken: 1, locked: 2 } as const;
/** What 12382 is asked with for the weekly box. */
export const WEEKLY_BOX = 0;

declare module '@/core/net/messages' {
  interface Messages {
    /** `startTime` in seconds; the records by milestone floor. */
    12361: { answer: { startTime: Num; ranklist?: Record<number, MilestoneRecord> } };
    /** `id` 0 asks; 1 to 3 claims that reward. */
    12362: { request: { id: number; level: Num }; answer: { level: Num; status?: Record<number, Num> } };
  }
}
