import type { Cell } from '@/config/archive/cells';
import { groupBy, list, type Table } from '@/config/archive/store';

export interface SidelineRow {
  /** Id of a row of the guide table. */
  id: number;
  task: number;
}

export interface SidelineGiftRow {
  id: number;
  task: number;
  task_name: string;
  gift: number;
  /** Stage. */
  jieduan: number;
  pic: string;
  level: number;
  dujie: number;
}

/** Rows and rewards of the side-line guide. */
export class ZhixianGuildInfo {
  private rows: Table<SidelineRow> | null = null;
  private gifts: Table<SidelineGiftRow> | null = null;

  setData(table: Table<SidelineRow>): void {
    this.rows = table;
  }

  setGiftData(table: Table<SidelineGiftRow>): void {
    this.gifts = table;
  }

  getGuildInfo(task: Cell): readonly SidelineRow[] | undefined {
    return this.rows ? groupBy(list(this.rows), 'task')[task] : undefined;
  }

  /** A new list of a stage's reward rows; undefined before the table arrived. */
  getGiftInfo(stage: Cell): SidelineGiftRow[] | undefined {
    return this.gifts ? [...(groupBy(list(this.gifts), 'jieduan')[stage] ?? [])] : undefined;
  }
}
