import { type Cell, isSame, toNumber } from '../archive/cells';
import { groupBy, list, NO_ROWS, type RowTest, type Table } from '../archive/store';

export interface HandbookChapterRow {
  id: number;
  /** Chapter. */
  type: number;
  /** Tasks to claim. */
  num: number;
  /** Reward by sex. */
  gift1: number;
  gift2: number;
}

export interface HandbookTaskRow {
  id: number;
  /** Chapter. */
  type: number;
  /** Kind of task, and how much of it. */
  type_rw: number;
  type_rwnum: number;
  txt: string;
  gift: number;
  clickTarget: string;
  clickParam: Cell;
  guide: Cell;
}

const isTask: RowTest = (id) => !(toNumber(id) < 0);

/** Chapters and tasks of the adventure handbook. */
export class maoxianshouceConfig {
  private mxscZjData: Table<HandbookChapterRow> = NO_ROWS;
  private mxscData: Table<HandbookTaskRow> = NO_ROWS;
  private mxscMax: { min: number; max: number } | null = null;

  parseMaoxianshouceZJ(table: Table<HandbookChapterRow>): void {
    this.mxscZjData = table;
  }

  parseMaoxianshouce(table: Table<HandbookTaskRow>): void {
    this.mxscData = table;
  }

  /** The tasks of a kind in a chapter. */
  getMaoxianshouceInfo(chapter: Cell, kind: Cell): HandbookTaskRow[] {
    return (this.getMaoxianshouceByType(chapter) ?? []).filter((row) => isSame(row.type_rw, kind));
  }

  getMaoxianshouceZJByType(chapter: Cell): HandbookChapterRow | undefined {
    return this.mxscZjData[chapter];
  }

  getMaoxianshouceByType(chapter: Cell): readonly HandbookTaskRow[] | undefined {
    return groupBy(list(this.mxscData, isTask), 'type')[chapter];
  }

  getMaoxianshouceById(id: Cell): HandbookTaskRow | undefined {
    return this.mxscData[id];
  }

  /** The range of chapters. */
  getMaoxianshoucezjLen(): { min: number; max: number } {
    return (this.mxscMax ??= {
      min: 1,
      max: Math.max(1, ...list(this.mxscZjData).map((row) => toNumber(row.type) || 0)),
    });
  }
}
