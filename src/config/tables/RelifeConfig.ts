import type { Cell } from '../archive/cells';
import { NO_ROWS, type Table } from '../archive/store';

/** A level of the player. */
export interface PlayerLevelRow {
  level: number;
  /** Stamina cap. */
  energy: number;
  /** Attribute set that it gives. */
  attribute: number;
}

/** The player's own levels. */
export class RelifeConfig {
  private level: Table<PlayerLevelRow> = NO_ROWS;

  parseLevel(table: Table<PlayerLevelRow>): void {
    this.level = table;
  }

  getLevelInfo(level: Cell): PlayerLevelRow | undefined {
    return this.level[level];
  }
}
