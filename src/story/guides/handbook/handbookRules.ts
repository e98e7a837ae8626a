import type { HandbookTaskRow } from '@/config/tables/maoxianshouceConfig';

export interface HandbookTask {
  row: HandbookTaskRow;
  /** As shown: never above the target. */
  count: number;
  isDone: boolean;
  isClaimed: boolean;
}

type Entries = Record<string, { rwid?: number; rwval?: number; rw_lq_type: number } | undefined>;

const rank = ({ isDone, isClaimed }: HandbookTask): number => (isClaimed ? 2 : isDone ? 0 : 1);

/** A chapter's tasks: those to claim, then the open ones, then the claimed ones. */
export function sortedTasks(entries: Entries, rowOf: (id: number) => HandbookTaskRow | undefined): HandbookTask[] {
  const tasks = Object.entries(entries).flatMap(([id, entry]) => {
    const row = entry && rowOf(Number(entry.rwid ?? id));
    if (!row) return [];
    const [value, target] = [Number(entry.rwval) || 0, Number(row.type_rwnum)];
    const isClaimed = Number(entry.rw_lq_type) === 1;
    return { row, count: isClaimed ? target : Math.min(value, target), isDone: value >= target, isClaimed };
  });
  return tasks.sort((a, b) => rank(a) - rank(b));
}

export const SideLineState = { open: 0, finished: 1, claimed: 2 } as const;
export const LAST_STAGE = 3;
/** The reward rows that end the first and the second stage. */
const GRAND_ROWS = [5, 10];

/** The stage of the side-line guide, from the states of its reward rows. */
export const sideLineStage = (states: Readonly<Record<number, unknown>>): number =>
  GRAND_ROWS.findLastIndex((id) => Number(states[id]) === SideLineState.claimed) + 2;
