import type { Cell } from '@/config/archive/cells';
import { list, type Table } from '@/config/archive/store';
import type { EventRun } from '@/config/tables/MapStoryConfig';

/** Supplies the event rows of the novice story. */
export class MapStoryDebug {
  /** The rows of the story's event table as lists of values, in the order that the table loader reads. */
  static debug_list(table: Table<EventRun>): readonly (readonly Cell[])[] {
    return list(table).map((row) =>
      [row.id, row.next, row.arg1, row.arg2, row.arg3, row.name, row.type, row.g].map((value) => value ?? ''),
    );
  }
}
