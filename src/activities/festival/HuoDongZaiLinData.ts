import { type Cell, toInt } from '@/config/archive/cells';
import { list, NO_ROWS, subset, type Table } from '@/config/archive/store';
import type { AnswerOf } from '@/core/net/messages';
import { keepReplies } from '@/core/services/shared';
import { found, isNumbered } from './BoxTables';

/** A pass of the event that returns. */
export interface EncorePassRow {
  id: number;
  /** The group of its tasks. */
  rwid: Cell;
  payid: number;
}

export interface EncoreTaskRow {
  id: number;
  rwid: Cell;
  title: string;
  text: string;
  /** How much there is to do. */
  peizhi: number;
  /** 101: its reward needs no pass. */
  type: number;
  rewards: number;
}

/** The event that returns: its passes and tasks, and where the player stands. */
export class HuoDongZaiLinData {
  private static made: HuoDongZaiLinData | null = null;
  private ht_ztfc_01: Table<EncorePassRow> = NO_ROWS;
  private ht_ztfc_02: Table<EncoreTaskRow> = NO_ROWS;
  private data13050: AnswerOf<13050> | null = null;

  static get I(): HuoDongZaiLinData {
    return (this.made ??= new HuoDongZaiLinData());
  }

  parse_ht_ztfc_01(rows: Table<EncorePassRow>): void {
    this.ht_ztfc_01 = subset(rows, isNumbered);
  }

  parse_ht_ztfc_02(rows: Table<EncoreTaskRow>): void {
    this.ht_ztfc_02 = subset(rows, isNumbered);
  }

  get_ht_ztfc_01(): Table<EncorePassRow> {
    return this.ht_ztfc_01;
  }

  get_ht_ztfc_02(): Table<EncoreTaskRow> {
    return this.ht_ztfc_02;
  }

  get_ht_ztfc_01_ById(id: Cell): EncorePassRow | undefined {
    return found(this.ht_ztfc_01, id, 'ht_ztfc_01');
  }

  get_ht_ztfc_02_ById(id: Cell): EncoreTaskRow | undefined {
    return found(this.ht_ztfc_02, id, 'ht_ztfc_02');
  }

  get_ht_ztfc_02_By_rwid(rwid: Cell): EncoreTaskRow[] {
    return list(this.ht_ztfc_02).filter((row) => toInt(row.rwid) === toInt(rwid));
  }

  /** Fills the record again: what this answer leaves out stays. */
  parse_data_13050(state: AnswerOf<13050>): void {
    this.data13050 = Object.assign(this.data13050 ?? {}, state);
  }

  get13050(): AnswerOf<13050> | null {
    if (!this.data13050) console.warn('= > [HuoDongZaiLinData] 13050 为空');
    return this.data13050;
  }
}

keepReplies({ 13050: (state) => HuoDongZaiLinData.I.parse_data_13050(state) });
