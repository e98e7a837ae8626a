import type { Cell } from '../archive/cells';
import { isValid, list, NO_ROWS, type Table } from '../archive/store';

const LOCK = 0;
const GUIDE = 1;

/** A feature's lock (type 0) or a guide (type 1). */
export interface GuideRow {
  id: number;
  type: number;
  /** Module key of a lock; kind|value of a guide. */
  activation: string;
  /** A level, or kind|value: 1 level, 2 chapter;stage, 3 item. */
  open: Cell;
  /** 0: opens without being presented. */
  openeffect: Cell;
  /** Order of presentation. */
  openlevel: number;
  /** 1: switched off. */
  shield: number;
  /** Pictures and texts of the introduction, a "|" between pages. */
  explainicon: string;
  opentxt: string;
  /** Tip while it is locked. */
  zhihuitxt: string;
}

/** Feature unlocks and their guides. */
export class InitGuideConfig {
  private table: Table<GuideRow> = NO_ROWS;

  parseData(table: Table<GuideRow>): void {
    this.table = table;
  }

  /** The locks in table order. */
  get _guideSuoDic(): readonly GuideRow[] {
    return list(this.table, isValid).filter(({ type }) => Number(type) === LOCK);
  }

  getGuideById(id: Cell): GuideRow | undefined {
    return this.table[id];
  }

  /** The guide that a kind (1 window, 2 item, …) and its value start. */
  getGuideByTypeValue(kind: Cell, value: Cell): GuideRow | undefined {
    const fits = (activation: string) => {
      const [itsKind, itsValue] = String(activation).split('|');
      return itsKind === String(kind) && itsValue === String(value);
    };
    return list(this.table, isValid).find(({ type, activation }) => Number(type) === GUIDE && fits(activation));
  }
}
