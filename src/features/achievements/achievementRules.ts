/*
 * Works out from table rows and the player's records which achievements are listed, how far they
 * are and how many points they give. The functions change neither rows nor records, and records
 * that are still null count as no progress and nothing claimed.
 */
import { toParts } from '@/config/archive/cells';
import type { AchievementRow } from '@/config/tables/taskRows';
import { CLAIM_ORDER, type ClaimState, claimState } from '@/ui/widgets/claimRow';

export interface AchievementRecords {
  achievePorInfo: Readonly<Record<string, number>> | null;
  achieveRewards: Readonly<Record<string, number>> | null;
}

export interface Standing {
  row: AchievementRow;
  state: ClaimState;
  progress: number;
  target: number;
}

export interface Points {
  earned: number;
  total: number;
}

/**
 * A missing entry becomes NaN, which isn't 1, so it counts as not claimed.
 */
const isClaimed = (records: AchievementRecords, id: number): boolean => Number(records.achieveRewards?.[id]) === 1;

function standingOf(row: AchievementRow, records: AchievementRecords): Standing {
  const [key = '', goal] = toParts(row.canshu);
  // The first part of the parameter names the counter to read; a counter that is absent or no
  // number counts as 0.
  const progress = Number(records.achievePorInfo?.[key]) || 0;
  const target = Number(goal);
  const claimed = isClaimed(records, row.id);
  // A claimed row counts as reached even if its counter is below the target.
  return { row, progress, target, state: claimState(claimed || progress >= target, claimed) };
}

/** What a category lists, in its order. A successor shows once its prerequisite is claimed. */
export function listed(rows: readonly AchievementRow[], records: AchievementRecords): Standing[] {
  // With `show` 12, a row waits until achievement 12 is claimed; 0 or an empty value means no
  // prerequisite. A row that is claimed itself stays listed in any case.
  return rows
    .filter(({ id, show }) => isClaimed(records, id) || !(Number(show) > 0) || isClaimed(records, show))
    .map((row) => standingOf(row, records))
    .sort((a, b) => CLAIM_ORDER[a.state] - CLAIM_ORDER[b.state]);
}

export function pointsOf(rows: readonly AchievementRow[], records: AchievementRecords): Points {
  // For scores 10, 20 and 30 with the first two claimed, this gives 30 earned of 60.
  const sum = (some: readonly AchievementRow[]) => some.reduce((points, { score }) => points + Number(score), 0);
  return { earned: sum(rows.filter(({ id }) => isClaimed(records, id))), total: sum(rows) };
}
