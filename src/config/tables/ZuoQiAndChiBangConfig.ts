import { type Cell, isSame, toNumber } from '../archive/cells';
import { isNotZero, list, NO_ROWS, type Table } from '../archive/store';
import type { ModificationRow } from './forgeRows';

/** Modifications of equipment, read by equipment tips. */
export class ZuoQiAndChiBangConfig {
  private modifications: Table<ModificationRow> = NO_ROWS;

  parseMoGai(table: Table<ModificationRow>): void {
    this.modifications = table;
  }

  /** Those of an equipment type, or else the one of an id. */
  getMoGaiDataArrByTypeOrID(type: Cell = 0, id: Cell = 0): ModificationRow[] | undefined {
    if (toNumber(type)) return list(this.modifications).filter((row) => isSame(row.type, type));
    return toNumber(id) ? list(this.modifications, isNotZero).filter((row) => isSame(row.id, id)) : undefined;
  }
}
