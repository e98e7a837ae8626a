import type { Cell } from '@/config/archive/cells';
import type { EventRun } from '@/config/tables/MapStoryConfig';
import { use } from '@/core/registry';

/** An event row as it runs: a pop-up's outcome replaces `arg2`, possibly by a list. */
export type StoryRow = Omit<EventRun, 'arg2'> & { arg2: Cell | readonly Cell[] };

export type RowHandler = (row: StoryRow) => void;
export type Handlers = Readonly<Record<number, RowHandler>>;

export const LOG = '= > [MapStoryManager]';

/** What isn't numeric counts as 0. */
export const num = (value: unknown): number => Number(value) || 0;
export const str = (value: unknown): string => String(value ?? '');
export const fields = (value: unknown): string[] => str(value).split(';');

/** Runs the row that an argument names; an empty argument names none. */
export function runRow(id: unknown): void {
  if (str(id)) use('MapStoryManager').I.runEvent(str(id));
}

/** For rows that are defined but have no effect of their own. */
export const nothing: RowHandler = () => {};

/** A handler that chooses among sub-kinds by `arg1`. */
export const bySubKind =
  (handlers: Handlers): RowHandler =>
  (row) => {
    const handler = handlers[num(row.arg1)];
    if (handler) handler(row);
    else console.warn(`${LOG} row ${row.id} has the unknown sub-kind`, row.arg1);
  };
