import type { Cell } from '../archive/cells';
import { groupBy, list, NO_ROWS, type Table } from '../archive/store';

/** What a place in a ranking gives; the rows of a kind follow each other by rank. */
export interface OpeningRankRow {
  id: number;
  /** What is ranked. */
  type: number;
  /** Gift. */
  reward: number;
}

export interface OpeningTargetRow extends OpeningRankRow {
  /** Kind 1: level;rebirth; all others one number. */
  target: Cell;
}

/** Rewards for ranks and goals in the first days of a server. */
export class OpenServerConf {
  private ranks: Table<OpeningRankRow> = NO_ROWS;
  private targets: Table<OpeningTargetRow> = NO_ROWS;

  parseRankData(table: Table<OpeningRankRow>): void {
    this.ranks = table;
  }

  parseTargetData(table: Table<OpeningTargetRow>): void {
    this.targets = table;
  }

  getSevenData(kind: Cell): readonly OpeningRankRow[] | undefined {
    return groupBy(list(this.ranks), 'type')[kind];
  }

  getTargetData(kind: Cell): readonly OpeningTargetRow[] | undefined {
    return groupBy(list(this.targets), 'type')[kind];
  }
}
