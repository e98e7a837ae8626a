/*
 * Keeps the table of suit affixes as it is handed over, without filtering rows, and looks them up
 * by id.
 */
import type { Cell } from '../archive/cells';
import { NO_ROWS, type Table } from '../archive/store';
import type { SuitAffixRow } from './rows';

/** Suit affixes of equipment. */
export class ZbAfterConfig {
  private affixes: Table<SuitAffixRow> = NO_ROWS;

  parseData(table: Table<SuitAffixRow>): void {
    this.affixes = table;
  }

  getItem(id: Cell): SuitAffixRow | undefined {
    return this.affixes[id];
  }
}
